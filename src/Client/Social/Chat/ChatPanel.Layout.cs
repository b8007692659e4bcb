/*
 * Builds the chat window with its three tabs, each pairing a tab button with the page that
 * panelSelector shows for it. The two displays are fields because the rest of the class feeds and
 * reloads them, while the block list is made on the spot. Layout has to fill the selector's panels
 * before Setup switches tabs by name.
 */
namespace Vardholm.Client;

partial class ChatPanel
{
    /// <summary>
    /// Keys, not texts for the player: Setup and OnSelectPanel compare them with the selector's
    /// panel.
    /// </summary>
    const string Global = "Global",
        Clan = "Clan",
        BlockList = "BlockList";

    readonly ChatDisplay globalChatDisplay = new(ChatType.Global),
        clanChatDisplay = new(ChatType.Clan);

    public readonly PanelSelectorController panelSelector = new();

    /// <summary>At the left, so that a place can be looked at without leaving the talk.</summary>
    public Widget Layout()
    {
        // The button on the clan page and the returned stack must share one instance, or the
        // button would hold a panel that is not on screen.
        var share = new ShareBookmarkPanel();
        var clan = new Tab("clan") { Key = "VH_HUD_CLAN" };
        clan.Badge.Add(new NotificationUI { notificationName = Badges.ClanMessages });
        panelSelector.panels =
        [
            new(Global, new Tab("language") { Key = "VH_CHAT_ALL" }, globalChatDisplay.Layout()),
            new(Clan, clan, clanChatDisplay.Layout(new ShareBookmarkButton(share).Layout())),
            new(BlockList, new Tab("mute") { Key = "VH_CHAT_MUTED" }, new BlockListPanel().Layout()),
        ];
        var window = new Window
        {
            Name = "ChatPanel",
            Active = false,
            TitleKey = "VH_HUD_CHAT",
            Width = 1180,
            Height = 1000,
            Anchor = Anchor.Left,
            Move = new(28, 20),
            Close = Ways.Close,
            Components = [this, new Door(Screen.Chat)],
            Page = panelSelector.Layout(),
        };
        return new Stack { Children = [window, share] };
    }
}
