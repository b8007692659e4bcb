/*
 * Writes made-up battles into the hub's game data and opens the confirm panel on them. Each public
 * method alters the data in place and ends, directly or through Attack, in Prepare, which fills
 * the action controller and raises the events.
 */
namespace Vardholm.Client;

/// <summary>Battles to come and battles fought, for the screens that show them.</summary>
static class SampleBattles
{
    public static void Attack(GameManager hub)
    {
        // Comes first: the city read below must exist by then.
        var foe = SampleArmies.Foe(hub);
        hub.gameData.lastKnownArmies[SampleArmies.foreign] = new() { armyAmountInfo = 5_200, dateInfo = Utils.DateToString(Utils.dateNow) };
        hub.gameData.GetCity(SampleArmies.foreign)!.dateChanged = Utils.dateNow.AddHours(-2);
        // Lifts the player to the foe's level but never lowers him.
        hub.gameData.player.level = Math.Max(hub.gameData.player.level, foe.level);
        Prepare(hub, SampleArmies.foreign);
    }

    public static void CommandedAttack(GameManager hub)
    {
        // Set before Attack, since that already opens the panel.
        hub.gameData.player.dateCommander = Utils.dateNow.AddDays(3);
        Attack(hub);
    }

    public static void Move(GameManager hub)
    {
        (hub.gameData.player.freeSpeedUp, hub.gameData.player.level) = (3, 40);
        Prepare(hub, new(4, 2));
    }

    public static void Refused(GameManager hub)
    {
        SampleArmies.Foe(hub);
        hub.gameData.GetCity(SampleArmies.foreign)!.cityType = TileTypes.MainCity;
        Prepare(hub, SampleArmies.foreign);
    }

    static void Prepare(GameManager hub, Loc target)
    {
        // The orders are complete before the events go out. A target without a city falls back to
        // the default one.
        var orders = hub.actionController;
        (orders.currentCity, orders.currentTargetCity) = (
            hub.gameData.GetCity(default),
            hub.gameData.GetCity(target) ?? hub.gameData.GetCity(default)
        );
        // Eighteen default places: only the length carries meaning.
        orders.currentPath = new Loc[18];
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenExitPanel));
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.OpenConfirmAttackPanel));
    }
}
