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

    /// <summary>Hostile armies strong enough to lock the city's wall.</summary>
    public int GetEnemyMovementCountToCity(string cityId) =>
        GetCityFromID(cityId) is { } city ? Towards(cityId).Count(army => IsHostile(army) && Utils.IsArmyLockingWall(army.fromArmy, city)) : 0;

    /// <summary>Of an army on its way to the player. Clan-mates never fight him: should one have set out for what is his now, he turns back.</summary>
    public bool IsHostile(MovementData army) => army.fromPlayer is not { } sender || !Utils.isMe(sender._id) && !IsInMyClan(sender._id);

    IEnumerable<PvpMovementData> Towards(string cityId) => dataMovements.to.Values.OfType<PvpMovementData>().Where(m => m.toCity?._id == cityId);
}
