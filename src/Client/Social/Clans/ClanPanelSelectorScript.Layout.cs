/*
 * Builds the clan window with two tab sets in one stack: one for a player who has a clan, one for
 * a player who has none. Layout fills both sets up front, and the rest of the class then shows one
 * side at a time by switching inClanPanel and noClanPanel, so Layout must have run before those
 * methods are called. ClanQuest and the temples stand in both sets under the same name, so a
 * request for either page works on both sides.
 */
namespace Vardholm.Client;

partial class ClanPanelSelectorScript
{
    const string Temples = "Temple";

    readonly Window window = new() { Name = "ClanPanel", Active = false };
    /// <summary>
    /// Kept in a field because OnUpdate shows this tab only while the clan has internal messages.
    /// </summary>
    readonly Tab donBtnOnglet = Tab("gift", "VH_CLAN_GIFTS", Badges.ClanMail);
    readonly PanelSelectorController inClanPanelSelector = new(),
        noClanPanelSelector = new();
    Widget inClanPanel = null!,
        noClanPanel = null!;

    public Widget Layout()
    {
        var home = new ClanInfoPanelScript();
        inClanPanelSelector.panels =
        [
            new("ClanInfo", Tab("clan", "VH_HUD_CLAN", Badges.ClanGift), home.Layout()),
            new("ClanQuest", Tab("quest", "VH_CLAN_QUEST", Badges.ClanQuest, Badges.ClanQuestActive), new ClanQuestPanel().Layout()),
            new(Temples, Tab("temple", "VH_CLAN_TEMPLES"), new ClanTempleList().Layout()),
            new("Gifts", donBtnOnglet, new DonsDalliesPanel().Layout()),
            new("Activity", Tab("bell", "VH_CLAN_ACTIVITY", Badges.ClanFeed), new ClanNotifPanel().Layout()),
        ];
        noClanPanelSelector.panels =
        [
            new("ClanList", Tab("clan", "VH_CLAN_FIND"), new ClanListPanelScript().Layout()),
            new("Invitations", Tab("mail", "VH_CLAN_LETTERS", Badges.ClanInvitations), new NoClanInvitationPanelScript().Layout()),
            new("ClanQuest", Tab("quest", "VH_CLAN_QUEST"), new ClanQuestPanel().Layout()),
            new("CreateClan", Tab("main-city", "VH_CLAN_FOUND"), new CreateClanPanelScript().Layout()),
            new(Temples, Tab("temple", "VH_CLAN_TEMPLES"), new ClanTempleList().Layout()),
        ];
        inClanPanel = inClanPanelSelector.Layout();
        noClanPanel = noClanPanelSelector.Layout();
        window.Close = Ways.Close;
        window.Page = new Stack { Children = [inClanPanel, noClanPanel] };
        window.Add(this);
        window.Add(new Door(Screen.Clan));
        return new Stack { Children = [window, .. home.Dialogs()] };
    }

    /// <summary>
    /// An empty news name leaves the tab without a badge: ClanQuest gets one on the member's side
    /// and none on the other.
    /// </summary>
    static Tab Tab(string icon, string key, string news = "", params string[] also)
    {
        var tab = new Tab(icon) { Key = key };
        if (news != "")
            tab.Badge.Add(new NotificationUI { notificationName = news, also = also });
        return tab;
    }
}
