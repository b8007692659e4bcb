namespace Vardholm.Client;

public sealed partial class GameData
{
    public void AddMovements(MovementData movement)
    {
        if (movement.fromPlayer == player)
        {
            if (dataMovements.from.TryAdd(movement._id, movement))
                hub.notifUI.SetNotification(Badges.MovementFrom, dataMovements.from.Count);
            return;
        }
        if (!dataMovements.to.TryAdd(movement._id, movement))
            return;
        hub.notifUI.SetNotification(Badges.MovementTo, dataMovements.to.Count);
        if (movement is PvpMovementData { fromPlayer: not null, isScout: false })
            UIEventManager.TriggerEvent(Events.activateBordure);
    }

    public void RemoveMovements(string id)
    {
        if (dataMovements.from.Remove(id))
            hub.notifUI.SetNotification(Badges.MovementFrom, dataMovements.from.Count);
        if (dataMovements.to.Remove(id))
            hub.notifUI.SetNotification(Badges.MovementTo, dataMovements.to.Count);
        if (dataMovements.to.Count == 0)
            UIEventManager.TriggerEvent(Events.desactivateBordure);
    }

    public int GetMovementCountToCity(string cityId) => Towards(cityId).Count();

    /// <summary>Foreign armies strong enough to lock the city's wall.</summary>
    public int GetEnemyMovementCountToCity(string cityId) =>
        GetCityFromID(cityId) is { } city
            ? Towards(cityId).Count(m => m.fromPlayer is { } sender && sender != player && Utils.IsArmyLockingWall(m.fromArmy, city))
            : 0;

    IEnumerable<PvpMovementData> Towards(string cityId) => dataMovements.to.Values.OfType<PvpMovementData>().Where(m => m.toCity?._id == cityId);
}
