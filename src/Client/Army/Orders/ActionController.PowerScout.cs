namespace Vardholm.Client;

/// <summary>One order that scouts every foreign city around the acting one.</summary>
public sealed partial class ActionController
{
    /// <summary>An order of that kind is on its way to the server, or was a moment ago.</summary>
    public bool powerScoutForceOff,
        powerGroupForceOff;

    static bool IsCommanderOn => gameData.player.IsCommanderOn;

    /// <summary>Asks, unless the commander gives the order by himself.</summary>
    public void PowerScoutPopUp()
    {
        const string title = "VH_GAME_SCOUTREPORT";
        if (currentCity is not { } city)
            return;
        if (city.armyAmount < 1)
        {
            Explain(VHPopUpType.PLAYER, "VH_GAME_SCOUT_REQARMY", title);
            return;
        }
        if (!IsCommanderOn && !Utils.CanIBuy(GameSettings.powerScoutPrice))
        {
            NoSapphires.Offer();
            return;
        }
        var targets = Around(city, GameSettings.powerScoutDistance).Where(IsOpenToAttack).ToList();
        if (targets.Count == 0)
            Explain(VHPopUpType.ERROR, "VH_GAME_SCOUT_ERRCITY", title);
        else if (IsCommanderOn)
        {
            PowerScout(targets);
            UIEventManager.TriggerEvent(Events.CommandAnim);
            UIEventManager.TriggerEvent(Events.ScoutAnimPos);
        }
        else if (targets.Count == 1)
            Explain(VHPopUpType.ERROR, "VH_GAME_SCOUT_ERRONECITY", title);
        else if (city.armyAmount < targets.Count)
            Explain(VHPopUpType.ERROR, "VH_POPUP_TROOPSMULTISCOUT");
        else
            Ask(Utils.texts.Format("VH_GAME_SCOUT_COST", GameSettings.powerScoutPrice, targets.Count), title, () => PowerScout(targets));
    }

    /// <summary>Known cities around a city, by place.</summary>
    static IEnumerable<CityData> Around(CityData city, int distance) =>
        Hex.Area(city.cubePosition, distance).Select(gameData.GetCity).OfType<CityData>().Where(other => other != city);

    static bool IsOpenToAttack(CityData city) =>
        !Utils.isMe(city.player_id)
        && !city.isMainCity
        && city.IsVisible()
        && !IsOfClanMate(city)
        && city.GetPlayer is not { IsWatcherActive: true }
        && (!city.isNeutral || Utils.CanAttackNeutral());

    static void Ask(string question, string title, Action yes) =>
        gm.popup.Set(question, Utils.Text("VH_YES"), Utils.Text("VH_NO"), yes, null, VHPopUpType.MONET, Utils.Text(title), false);

    public void PowerScout(List<CityData> cityList)
    {
        if (currentCity is not { } city)
            return;
        var body = new ScoutMovement { fC = city._id, mvt = [.. cityList.Select(Leg).OfType<FcMvt>()] };
        if (body.mvt.Length == 0)
        {
            Explain(VHPopUpType.ERROR, "VH_TARGET_NOWAY");
            return;
        }
        Scene.First<CityActionPanelScript>(true)?.SetCooldownPowerScoot();
        gm.vhTracking.Track(Tracker.All, "MULTISCOUT");
        gm.achievementManager.AddAchievement("MSC", 1);
        Run(() => MultiScoutMovement(body, IsCommanderOn ? 1 : GameSettings.cooldownPowerScout));

        // A city without a road stays out: it would have the whole order refused.
        FcMvt? Leg(CityData target) =>
            gm.pathController.GetPathFinding(city.cubePosition, target.cubePosition, false) is { } way
                ? new()
                {
                    tC = target._id,
                    length = way.Length,
                    path = HexPath.Reduce(way),
                }
                : null;
    }

    async Task MultiScoutMovement(ScoutMovement body, float cd)
    {
        powerScoutForceOff = true;
        if (await gm.httpService.ISendRequest(VHApi.CreateScoutMovement(body), VHService.Base) is { } answer)
            TakeScouts(answer, body);
        await Seconds(cd);
        powerScoutForceOff = false;
    }

    void TakeScouts(VHResponseInfo answer, ScoutMovement body)
    {
        if (answer.vhCode.code != 200)
        {
            if (
                answer.vhCode.code == Codes.TooFewSoldiers
                && answer.Read<MultiMvtError>() is { } error
                && gameData.GetCity(body.mvt[0].path[^1]) is { } city
            )
                city.armyAmount = error.a;
            ExplainPower(answer.vhCode.code);
            return;
        }
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.MultiScout);
        var scouts = answer.Read<MultiMovementData>()?.MultiScoutToMovementData(body) ?? [];
        foreach (var scout in scouts)
        {
            gameData.AddMovements(scout);
            CreateMovementInScene(scout, ArmyMovementMono.Type.From);
            gameData.AddCityArmy(scout.fromLoc, -1);
        }
        if (scouts.Length > 0)
            Pay(GameSettings.powerScoutPrice, "multiScout", "sendMultiScout");
    }

    /// <summary>The commander's orders are free.</summary>
    static void Pay(int sapphires, string purchase, string order)
    {
        if (IsCommanderOn)
            return;
        gameData.AddSapphir(-sapphires);
        gm.vhTracking.SendTrackSaphPurchase(purchase, sapphires, 0);
        gm.vhTracking.SendDDNATracking(order);
    }

    static void ExplainPower(int code)
    {
        if (code == Codes.TooFewSapphires)
            Explain(VHPopUpType.MONET, "VH_ERROR_CODE_681");
        else
            Explain(VHPopUpType.ERROR, code is Codes.TooFewSoldiers or Codes.TargetGone ? $"VH_ERROR_CODE_{code}" : "VH_ORDER_REFUSED");
    }
}
