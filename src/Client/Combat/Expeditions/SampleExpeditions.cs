/*
 * Builds sample screens of the expedition window at its different stages, from made-up player
 * data. Trip makes that data with dates counted from the present moment, and Open loads it into
 * the updater and then triggers the expedition screen. No state is set outright: it is left to
 * follow from the minutes passed, the life and the way home.
 */
namespace Vardholm.Client;

/// <summary>An expedition at each moment.</summary>
static class SampleExpeditions
{
    /// <summary>
    /// The filling matters only to Exploration, where empty means a trip that has just begun, and
    /// to Claim, where it means an end at step 0.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["ExpeditionPanel-1-Choice"] = _ => new SampleGame("", hub => Open(hub, new() { t = [1, 4] })),
        ["ExpeditionPanel-2-Exploration"] = filling => new SampleGame("", hub => Open(hub, Trip(filling == Filling.Empty ? 0 : 12.6, 30))),
        ["ExpeditionPanel-2-Resting"] = _ => new SampleGame("", hub => Open(hub, Trip(40, 31))),
        ["ExpeditionPanel-2-Down"] = _ => new SampleGame("", hub => Open(hub, Trip(40, 0))),
        ["ExpeditionPanel-2-Returning"] = _ => new SampleGame("", hub => Open(hub, Trip(40, 31, 9))),
        ["ExpeditionPanel-3-Claim"] = filling => new SampleGame("", hub => Open(hub, Trip(40, 31, -1, filling == Filling.Empty ? 0 : 23))),
    };

    /// <summary>The hero waits for an order, and the player is on the map.</summary>
    public static void Rest(GameManager hub) => hub.expeditionUpdater.InitFromLoadPlayer(Trip(40, 31));

    static void Open(GameManager hub, MyPlayer.PlayerExpedition state)
    {
        // A static setting, so it outlasts this one screen. The index is the tier, and the empty
        // entry 0 only fills the place that no tier uses.
        GameSettings.expeditionsConsumablesDrops = [new(), new() { sd = 20 }, new() { chest = 1 }, new() { fMmC = 1 }, new() { sTfr = 1 }];
        hub.expeditionUpdater.InitFromLoadPlayer(state);
        hub.fsmController.SetTrigger(Screen.Expedition);
    }

    /// <param name="minutes">Since the hero set out.</param>
    /// <param name="life">At the end.</param>
    /// <param name="home">Minutes until the hero is home, once on the way back.</param>
    static MyPlayer.PlayerExpedition Trip(double minutes, int life, double? home = null, int endStep = 23)
    {
        // Damage falls on steps 1, 4, 7 and so on to 22, eight in all, each an eighth of the lost
        // life rounded down: a life of 30 gives 70 / 8 = 8. Gains fall on steps 2, 7, 12, 17 and
        // 22, with tiers 3, 4, 1, 2 and 3.
        var steps = Enumerable
            .Range(0, 24)
            .Select(i => new ExpeditionStep
            {
                damage = i % 3 == 1 ? (100 - life) / 8 : 0,
                gain = i % 5 == 2 ? new() { itemRand = [new() { n = 1, r = [1 + i % 4] }] } : null,
            });
        var trip = new ExpeditionData
        {
            type = 1,
            life = life,
            steps = [.. steps],
            start = Utils.DateToString(Utils.dateNow.AddMinutes(-minutes)),
        };
        // Without home the date stays empty and endStep is 0, whatever was passed. A home of 9
        // puts the arrival nine minutes ahead, and -1 puts it a minute back, so that the hero has
        // already arrived.
        return new()
        {
            t = [1, 4],
            s = Json.Write(trip),
            start = 1,
            d = home is { } left ? Utils.DateToString(Utils.dateNow.AddMinutes(left)) : "",
            endStep = home == null ? 0 : endStep,
        };
    }
}
