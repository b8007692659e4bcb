namespace Vardholm.Client;

/// <summary>One order that calls the armies of all own cities around to the acting one.</summary>
public sealed partial class ActionController
{
    /// <summary>Level from which on a city calls armies together.</summary>
    public const int RegroupLevel = 30;

    /// <summary>A city with fewer soldiers keeps them.</summary>
    const int smallestArmy = 10;

    /// <summary>Temples do it at any level, and the commander anywhere.</summary>
    public static bool CanRegroup(CityData city) => city.level >= RegroupLevel || IsCommanderOn || city.isTemple;

    /// <summary>Asks, unless the commander gives the order by himself.</summary>
    public void PowerGroupPopUp()
    {
        const string title = "VH_GAME_ARMYREPORT";
        if (currentCity is not { } city)
            return;
        if (!CanRegroup(city))
        {
            Explain(VHPopUpType.PLAYER, "VH_GAME_REGROUP_REQLEVEL", title);
            return;
        }
        if (!IsCommanderOn && !Utils.CanIBuy(GameSettings.powerGroupPrice))
        {
            NoSapphires.Offer();
            return;
        }
        var sources = Around(city, IsCommanderOn ? GameSettings.powerGroupDistanceCommander : GameSettings.powerGroupDistance)
            .Where(CanSendArmy)
            .ToList();
        if (sources.Count == 0)
            Explain(VHPopUpType.PLAYER, "VH_GAME_REGROUP_ERRARMY", title);
        else if (IsCommanderOn)
        {
            UIEventManager.TriggerEvent(Events.CommandAnim);
            UIEventManager.TriggerEvent(Events.RegroupAnimPos);
            PowerGroup(sources);
        }
        else
        {
            var question = sources.Count == 1 ? "VH_GAME_REGROUP_ERRONECITY" : "VH_GAME_REGROUP_COST";
            Ask(Utils.texts.Format(question, GameSettings.powerGroupPrice, sources.Count), title, () => PowerGroup(sources));
        }
    }

    static bool CanSendArmy(CityData city) => Utils.isMe(city.player_id) && !city.isMainCity && !city.isTemple && city.armyAmount > smallestArmy;

    public void PowerGroup(List<CityData> proximityCity)
    {
        if (currentCity is not { } city)
            return;
        var body = new GroupMovement { tC = city._id, mvt = [.. proximityCity.Select(Leg).OfType<TcMvt>()] };
        if (body.mvt.Length == 0)
        {
            Explain(VHPopUpType.ERROR, "VH_TARGET_NOWAY");
            return;
        }
        gm.achievementManager.AddAchievement("RGP", 1);
        gm.vhTracking.Track(Tracker.All, "MULTIREGROUP");
        Run(() => RegroupMovement(body, IsCommanderOn ? 1 : GameSettings.cooldownPowerGroup));

        TcMvt? Leg(CityData source) =>
            gm.pathController.GetPathFinding(source.cubePosition, city.cubePosition, false) is { } way
                ? new()
                {
                    fC = source._id,
                    length = way.Length,
                    path = HexPath.Reduce(way),
                }
                : null;
    }

    async Task RegroupMovement(GroupMovement body, float cd)
    {
        powerGroupForceOff = true;
        if (await gm.httpService.ISendRequest(VHApi.CreateRegroupMovement(body), VHService.Base) is { } answer)
            TakeArmies(answer, body);
        await Seconds(cd);
        powerGroupForceOff = false;
    }

    void TakeArmies(VHResponseInfo answer, GroupMovement body)
    {
        if (answer.vhCode.code != 200)
        {
            ExplainPower(answer.vhCode.code);
            return;
        }
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Regroup);
        var record = answer.Read<MultiMovementData>();
        if (record?.RegroupToOneMovementData(body) is not { } whole)
            return;
        gameData.AddMovements(whole);
        foreach (var army in record.RegroupToMovementData(body))
        {
            CreateMovementInScene(army, ArmyMovementMono.Type.From);
            gameData.AddCityArmy(army.fromLoc, -(gameData.GetCity(army.fromLoc)?.armyAmount ?? 0));
        }
        Pay(GameSettings.powerGroupPrice, "multiRegroup", "sendMultiRegroup");
    }
}
