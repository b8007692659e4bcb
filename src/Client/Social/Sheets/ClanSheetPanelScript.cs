/*
 * Loads the card of a clan and writes it to the widgets that Layout arranged. SetClanSheet notes
 * the wanted id and sends the request; Take stores the answer and calls Setup, which draws from
 * the stored clan. OnEnable and two refresh events call Setup too, which redraws without asking
 * the server again.
 */
namespace Vardholm.Client;

/// <summary>The public card of another clan, with a way to join it.</summary>
public sealed partial class ClanSheetPanelScript : Component
{
    /// <summary>The way back.</summary>
    public Action? originPanel;
    /// <summary>
    /// The id wanted last. It runs ahead of clan while a request is under way, and Take measures
    /// each answer against it.
    /// </summary>
    string asked = "";
    ClanSheetData? clan;

    public void SetClanSheet(string clanId)
    {
        asked = clanId;
        // Opening the same clan again keeps its old card until the new answer comes; the card of a
        // different clan is dropped, so Setup shows the waiting list instead.
        if (clan?.id != clanId)
            clan = null;
        Load();
    }

    /// <summary>The way back to this clan: by then the sheet may show another.</summary>
    public Action Return()
    {
        // Both are copied now, since a lambda that read the fields would see whatever they hold
        // when it is finally called.
        var (clanId, origin) = (asked, originPanel);
        return () => hub.uiManager.OpenClanSheetPanel(clanId, origin);
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshClanSheet, _ => Setup(), WhileShown);
        UIEventManager.StartListening(Events.RefreshNoClanInvitPanel, _ => Setup(), WhileShown);
        Setup();
    }

    void Load() => hub.httpService.SendRequest(VHApi.GetClanSheet(asked), Take, VHService.Base, Fail);

    void Take(VHResponseInfo answer)
    {
        if (!answer.Granted || answer.Read<ClanModel>() is not { } record)
            Fail();
        else if (record._id == asked) // another sheet may have been opened meanwhile
        {
            clan = new(record);
            Setup();
        }
    }

    void Fail()
    {
        // With a clan already loaded, a failed refresh leaves it as it is. Otherwise the list
        // shows the failure and is handed Load, which asks for the same id.
        if (clan == null)
            members.Fail(Load);
    }

    void Setup()
    {
        about.Active = clan != null;
        if (clan == null)
        {
            window.Title = "";
            members.Wait();
            return;
        }
        window.Title = Markup.Plain(clan.clanName);
        hall.Banner = Standard.Of(clan.etendard);
        rank.Show(clan.rank);
        power.Text = ClanWords.Power(clan.power);
        memberCount.Text = ClanWords.Members(clan.members.Count);
        // Sums the values of each member, then the members: values 2 and 4 for one and 5 for
        // another give 11.
        templars.Text = $"{clan.members.Sum(member => member.tP.Values.Sum())} <sprite=templar>";
        description.Text = Markup.Plain(clan.description);
        // Doubles go first, then two are kept: a, a, b, c gives a and b. An empty array falls back
        // to ClanLanguages.All.
        language.Text = string.Join(" · ", clan.language.Distinct().Take(2).DefaultIfEmpty(ClanLanguages.All).Select(ClanLanguages.Name));
        openInfo.Key = clan.isOpen ? "VH_CLAN_OPENJOIN" : "VH_CLAN_ONINVIT";
        ShowWay(clan);
        members.Show(CardRows.Of(clan.members.Select(member => new ClanSheetMemberItem(member)), RowLength, ClanSheetMemberItem.CardHeight));
    }

    /// <summary>Who has a clan is offered no other.</summary>
    void ShowWay(ClanSheetData clan)
    {
        // Setup runs many times on the same stack, so without this the buttons would pile up.
        join.DestroyChildren();
        join.Active = !me.IsInClan;
        if (!join.Active)
            return;
        var way = JoinWay.To(clan.ToSimpleClan());
        var button = way.Button(ButtonSize.Large);
        button.Clicked = () =>
        {
            way.Go!();
            if (way.Key == "VH_JOIN")
                Ways.Open(Screen.Clan);
        };
        join.Add(button);
    }

    void backButton()
    {
        Ways.Close();
        originPanel?.Invoke();
    }
}
