namespace Vardholm.Client;

/// <summary>Brings the store up to date with the server in one exchange, and keeps the server's clock.</summary>
public sealed partial class DataService(GameManager hub)
{
    /// <summary>Seconds after which loading goes on without the own clan; it comes with a later refresh.</summary>
    const double clanPatience = 15;

    GameData Store => hub.gameData;

    /// <summary>
    /// Asks for all that is newer than what the store holds, and takes it. False when the server gave no answer; then nothing has changed.
    /// An unreadable answer ends loading with the code of the step that failed.
    /// </summary>
    public async Task<bool> SyncAllData(Action? callback = null)
    {
        var loading = VHTask.CancellationToken;
        if (await hub.httpService.ISendRequest(LoadData(), VHService.Base) is not { } answer || loading.IsCancellationRequested)
            return false;
        if (await Take(answer, loading) == null)
            return false;
        callback?.Invoke();
        return true;
    }

    VHRequestInfo LoadData() =>
        VHApi.LoadData(Store.player._id, Store.GetLastReportDate(), hub.messagerineInterneService.GetLastDateInternalMessage());

    /// <summary>Gives the battles that were not known before. None when loading was given up meanwhile.</summary>
    async Task<List<BattleReportData>?> Take(VHResponseInfo answer, CancellationToken loading)
    {
        var mail = hub.messagerineInterneService;
        var step = "GD_4_01_D";
        try
        {
            var data = Json.Read<FirstData>(answer.dataAsText);
            await NextFrame();
            step = "GD_4_02_C";
            SyncSeasonBundle(data);
            SyncDate(data.date);
            Store.player.creditedUntil = Utils.FromMilliSec(data.date);
            hub.cityGrowth.SetGold(Math.Floor(data.gold));
            SyncOwnCities(data.cities, data.temples);
            // Before the armies: those of clan-mates are no threat.
            step = "GD_4_07_D";
            await RefreshClan();
            if (loading.IsCancellationRequested)
                return null;
            step = "GD_4_04_D";
            await SyncMovements(data.from, data.to, isNews: hub.gameInfo.GameIsLoaded);
            step = "GD_4_05_C";
            var reports = ReportIntake.InOrder(data.reports ?? []);
            step = "GD_4_06_C";
            var battles = hub.reportIntake.SyncBattleReport(reports);
            await NextFrame();
            step = "GD_4_08_C";
            ProcessSeasonData(data.seasons);
            mail.AddInternalMessages(data.messages);
            if (data.messages.Length > 0 || !hub.gameInfo.GameIsLoaded) // gifts of the clan are not kept between runs
                mail.RefreshInternalMessage();
            SyncInfoData(data.info);
            return battles;
        }
        catch (Exception e) when (!hub.gameInfo.GameIsLoaded)
        {
            hub.mainScreen.ThrowLoadingError(step, e.Message);
            throw;
        }
    }

    /// <summary>All that loading reads, while the game goes on. False when the server did not tell everything.</summary>
    public async Task<bool> ReadAnew() => await hub.settingController.Refresh() && await ReadRecord();

    /// <summary>The same without the settings, which change from day to day only.</summary>
    public async Task<bool> ReadRecord()
    {
        if (await AskWhileNothingChanges() is not [var player, var session] || player.Read<MyPlayer>() is not { } record)
            return false;
        Store.TakeMyPlayer(record);
        return await Take(session, VHTask.CancellationToken) is { } battles && await FollowRecord(battles);
    }

    /// <summary>
    /// The record may be the first to tell what has happened. What else follows from pushed news follows here, but nothing is booked: its sums
    /// hold all of that already.
    /// </summary>
    async Task<bool> FollowRecord(List<BattleReportData> battles)
    {
        if (!hub.gameInfo.IsInOnboardingTutorial) // whoever has played it again has put his old reports aside
            battles.ForEach(hub.reportIntake.TellOutcome);
        hub.skillsManager.InitSkillsFromTemples();
        UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
        Loc[] lost = [.. Store.citiesData.Where(city => Utils.isMe(city.Value.player_id)).Select(city => city.Key).Except(Store.player.cities)];
        return lost.Length == 0 || await Store.RefreshCities(lost);
    }

    /// <summary>
    /// Answers from before the player's last order would undo it here, so the line has to be still from question to answer. Asked for together,
    /// they tell of the same moment. Nor may a screen change under the player's hand: a button made anew would not feel its release.
    /// And a battle that has ended meanwhile is first shown by its report, while its city still is as it was.
    /// </summary>
    async Task<VHResponseInfo[]?> AskWhileNothingChanges()
    {
        var (line, hand) = (hub.httpService, hub.Scene.Input);
        while (true)
        {
            do await hub.Scene.Until(() => !line.IsWaiting && !hub.pendingReports.IsWaiting && !hand.Down);
            while (line.IsWaiting); // somebody else has waited for this, too
            int asked = line.Asked;
            var answers = await Task.WhenAll(new[] { VHApi.GetPlayer(), LoadData() }.Select(ask => line.ISendRequest(ask, VHService.Base)));
            if (answers.Contains(null))
                return null;
            if (line.Asked == asked + answers.Length && !hub.pendingReports.IsWaiting && hand is { Down: false, Released: false })
                return answers!;
        }
    }

    /// <param name="dateTicksServeur">Milliseconds since 1970.</param>
    public void SyncDate(long dateTicksServeur) => Utils.spanDiff = Utils.FromMilliSec(dateTicksServeur) - hub.Scene.Clock.Utc;

    /// <summary>The server's list is the whole truth: a city that is not in it is lost.</summary>
    public void SyncOwnCities(Tile[] cities, Temple[] temples)
    {
        Store.player.cities = [];
        foreach (var city in cities.Select(tile => tile.ToDetailedCityData()).Concat(temples.Select(temple => temple.ToDetailedCityData())))
        {
            if (city == null)
                continue;
            city.player_id = Store.player._id;
            Store.UpdateCity(city, true);
        }
    }

    public void ProcessSeasonData(List<PlayerSeason>? seasons) =>
        hub.seasonController.playerLastSeasonsInfo = new(seasons?.OrderByDescending(season => season.id).ToList());

    /// <summary>Tells the server what it does not know yet of this device.</summary>
    public void SyncInfoData(InfoLoading known)
    {
        bool changed = Fill(ref known.device, hub.Scene.Device.Model);
        changed |= Fill(ref known.platform, hub.Scene.Device.System);
        changed |= Fill(ref known.version, hub.NetworkSettings.versionNumber);
        if (changed)
            hub.httpService.SendRequest(VHApi.UpdateInfo(known), _ => { }, VHService.Base);
    }

    static bool Fill(ref string known, string value)
    {
        if (!string.IsNullOrEmpty(known) || value == "")
            return false;
        known = value;
        return true;
    }

    void SyncSeasonBundle(FirstData data)
    {
        var player = Store.player;
        if (data.sbD != null)
            player.dateSeasonBundle = WireDate.Read(data.sbD);
        player.dateCommander = WireDate.Read(data.adv?.coD);
        if (WireDate.TryRead(data.adv?.wmD, out player.dateWeaponMaster))
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
    }

    async Task RefreshClan()
    {
        if (!Store.player.IsInClan)
            return;
        var (clock, late, done) = (hub.Scene.Clock, hub.Scene.Clock.Now + clanPatience, false);
        Store.RefreshMyClan(() => done = true);
        await hub.Scene.Until(() => done || clock.Now >= late);
    }

    /// <summary>A long answer is taken over in several frames.</summary>
    Task NextFrame() => hub.Scene.Until(() => true);
}
