namespace Vardholm.Client;

/// <summary>The postcard of a new bookmark: its name is proposed and can be changed before it is pinned.</summary>
public sealed class BookmarkSavePanel
{
    readonly CityData city;
    readonly Field inputIF = new() { Name = "BookmarkName", Limit = 20 };

    public BookmarkSavePanel(CityData city)
    {
        this.city = city;
        inputIF.Text = FreeName(city.name);
        inputIF.Changed = _ => inputIF.Wrong = false;
        inputIF.Entered = _ => OnClickSave();
        Card = new(
            city,
            inputIF,
            new GoldButton
            {
                Name = "SaveBookmark",
                Key = "VH_BOOKMARK_PIN",
                Icon = "pin",
                Clicked = OnClickSave,
            }
        );
    }

    public BookmarkItem Card { get; }

    static BookmarkData bookmarks => hub.gameData.bookmarks;

    /// <summary>The city's own name, or the first number before it that makes it a new one.</summary>
    static string FreeName(string name)
    {
        var free = name;
        for (int i = 1; !bookmarks.IsNameValid(free); i++)
            free = $"{i}{name}";
        return free;
    }

    /// <summary>What is written there is only a proposal.</summary>
    public void Focus() => inputIF.Focus(select: true);

    void OnClickSave()
    {
        if (!bookmarks.IsNameValid(inputIF.Text))
        {
            inputIF.Wrong = true;
            inputIF.Refuses();
            return;
        }
        bookmarks.AddBookMark(new() { bmName = inputIF.Text, pos = city.cubePosition });
        Ways.Close();
    }
}
