namespace Vardholm.Client;

/// <summary>The way to showing a place to the clan: grey while no place is bookmarked.</summary>
public sealed class ShareBookmarkButton(ShareBookmarkPanel panel) : Component
{
    readonly Medallion button = new("bookmark", 76) { Name = "ShareBookmarkButton", Face = Theme.Walnut };
    readonly Hint hint = new();

    public Widget Layout()
    {
        button.Clicked = panel.Open;
        button.Add(this);
        button.Add(hint);
        return button;
    }

    protected override void OnEnable()
    {
        bool hasAny = GameManager.Data?.bookmarks.activBookmark > 0;
        button.Interactable = hasAny;
        hint.Key = hasAny ? "VH_BOOKMARK_SHARETITLE" : "VH_BOOKMARK_HOW";
        if (hasAny)
            hub.tutorialController.BookmakClanTutorial();
    }
}
