namespace Vardholm.Client;

/// <summary>The bookmarks once more, to show one of them to the clan.</summary>
public sealed class ShareBookmarkPanel() : Overlay("VH_BOOKMARK_SHARETITLE", 1640, 800)
{
    public void Open() =>
        Open(
            new Scroll
            {
                Sideways = true,
                Children =
                [
                    new Row
                    {
                        Gap = 36,
                        Children = [.. hub.gameData.bookmarks.GetBookmarks().Select((bookmark, i) => new BookmarkItem(i, bookmark, Way(bookmark)))],
                    },
                ],
            }
        );

    /// <summary>A place of which nothing is known yet cannot be described to others.</summary>
    PlainButton Way(Bookmark bookmark)
    {
        var city = hub.gameData.GetCity(bookmark.pos);
        return new()
        {
            Name = "ShareBookmark",
            Key = "VH_BOOKMARK_SHARE",
            Icon = "share",
            Interactable = city != null,
            Clicked = () => hub.clanController.ShareBookmark(city!, Close),
        };
    }
}
