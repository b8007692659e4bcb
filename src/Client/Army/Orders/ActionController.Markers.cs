namespace Vardholm.Client;

/// <summary>The armies on the map, from their departure to their arrival.</summary>
public sealed partial class ActionController
{
    public int poolSizeMovement = 5;
    Pool<ArmyMovementMono>? poolMovement;

    /// <summary>What the pools make stands on the map.</summary>
    static Node poolParent => hub.mapDrawer.Node;

    public void CreatePoolMovement() => poolMovement = new(ArmyMovementMono.Make, poolSizeMovement, poolParent, autoIncrement: true);

    public ArmyMovementMono? GetArmyMovementMono(string id) => movementsHandler.GetMovementBehaviour(id);

    /// <summary>Shows an army once, however often it is heard of.</summary>
    public void CreateMovementInScene(MovementData movement, ArmyMovementMono.Type type)
    {
        if (movementsHandler.Contain(movement._id) || movement.path.Length < 2)
            return;
        if (poolMovement == null)
            CreatePoolMovement();
        var marker = poolMovement!.GetFree()!;
        marker.Node.Active = true;
        marker.Setup(
            movement._id,
            movement.realId,
            movement.path,
            movement.fromArmy,
            movement.toLoc,
            movement.fromDate,
            movement.toDate,
            type,
            movement.fromPlayer?._id
        );
        movementsHandler.Add(movement, marker);
    }

    /// <summary>Every army of the store is seen on the map.</summary>
    public void CreateAllSavedMovement()
    {
        foreach (var movement in gameData.dataMovements.from.Values)
            CreateMovementInScene(movement, ArmyMovementMono.Type.From);
        foreach (var movement in gameData.dataMovements.to.Values)
            CreateMovementInScene(movement, ArmyMovementMono.Type.ToEnemy);
    }

    /// <summary>An army is there: the battle has been fought, and its report is awaited.</summary>
    public void ReachTarget(string id, string realId, Loc target, double armyCount)
    {
        var type = movementsHandler.GetType(id);
        movementsHandler.Remove(id);
        // All legs of a regroup wait for one report.
        var key = string.IsNullOrEmpty(realId) ? id : realId;
        if (gameData.IsTold(key))
            return; // it arrived while the window was minimised
        var effect = CreateBattleFx(type, target, armyCount <= 1);
        if (hub.pveManager.listCampPos.ContainsKey(target))
            hub.pendingReports.AddPvePendingReport(key, effect, null);
        else
            hub.pendingReports.AddPendingReport(key, effect, null);
    }

    /// <summary>Forgets an army that will not arrive.</summary>
    public void RemoveMovementHandler(string id) => movementsHandler.Remove(id);

    static Node? CreateBattleFx(ArmyMovementMono.Type type, Loc target, bool isScout)
    {
        var city = gameData.GetCity(target);
        if (city == null && !hub.pveManager.listCampPos.ContainsKey(target))
            return null;
        bool comesHome = city == null || type != ArmyMovementMono.Type.ToEnemy && Utils.isMe(city.player_id);
        return hub.gameGraphics.GetAndDisplayBattleFX(
            target,
            comesHome ? "internal"
                : isScout ? "scout"
                : "battle",
            city,
            type == ArmyMovementMono.Type.ToEnemy ? Relation.Enemy : Relation.Own
        );
    }
}
