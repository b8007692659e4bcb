/*
 * Sends one scout to each suitable foreign city around the acting one, in a single order.
 * PowerScoutPopUp checks soldiers, payment and targets, and Propose leads on to PowerScout, which
 * finds the roads and starts MultiScoutMovement. Give sends the order and may repeat it with fewer
 * targets; afterwards scouts and price are booked. powerScoutForceOff stays up until the cooldown
 * after the answer is over.
 */
namespace Vardholm.Client;

/// <summary>One order that scouts every foreign city around the acting one.</summary>
public sealed partial class ActionController
{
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
        if (!CanPay(GameSettings.powerScoutPrice))
            return;
        // Without the commander it takes two targets and a soldier for each: 3 soldiers for 4
        // cities are refused. The commander may go on with one target or too few soldiers.
        var targets = Around(city.cubePosition, GameSettings.powerScoutDistance).Where(IsOpenToAttack).ToList();
        if (targets.Count == 0)
            Explain(VHPopUpType.ERROR, "VH_GAME_SCOUT_ERRCITY", title);
        else if (targets.Count == 1 && !IsCommanderOn)
            Explain(VHPopUpType.ERROR, "VH_GAME_SCOUT_ERRONECITY", title);
        else if (city.armyAmount < targets.Count && !IsCommanderOn)
            Explain(VHPopUpType.ERROR, "VH_POPUP_TROOPSMULTISCOUT");
        else
            Propose(
                "VH_GAME_SCOUT_COST",
                title,
                GameSettings.powerScoutPrice,
                GameSettings.powerScoutDistance,
                targets,
                Events.ScoutAnimPos,
                PowerScout
            );
    }

    /// <summary>
    /// Applied twice: to choose the targets, and in Give again once the players' records have been
    /// read anew.
    /// </summary>
    static bool IsOpenToAttack(CityData city) =>
        !Utils.isMe(city.player_id)
        && !city.isMainCity
        && city.IsVisible()
        && !IsOfClanMate(city)
        && city.GetPlayer is not { IsWatcherActive: true }
        && (!city.isNeutral || Utils.CanAttackNeutral());

    public void PowerScout(List<CityData> cityList)
    {
        if (currentCity is not { } city)
            return;
        FcMvt[] legs = [.. cityList.Select(target => Leg(city, target, new FcMvt { tC = target._id })).OfType<FcMvt>()];
        if (legs.Length == 0)
        {
            Explain(VHPopUpType.ERROR, "VH_TARGET_NOWAY");
            return;
        }
        Scene.First<CityActionPanelScript>(true)?.SetCooldownPowerScoot();
        hub.vhTracking.Track(Tracker.All, "MULTISCOUT");
        Run(() => MultiScoutMovement(new() { fC = city._id, mvt = legs }, IsCommanderOn ? 1 : GameSettings.cooldownPowerScout));
    }

    async Task MultiScoutMovement(ScoutMovement body, float cd)
    {
        powerScoutForceOff = true;
        var answer = await Give(body);
        // Ways run from the target back to the start, so the last tile is the acting city, which
        // is the same for all legs.
        if (answer?.vhCode.code == Codes.TooFewSoldiers && answer.Read<MultiMvtError>() is { } error)
            gameData.GetCity(body.mvt[0].path[^1])?.armyAmount = error.a;
        // Give may have shortened body.mvt; the conversion looks up ways in that same object and
        // skips cities without one.
        if (SetOut(answer, Sounds.MultiScout)?.MultiScoutToMovementData(body) is { Length: > 0 } scouts)
        {
            hub.achievementManager.AddAchievement("MSC", 1);
            foreach (var scout in scouts)
                March(scout, 1);
            Pay(GameSettings.powerScoutPrice, "multiScout", "sendMultiScout");
        }
        await Seconds(cd);
        powerScoutForceOff = false;
    }

    /// <summary>A watcher may have begun his hours since his lord's record was read. Then the others are scouted without him.</summary>
    static async Task<VHResponseInfo?> Give(ScoutMovement body)
    {
        var answer = await Orders.GiveAside(VHApi.CreateScoutMovement(body), Codes.TooFewSoldiers, Codes.Refused, Codes.TargetGone);
        if (answer?.vhCode.code != Codes.TargetGone)
            return answer;
        var targets = body.mvt.ToDictionary(leg => leg, leg => gameData.GetCityFromID(leg.tC)!);
        // Cities without an owner are left out, and an owner of several targets is read once.
        await gameData.ReadPlayers(targets.Values.Select(city => city.player_id).OfType<string>().Where(id => id != "").Distinct());
        FcMvt[] open = [.. body.mvt.Where(leg => IsOpenToAttack(targets[leg]))];
        // Unless some but not all targets remain, the refusal stands. Of 5 targets with 2 closed,
        // 3 are sent again; with all 5 still open, the same order would be repeated without end.
        // So every repetition has fewer legs.
        if (open.Length == 0 || open.Length == body.mvt.Length)
            return answer;
        body.mvt = open;
        return await Give(body);
    }
}
