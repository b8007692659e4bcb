/*
 * Fills two lists from the clan controller, invitations received and requests sent, and builds
 * them anew on opening and at each refresh event while shown. It keeps no copy of the data, so
 * whoever changes the controller's lists has to trigger the event for the change to be seen.
 */
namespace Vardholm.Client;

/// <summary>The letters of a player without a clan: who wants him, and whom he asked.</summary>
public sealed class NoClanInvitationPanelScript : Component
{
    readonly ListPage received = new()
    {
        Grow = 1,
        EmptyIcon = "mail",
        EmptyKey = "VH_CLAN_NOINVITES",
    };
    readonly ListPage sent = new()
    {
        Grow = 1,
        EmptyIcon = "quill",
        EmptyKey = "VH_CLAN_NOREQUESTS",
    };

    static ClanController clans => hub.clanController;

    public Widget Layout() =>
        new Row
        {
            Gap = 28,
            Components = [this],
            Children = [Pile("mail", "VH_CLAN_THEYWANTYOU", received), Pile("quill", "VH_CLAN_YOUASKED", sent)],
        };

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        // JoinWay's countdown triggers this event as well when a wait ends, so that the entry
        // offers the clan again.
        UIEventManager.StartListening(Events.RefreshNoClanInvitPanel, _ => Refresh(), WhileShown);
        Refresh();
    }

    void Refresh()
    {
        // Being shown counts as read; without invitations the call is left out.
        if (clans.invitDatas.Count > 0)
            clans.ClearInvitClanNotif();
        received.Show(clans.invitDatas.Select(clan => new ClanInvitItemScript(clan, true)));
        sent.Show(clans.requestDatas.Select(clan => new ClanInvitItemScript(clan, false)));
    }

    static Column Pile(string icon, string key, ListPage letters) =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children = [new Row { Gap = 12, Children = [new Icon(icon, 52), new Label { Key = key, Style = Theme.Heading }] }, letters],
        };
}
