namespace Vardholm.Client;

/// <summary>The card round a city that is not the player's: what is known of it, scout, attack, details and the last report.</summary>
public sealed partial class CityInfosPanel : Component
{
    /// <summary>Tiles from which a scout still finds the way, and seconds that he needs to saddle.</summary>
    const int scoutRange = 75;
    const float scoutRest = 3;

    CityData? cityData,
        scoutCity;
    PvpBattleReportData? _pvpBattleReport;
    double nextScout;

    static GameData data => hub.gameData;

    protected override void OnSetUp()
    {
        scoutButton.Clicked = OnClickScout;
        attackButton.Clicked = () => hub.fsmController.SetTrigger(Triggers.AttackFromTarget);
        infobtnGO.Clicked = () => hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
        reportButton.Clicked = onClickReport;
    }

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.RefreshVisibleCities, RefreshCity, WhileShown);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseOtherCityInfo), Close, WhileShown);
    }

    void Close(string _) => card.RingCloses();

    public void Setup(CityData cData)
    {
        ShowNews(cData);
        Scene.First<CityInformationsPanel>(true)?.SetCityData(cData);
        scoutCity = CanScout(cData.cubePosition);
        scoutButton.Blocked = scoutCity == null;
        ShowChoices(cData);
        card.Open(cData.worldPosition);
        if (HasTiredWall(cData))
            hub.tutorialController.TutoWallXP();
        Run(() => LookAt(cData));
    }

    /// <summary>The city may turn out to be an ally's, or guarded, or its lord's court may have come or gone.</summary>
    async Task LookAt(CityData city)
    {
        var before = (city.player_id, city.isMainCity);
        await data.LookAt(city);
        if (city == cityData && (city.player_id, city.isMainCity) != before)
            ShowChoices(city);
    }

    void ShowChoices(CityData city)
    {
        var refusal = WhyNoAttack(city);
        (scoutButton.Active, attackButton.Active) = (refusal == null, refusal == null);
        reason.Text = refusal is { Length: > 0 } ? Utils.Text(refusal) : "";
    }

    /// <summary>What a report may change while the card is open.</summary>
    void ShowNews(CityData city)
    {
        cityData = city;
        head.Show(city, hub.gameGraphics.GetOwnerColor(city));
        head.Army.Text = (data.ArmySeen(city.cubePosition) is { } seen ? NumberFormat.Format(seen.armyAmountInfo) : "?") + " <sprite=0>";
        FindReport(city);
        ShowWall(city);
    }

    /// <summary>Why nothing can be done against a city: a text's key, empty where none is needed; none when it can.</summary>
    static string? WhyNoAttack(CityData city) =>
        city.isMainCity ? "VH_CARD_MAIN"
        : data.IsInMyClan(city.player_id ?? "") ? "VH_CARD_ALLY"
        : !city.isTemple && city.GetPlayer is { IsWatcherActive: true } ? "VH_CARD_GUARDED"
        : data.player.IsWatcherActive ? "VH_CARD_GUARDING"
        : hub.tutorialFSM.IsCurrentStateNull() ? null
        : "";

    /// <summary>The nearest own city with a soldier to spare.</summary>
    static CityData? CanScout(Loc target) =>
        data
            .player.cities.Where(at => at.StepsTo(target) <= scoutRange)
            .OrderBy(at => (at - target).Square)
            .ThenBy(at => at.X)
            .ThenBy(at => at.Y)
            .Select(data.GetCity)
            .FirstOrDefault(city => city is { armyAmount: > 1 } && Utils.isMe(city.player_id));

    void OnClickScout()
    {
        if (scoutCity is not { } from || cityData is not { } target)
        {
            hub.popup.Tell(Utils.Text("VH_SCOUT_CITYFAR"), VHPopUpType.ERROR);
            return;
        }
        if (Scene.Clock.Now < nextScout)
            return;
        if (hub.pathController.GetPathFinding(from.cubePosition, target.cubePosition, false) is not { } path)
        {
            hub.popup.Tell(Utils.Text("VH_TARGET_NOWAY"), VHPopUpType.ERROR);
            return;
        }
        nextScout = Scene.Clock.Now + scoutRest;
        scoutButton.Wait.Start(scoutRest);
        hub.actionController.CreateMovement(new Attack(from, target, path).Order(1), 1);
    }

    /// <summary>A scout may have come there, or the city has changed hands, even to the player.</summary>
    void RefreshCity(string _)
    {
        if (cityData == null || data.GetCity(cityData.cubePosition) is not { } now)
            return;
        if (Utils.isMe(now.player_id))
            Ways.Close();
        else
            ShowNews(now);
    }

    /// <summary>The newest report on the city under its present owner.</summary>
    void FindReport(CityData city)
    {
        _pvpBattleReport = data
            .pvpBattleReport.OrderByDescending(report => report.endDate)
            .FirstOrDefault(report =>
                report.toLoc == city.cubePosition && report.toPlayerData is { } defender && (defender._id ?? "") == (city.player_id ?? "")
            );
        reportButton.Active = _pvpBattleReport != null;
        card.Stand(infobtnGO, _pvpBattleReport == null ? 180 : -Low);
    }

    void onClickReport()
    {
        if (_pvpBattleReport is not { } report)
            return;
        Ways.Open(Screen.Reports);
        After(.1, () => hub.uiManager.reportPanel.cbr.BuildCompleteReport(report));
    }

    /// <summary>Whoever takes a city again so soon learns nothing from its wall.</summary>
    void ShowWall(CityData city) =>
        xpTimeLeft.Text = HasTiredWall(city) ? Utils.texts.Format("VH_CARD_WALL", Utils.FormatDate1Infos(city.WallRest)) : "";

    static bool HasTiredWall(CityData city) => city.WallRest > TimeSpan.Zero && !city.isMainCity && !city.isTemple && !Utils.isMe(city.player_id);

    protected override void OnUpdate()
    {
        if (cityData != null)
            ShowWall(cityData);
    }
}
