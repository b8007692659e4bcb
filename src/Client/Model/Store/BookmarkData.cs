using System.Text.Json;

namespace Vardholm.Client;

/// <summary>The player's places on the map, kept with the account. They fill the first slots.</summary>
public sealed class BookmarkData
{
    readonly List<Bookmark> bookmarks = [];

    public int activBookmark => bookmarks.Count;
    public int maxBookMark { get; } = GameSettings.baseBookmarkNumber;

    /// <summary>A text that cannot be read counts as no bookmarks; it stays with the account until the next change.</summary>
    public void LoadData(string? value)
    {
        bookmarks.Clear();
        if (string.IsNullOrEmpty(value))
            return;
        try
        {
            bookmarks.AddRange(Json.Read<Bookmark[]>(value).Take(maxBookMark));
        }
        catch (JsonException e)
        {
            Log.Error("PF: Data error on loading bookmarks: " + e.Message);
        }
        FetchCities();
    }

    public bool AddBookMark(Bookmark bm)
    {
        if (activBookmark >= maxBookMark)
            return false;
        bookmarks.Add(bm);
        Save();
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        return true;
    }

    public bool ChangeBookmarkData(int index, Bookmark bm)
    {
        if (index < 0 || index >= activBookmark)
            return false;
        bookmarks[index] = bm;
        Save();
        return true;
    }

    public void RemoveBookmark(int index)
    {
        if (index < 0 || index >= activBookmark)
            return;
        bookmarks.RemoveAt(index);
        Save();
        UIEventManager.TriggerEvent(Events.RemovingBookmark);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    public void ClearAllBookmark()
    {
        bookmarks.Clear();
        Save();
    }

    public bool IsBookmarked(Loc position) => bookmarks.Exists(bm => bm.pos == position);

    /// <summary>A list of its own, in the order of the slots.</summary>
    public List<Bookmark> GetBookmarks() => [.. bookmarks];

    public bool IsNameValid(string name) => name.Length > 0 && !bookmarks.Exists(bm => bm.bmName == name);

    void Save() => hub.playfabService.SetUserData(new() { [PFUserData.BOOKMARK] = Json.Write(bookmarks) });

    /// <summary>The list shows the cities, so those that the store lacks are needed.</summary>
    void FetchCities()
    {
        if (GameManager.Data is not { } store)
            return;
        Loc[] missing = [.. bookmarks.Select(bm => bm.pos).Where(place => !store.IsCity(place)).Distinct()];
        if (missing.Length > 0)
            hub.httpService.SendRequest(VHApi.GetMissingCities(missing), store.OnGetCitiesFromBookmarks, VHService.Tile);
    }
}
