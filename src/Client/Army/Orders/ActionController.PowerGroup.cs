/*
 * Calls the armies of nearby own cities to the acting one in a single order. PowerGroupPopUp
 * checks level, payment and sources, then Propose either asks the player or, for the commander,
 * goes straight on to PowerGroup. That finds a road for each source and starts RegroupMovement,
 * which books armies and price after the server's consent. powerGroupForceOff is up from the
 * sending until the cooldown has passed.
 */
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
        if (!CanPay(GameSettings.powerGroupPrice))
            return;
        int distance = IsCommanderOn ? GameSettings.powerGroupDistanceCommander : GameSettings.powerGroupDistance;
        var sources = Around(city.cubePosition, distance).Where(CanSendArmy).ToList();
        var question = sources.Count == 1 ? "VH_GAME_REGROUP_ERRONECITY" : "VH_GAME_REGROUP_COST";
        if (sources.Count == 0)
            Explain(VHPopUpType.PLAYER, "VH_GAME_REGROUP_ERRARMY", title);
        else
            Propose(question, title, GameSettings.powerGroupPrice, distance, sources, Events.RegroupAnimPos, PowerGroup);
    }

    /// <summary>
    /// The limit itself is excluded: a city with 10 soldiers keeps them, one with 11 sends them
    /// all.
    /// </summary>
    static bool CanSendArmy(CityData city) => Utils.isMe(city.player_id) && !city.isMainCity && !city.isTemple && city.armyAmount > smallestArmy;

    public void PowerGroup(List<CityData> proximityCity)
    {
        if (currentCity is not { } city)
            return;
        // Sources without a road drop out here, so fewer cities may march than the question
        // announced.
        TcMvt[] legs = [.. proximityCity.Select(source => Leg(source, city, new TcMvt { fC = source._id })).OfType<TcMvt>()];
        if (legs.Length == 0)
        {
            Explain(VHPopUpType.ERROR, "VH_TARGET_NOWAY");
            return;
        }
        hub.vhTracking.Track(Tracker.All, "MULTIREGROUP");
        Run(() => RegroupMovement(new() { tC = city._id, mvt = legs }, IsCommanderOn ? 1 : GameSettings.cooldownPowerGroup));
    }

    async Task RegroupMovement(GroupMovement body, float cd)
    {
        powerGroupForceOff = true;
        var record = SetOut(await Orders.GiveAside(VHApi.CreateRegroupMovement(body), Codes.Refused), Sounds.Regroup);
        // Null when the order was refused, or when the first city the server names has no way in
        // the order; then nothing is booked or paid.
        if (record?.RegroupToOneMovementData(body) is { } whole)
        {
            hub.achievementManager.AddAchievement("RGP", 1);
            // The store gets the regroup as one movement, so the loop draws its armies and empties
            // their cities itself; March would store every army as well.
            gameData.AddMovements(whole);
            foreach (var army in record.RegroupToMovementData(body))
            {
                CreateMovementInScene(army, ArmyMovementMono.Type.From);
                gameData.AddCityArmy(army.fromLoc, -(gameData.GetCity(army.fromLoc)?.armyAmount ?? 0));
            }
            Pay(GameSettings.powerGroupPrice, "multiRegroup", "sendMultiRegroup");
        }
        // Waited for after a refusal too, which keeps the flag up just as long.
        await Seconds(cd);
        powerGroupForceOff = false;
    }
}
