namespace Vardholm.Client;

/// <summary>All that the player does about clans: asks before what cannot be undone, gives the order, and opens the page that follows from it.</summary>
public sealed partial class ClanController : Component
{
    /// <summary>Seconds between two looks for clans near by.</summary>
    const double proximityClanMinimalRefresh = 10;

    double proximityNextRefresh;

    /// <summary>The league has put the player out of the clan, and he has not been told yet.</summary>
    public bool kickByLeague;

    /// <summary>Clans that invited the player, and those he asked to join.</summary>
    public List<ClanInvitData> invitDatas = [],
        requestDatas = [];

    static GameData store => hub.gameData;
    static ClanData mine => store.MyClan!;

    public bool ImAdmin => store.MyClan?.ImAdmin == true;

    /// <summary>What the members hold of one kind of templars.</summary>
    public int templar(int skillDescriptionId) => store.MyClan?.members.Sum(member => member.templar.GetValueOrDefault(skillDescriptionId)) ?? 0;

    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.CheckClanKick), _ => CheckClanKick(), Life);

    /// <summary>At the end of loading, before the feed.</summary>
    public void Init()
    {
        hub.socket.OnReceiveClanMessage += OnReceiveClanMessage;
        LoadMessages();
        RefreshInvitations();
    }

    /// <summary>Fetches who invited the player and whom he asked.</summary>
    public void RefreshInvitations() => Run(FetchInvitations);

    async Task FetchInvitations()
    {
        var invitations = hub.httpService.ISendRequest(VHApi.GetClanInvite(), VHService.Base);
        var requests = hub.httpService.ISendRequest(VHApi.GetClanRequest(), VHService.Base);
        if (Read(await invitations) is not { } invited || Read(await requests) is not { } asked)
            return;
        (invitDatas, requestDatas) = (invited, asked);
        RefreshLetters();

        // Their banners are looked up among the known clans.
        static ClanInvitData Remember(ClanModel clan)
        {
            store._otherClans[clan._id] = new(clan);
            return new(clan);
        }

        static List<ClanInvitData>? Read(VHResponseInfo? answer) => answer?.Read<ClanModel[]>() is { } clans ? [.. clans.Select(Remember)] : null;
    }

    // ---- founding, joining and leaving ----

    public void OnClickCreate(string clanName, string[] clanLanguage) =>
        Run(async () =>
        {
            switch (await store.CreateClan(clanName, clanLanguage))
            {
                case true:
                    OnPlayerJoinClan();
                    ChangeEtendard();
                    Show("ClanInfo");
                    Scene.First<ClanFounded>(true)!.Open(clanName, Standard.Of(me.GetEtendard()));
                    store.AddSapphir(-GameSettings.saphirForCreateClan);
                    hub.vhTracking.SendTrackSaphPurchase("createClan", GameSettings.saphirForCreateClan, 0);
                    hub.vhTracking.SendDDNATracking("createClan");
                    break;
                case false:
                    UIEventManager.TriggerEvent(Events.WrongClanName);
                    break;
            }
        });

    /// <summary>A leader leaves by dissolving the clan.</summary>
    public void LeaveClan()
    {
        if (ImAdmin)
            Confirm(Utils.Text("VH_CLAN_CONFDELETE"), OnClickDelete);
        else
            Confirm(
                Utils.texts.Format("VH_CONFLEAVE", Utils.FormatDate1Infos(TimeSpan.FromHours(GameSettings.lockJoinClanAfterLeave))),
                OnClickLeave
            );
    }

    public Task OnClickDelete() => Quit(store.DeleteMyClan(), "deleteClan");

    public Task OnClickLeave() => Quit(store.LeaveMyClan(), "leaveClan");

    static async Task Quit(Task<bool> order, string tracking)
    {
        if (!await order)
            return;
        UIEventManager.TriggerEvent(Events.ClanDataModified);
        hub.vhTracking.SendDDNATracking(tracking);
    }

    /// <summary>To an open clan.</summary>
    public void SendJoinClan(SimpleClanData clan) => AcceptClanInvit(clan.id);

    /// <summary>To a clan that chooses its members.</summary>
    public void SendJoinRequest(SimpleClanData clan) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.JoinClan(me._id, clan.id)) == null)
                return;
            if (!requestDatas.Exists(asked => asked.clanId == clan.id))
                requestDatas.Add(new(clan.id, clan.name, clan.memberCount, clan.clanPower, clan.clanLanguage));
            Show("ClanList");
            RefreshLetters();
            hub.vhTracking.SendDDNATracking("askClan");
        });

    public void AcceptClanInvit(string clanId) => Then(store.AcceptClanInvit(clanId), () => Show("ClanInfo"));

    public void DeclineClanInvit(ClanInvitData clan) => Then(store.DeclineClanInvit(clan.clanId), RefreshLetters);

    public void RemoveClanDemand(string clanId) => Then(store.RevokeClanJoinRequest(clanId), RefreshLetters);

    // ---- leading ----

    /// <summary>Players without a clan who live near by; none when the server cannot be asked.</summary>
    public void FindPlayers(Action<PlayerSuggestion[]?> found) =>
        Run(async () =>
        {
            var answer = await hub.httpService.ISendRequest(VHApi.SearchPlayers(me.mainCityLoc), VHService.Tile);
            found(answer is { Granted: true } ? answer.Read<PlayerSuggestion[]>() ?? [] : null);
        });

    public void Invite(PlayerInvitData player, Action done) => Then(store.InvitePlayer(player), done);

    public void AcceptPlayerInvit(string playerId) => Then(store.AcceptPlayerInvitToJoinClan(playerId), ClearOneAdminClanInvitNotif);

    public void RemoveInvitePlayerToJoinClan(string playerId) => Then(store.DeclinePlayerInvitToJoinClan(playerId), ClearOneAdminClanInvitNotif);

    public void CancelInvitePlayerToJoinClan(string playerId) => Then(store.CancelPlayerSendedToJoinClan(playerId));

    public void GiveLead(string playerId) => Confirm(Utils.Text("VH_CONFLEAD"), () => store.UpdateClanAdmin(playerId), VHPopUpType.PLAYER);

    public void Kick(string playerId, string playerName) =>
        Confirm(Utils.texts.Format("VH_CONFKICK", Markup.Plain(playerName)), () => store.KickClanMember(playerId));

    /// <param name="refused">Another clan has this name.</param>
    public void Rename(string name, Action done, Action refused) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.RenameClan(mine.id, name), Codes.NameTaken) is not { } answer)
                return;
            if (!answer.Granted)
            {
                refused();
                return;
            }
            mine.name = me.clanName = name;
            RenamePrice.Clan.Pay();
            done();
            UIEventManager.TriggerEvent(Events.RefreshUIG);
            UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
            UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        });

    /// <summary>After a refusal the switch goes back: the next order would do the opposite of what it says.</summary>
    public void SwitchOpenClan(bool toOpen) =>
        Run(async () =>
        {
            if (!await store.SwitchClanOpen(mine.id, toOpen))
                UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        });

    public void ChangeDesc(string description) => Then(store.UpdateClanDescription(description));

    public void ChangeLang(string[] languages) => Then(store.UpdateClanLanguage(languages));

    /// <summary>The clan takes the leader's own banner.</summary>
    public void ChangeEtendard() => Then(store.UpdateClanEtendart([.. me.GetEtendard().Select(part => part._id)]));

    // ---- among members ----

    /// <summary>Once a day, a gift to every other member.</summary>
    public void Donations()
    {
        if (me.donationsClan)
            Run(Donate);
    }

    async Task Donate()
    {
        if (await Orders.Give(VHApi.ClanDonations(mine.id)) != null)
        {
            me.donationsClan = false;
            hub.vhTracking.SendDonsTracking();
            UpdateClanDonNotif();
        }
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
    }

    /// <summary>The city comes back to every member as an entry of the clan's chat.</summary>
    public void ShareBookmark(CityData city, Action callback) =>
        Run(async () =>
        {
            if (await Orders.Give(VHApi.ShareBookMark(new(city))) != null)
                callback();
        });

    public void GetProximityClan()
    {
        if (Scene.Clock.Now <= proximityNextRefresh)
            return;
        proximityNextRefresh = Scene.Clock.Now + proximityClanMinimalRefresh;
        Run(async () =>
        {
            await store.SearchClanArroundMyMain(GameSettings.distanceForClanSearch);
            UIEventManager.TriggerEvent(Events.RefreshClanListPanel);
        });
    }

    // ---- what the server decides ----

    public void OnPlayerJoinClan()
    {
        (invitDatas, requestDatas) = ([], []);
        RefreshLetters();
        LoadMessages();
        hub.questManager.Init();
    }

    /// <summary>After leaving, and when the player finds himself without his clan.</summary>
    public void OnPlayerQuitClan()
    {
        if (store.MyClan is { } left)
            me.clanLeaveDates[left.id] = Utils.dateNow;
        CleanMessage();
        RefreshNotification();
        hub.questManager.Init();
    }

    void CheckClanKick()
    {
        if (!kickByLeague)
            return;
        kickByLeague = false;
        hub.popup.Set(Utils.Text("VH_LEAGUE_LEAVECLAN_TEXT"), Utils.Text("VH_OK"), hub.playfabService.ForgetKickByLeague, VHPopUpType.WARNING);
    }

    /// <summary>A page of the clan's screen, which may be closed.</summary>
    public static void Show(string page)
    {
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        hub.uiManager.clanPanelSelector.SelectPanel(page);
    }

    /// <summary>Letters have come or gone.</summary>
    public void RefreshLetters()
    {
        if (GameManager.Data != null)
            CountInvitations();
        UIEventManager.TriggerEvent(Events.RefreshNoClanInvitPanel);
    }

    void Then(Task<bool> order, Action? done = null) =>
        Run(async () =>
        {
            if (await order)
                done?.Invoke();
        });

    /// <summary>The clan may be lost while the question stands.</summary>
    void Confirm(string question, Func<Task> order, VHPopUpType visu = VHPopUpType.WARNING) =>
        hub.popup.Ask(question, () => Run(() => store.MyClan == null ? Task.CompletedTask : order()), visu);
}
