/*
 * Shows the bookmarks as a row of cards that scrolls sideways and that Refresh builds anew each
 * time: first the saved bookmarks, then at most one card for a city to be saved, then empty slots
 * up to the maximum. Save keeps the city in toSave and opens the screen, OnEnable draws it, and
 * OnDisable forgets the city. A removal reaches the board through the RemovingBookmark event,
 * which calls Refresh again.
 */
namespace Vardholm.Client;

/// <summary>The player's bookmarks on a board, and room for the next one.</summary>
public sealed class BookmarkPanel : Component
{
    readonly Row cards = new() { Gap = 36 };
    readonly Label bookmarkMaxTMP = new() { Style = Theme.HeadingLight.At(34), Align = .5f };
    readonly Label note = new() { Style = Theme.Light.At(30), Align = .5f };

    /// <summary>The city that the player wants to find again; none when he only looks.</summary>
    CityData? toSave;

    static BookmarkData bookmarks => hub.gameData.bookmarks;

    /// <summary>Beginners have no use for bookmarks yet.</summary>
    public static bool IsReached => me.level >= GameSettings.bookmarkRewardLevel || hub.seasonController.myLeagueId > 0;

    public Widget Layout() =>
        new Window
        {
            Name = "BookmarkPanel",
            Active = false,
            TitleKey = "VH_HUD_BOOKMARKS",
            Width = 1640,
            Height = 860,
            Dark = true,
            Close = Ways.Close,
            Components = [this, new Door(Screen.Bookmark)],
            Page = new Column
            {
                Gap = 12,
                Children =
                [
                    new Scroll
                    {
                        Sideways = true,
                        Grow = 1,
                        Children = [cards],
                    },
                    note,
                    bookmarkMaxTMP,
                ],
            },
        };

    /// <summary>Opens the board with a card for a city.</summary>
    public void Save(CityData? city)
    {
        // Set before the screen opens, because Refresh reads it to decide on the extra card and
        // the note.
        toSave = city;
        Ways.Open(Screen.Bookmark);
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RemovingBookmark, _ => Refresh(), WhileShown);
        Refresh();
    }

    /// <summary>
    /// Without this the next visit, even one just to look, would offer the old city again.
    /// </summary>
    protected override void OnDisable() => toSave = null;

    void Refresh()
    {
        cards.DestroyChildren();
        var known = bookmarks.GetBookmarks();
        for (int i = 0; i < known.Count; i++)
            cards.Add(new BookmarkItem(i, known[i], Choice(i, known[i])));
        // A city counts as known by its position, not its name, so one that is pinned under
        // another name gets no second card.
        bool isKnown = toSave is { } city && bookmarks.IsBookmarked(city.cubePosition),
            isFull = known.Count >= bookmarks.maxBookMark;
        if (toSave != null && !isKnown && !isFull)
        {
            var newcomer = new BookmarkSavePanel(toSave);
            cards.Add(newcomer.Card);
            newcomer.Focus();
        }
        // Counts from the cards already in the row, the newcomer included. With 2 bookmarks, a
        // newcomer and a maximum of 5, it adds slots for index 3 and 4, which read as 4 and 5.
        for (int i = cards.Children.Count; i < bookmarks.maxBookMark; i++)
            cards.Add(new BookmarkSlot(i));
        for (int i = 0; i < cards.Children.Count; i++)
            ((Widget)cards.Children[i]).ComesIn(i);
        // Tells why a city to be saved got no card. If it is already pinned and the board is full
        // as well, the note says that it is pinned.
        note.Active = toSave != null && (isKnown || isFull);
        note.Key = isKnown ? "VH_POPUP_BOOKMARKSAVED" : "VH_BOOKMARK_FULL";
        bookmarkMaxTMP.Text = $"{known.Count}/{bookmarks.maxBookMark}";
    }

    /// <summary>
    /// The remove button keeps the index that the bookmark had when the row was drawn, so the cards
    /// must be rebuilt after a removal: with index 1 gone, the former 2 is the new 1. The other
    /// button goes by position and does not depend on the order.
    /// </summary>
    static Row Choice(int index, Bookmark bookmark) =>
        new()
        {
            Gap = 14,
            Children =
            [
                new YesButton
                {
                    Name = "GoToBookmark",
                    Key = "VH_BOOKMARK_GO",
                    Icon = "focus",
                    Grow = 1,
                    Clicked = () => Ways.GoTo(bookmark.pos),
                },
                new Medallion("bin", 76)
                {
                    Name = "RemoveBookmark",
                    Face = Theme.Red,
                    Clicked = () => bookmarks.RemoveBookmark(index),
                    Components = [new Hint { Key = "VH_BOOKMARK_REMOVE" }],
                },
            ],
        };
}
