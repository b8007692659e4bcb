/*
 * Shows the player's clan and keeps it up to date while the panel is open. OnSetUp wires the
 * buttons, OnEnable listens for the refresh event and draws, and Refresh hands the current clan to
 * one method per section. Orders go out through the clan controller; the panel does not change the
 * clan itself but draws again at the event. Member rows outlive a refresh, and canRefresh holds
 * drawing back while the leader edits the description.
 */
namespace Vardholm.Client;

/// <summary>The own clan: what it is, and who belongs to it. Its leader changes it here.</summary>
public sealed partial class ClanInfoPanelScript : Component
{
    /// <summary>The skills that temples strengthen, in the order in which they are shown.</summary>
    static readonly int[] templeSkills = [Skills.Striker, Skills.Guardian, Skills.Rusher, Skills.Recruiter, Skills.Prosperous];

    readonly Dictionary<string, ClanMemberItemScript> currentMembersItem = [];

    /// <summary>While the leader writes, nothing is written over.</summary>
    bool canRefresh = true;
    string order = "Power";
    bool ascending;

    static ClanController clans => hub.clanController;

    protected override void OnSetUp()
    {
        foreach (var head in heads)
            head.button.Clicked = () => OnClickOrder(head.orderId);
        switchOpen.Changed = open => clans.SwitchOpenClan(open);
        renameBtn.Clicked = rename.Open;
        languageBtn.Clicked = languages.Open;
        invitBtn.Clicked = suggestions.Open;
        donationBtn.Clicked = () => clans.Donations();
        chatBtn.Clicked = OpenChat;
        chatBtn.Badge.Add(new NotificationUI { notificationName = Badges.ClanMessages });
        templarBtn.Clicked = () => TemplierPanelScript.Open();
        editDescBtn.Clicked = () => descriptionField.Focus();
        // A change to the text stops refreshes, so that an event cannot replace a half-written
        // description; OnEndEditDesc allows them again.
        descriptionField.Changed = _ => canRefresh = false;
        descriptionField.Left = OnEndEditDesc;
    }

    protected override void OnEnable()
    {
        if (GameManager.Data?.player.IsInClan != true)
            return;
        UIEventManager.StartListening(Events.RefreshClanInfoPanel, _ => Refresh(), WhileShown);
        // Set again because the panel may have closed in the middle of writing.
        canRefresh = true;
        // Each opening starts with the strongest on top, whatever column was chosen last time.
        SetOrder("Power", false);
        Refresh();
        hub.messagerineInterneService.RefreshInternalMessage();
    }

    protected override void OnDisable()
    {
        rename.Close();
        languages.Close();
        suggestions.Close();
        // No row equals null, so this closes the panels of all rows.
        CloseManagePanel(null);
    }

    void Refresh()
    {
        var clan = hub.gameData.MyClan;
        (page.Active, waiting.Active) = (clan != null, clan == null); // a new member's clan is still on its way
        // Page and spinner are switched before this test, so a clan that vanishes during writing
        // still brings up the spinner.
        if (!canRefresh || clan == null)
            return;
        clans.ClearOpenInClanNotif();
        ShowClan(clan);
        ShowLeadership(clan);
        ShowTemples();
        ShowGift();
        RefreshMemberData(clan);
        if (clan.temples.Length > 0)
            hub.tutorialController.TempleClanTutorial();
    }

    void ShowClan(ClanData clan)
    {
        hall.Banner = Standard.Of(clan.etendard);
        power.Text = ClanWords.Power(clan.Power);
        memberCount.Text = ClanWords.Members(clan.members.Count);
        descriptionField.Text = clan.description;
        description.Text = Markup.Plain(clan.description);
        openText.Key = clan.isOpen ? "VH_CLAN_OPENJOIN" : "VH_CLAN_ONINVIT";
        openText.Style = openText.Style.In(clan.isOpen ? Theme.Gain : Theme.InkSoft);
        languageText.Text = ClanWords.Languages(clan.language);
        languageBtn.Text = clan.language is [] or [ClanLanguages.All] ? "" : languageText.Text; // the globe alone stands for all
    }

    /// <summary>What only the leader can do is not there for the others.</summary>
    void ShowLeadership(ClanData clan)
    {
        bool leads = clan.ImAdmin;
        switchOpen.On = clan.isOpen;
        (renameBtn.Active, bannerBtn.Active, switchOpen.Active, editDescBtn.Active) = (leads, leads, leads, leads);
        (languageBtn.Active, languageText.Active) = (leads, !leads);
        (descriptionField.Active, description.Active) = (leads, !leads);
        // Hidden in a full clan as well, at ClanWords.Room members.
        invitBtn.Active = leads && clan.members.Count < ClanWords.Room;
    }

    void ShowTemples()
    {
        foreach (var (skill, fact) in temples)
        {
            // Rounded before the test, so a bonus that would read +0 is hidden: 0.4 and 0.5 both
            // give 0, while 0.6 gives 1.
            double bonus = Math.Round(hub.skillsManager.GetSkillByTempleId(skill, true));
            fact.Active = bonus > 0;
            fact.Text = NumberFormat.Percent($"+{bonus}");
            fact.Clicked = hub.seasonController.templarActive ? () => TemplierPanelScript.Open(skill) : null;
        }
        noTemples.Active = hub.seasonController.templeActive && temples.Values.All(fact => !fact.Active);
        templarBtn.Active = hub.seasonController.templarActive;
    }

    void ShowGift()
    {
        (donationBtn.Active, alreadyGiven.Active) = (me.donationsClan, !me.donationsClan);
        bool alone = hub.gameData.IsAloneInClan();
        (donationBtn.Interactable, whyNoGift.Key) = (!alone, alone ? "VH_CLAN_GIVEALONE" : "");
    }

    /// <summary>A member keeps the same row, so that the list stands still while others come and go.</summary>
    void RefreshMemberData(ClanData clan)
    {
        foreach (var (id, row) in currentMembersItem.Where(known => !clan.IsInMyClan(known.Key)).ToList())
        {
            currentMembersItem.Remove(id);
            row.Destroy();
        }
        foreach (var member in clan.members)
        {
            if (!currentMembersItem.TryGetValue(member.id, out var row))
                currentMembersItem[member.id] = row = new() { ManageOpens = CloseManagePanel };
            row.Setup(member, clan);
        }
        DrawOrder(clan);
    }

    /// <summary>What stands in its place already is left alone: the player may just be touching it.</summary>
    void DrawOrder(ClanData clan)
    {
        PlayerInvitData[] asking = clan.ImAdmin ? [.. clan.playerReceivedInvits.Values] : [],
            invited = clan.ImAdmin ? [.. clan.playerSendInvits.Values] : [];
        (askingHead.Active, invitedHead.Active) = (asking.Length > 0, invited.Length > 0);
        var before = content.Children.OfType<PlayerInvitItemScript>().ToList();
        // The full list from top to bottom, with both headings in it even when hidden, so that
        // they are not swept away below as leftovers.
        Node[] rows =
        [
            .. Sorted(),
            askingHead,
            .. asking.Select(player => Row(player, true)),
            invitedHead,
            .. invited.Select(player => Row(player, false)),
        ];
        // Puts the list right from the top, moving only what is out of place. With A, B, C wanted
        // and B, A, C there, A moves to index 0, after which B and C already match.
        for (int i = 0; i < rows.Length; i++)
            if (content.Children.ElementAtOrDefault(i) != rows[i])
                rows[i].MoveTo(content, i);
        // Everything wanted now stands in front, so the rest can go. The copy is needed because
        // Destroy takes children out of the list being read.
        foreach (var old in content.Children.Skip(rows.Length).ToList())
            old.Destroy();

        PlayerInvitItemScript Row(PlayerInvitData player, bool received) => before.Find(row => row.Shows(player, received)) ?? new(player, received);
    }

    IEnumerable<ClanMemberItemScript> Sorted()
    {
        // The names are those given to the heads; "Power" has no case of its own and falls to the
        // default.
        Func<ClanMemberItemScript, IComparable> key = order switch
        {
            "Member" => row => row.Level,
            "Role" => row => row.Role,
            "LastCo" => row => row.LastPlayedDate,
            _ => row => row.Power,
        };
        return ascending ? currentMembersItem.Values.OrderBy(key) : currentMembersItem.Values.OrderByDescending(key);
    }

    /// <summary>The first click on a column shows the smallest first, the next one the largest.</summary>
    void OnClickOrder(string id) => SetOrder(id, order != id || !ascending);

    /// <summary>
    /// Opening gives Power with the largest first, so a click on Power turns it to ascending and
    /// the next one back; another column starts ascending.
    /// </summary>
    void SetOrder(string id, bool asc)
    {
        (order, ascending) = (id, asc);
        foreach (var head in heads)
            head.button.Show(head.orderId == id, asc);
        // Redraws from the rows at hand without setting them up anew, as a new order changes no
        // data.
        if (GameManager.Data?.MyClan is { } clan)
            DrawOrder(clan);
    }

    /// <summary>One member is managed at a time.</summary>
    void CloseManagePanel(ClanMemberItemScript? but)
    {
        foreach (var row in currentMembersItem.Values.Where(row => row != but))
            row.ManagePanel(false);
    }

    void OnEndEditDesc(string text)
    {
        // Comes before the order is sent, so that the refresh after it is not held back.
        canRefresh = true;
        // A text left as it was sends nothing, and neither does a player who lost the lead while
        // writing.
        if (hub.gameData.MyClan is { ImAdmin: true } clan && text != clan.description)
            clans.ChangeDesc(text);
    }

    static void OpenChat()
    {
        hub.uiManager.chatPanelSelector.ForceSelectPanel("Clan");
        Ways.Open(Screen.Chat);
    }
}
