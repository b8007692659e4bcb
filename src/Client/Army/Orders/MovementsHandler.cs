namespace Vardholm.Client;

/// <summary>The armies drawn on the map, by the id of their movement.</summary>
public sealed class MovementsHandler
{
    readonly Dictionary<string, ArmyMovementMono> _currentMovements = [];

    /// <summary>Single own armies on their way to a city, scouts aside.</summary>
    readonly Dictionary<string, Loc> marches = [];

    public IReadOnlyDictionary<string, ArmyMovementMono> CurrentMovements => _currentMovements;
    public int Count => _currentMovements.Count;

    /// <summary>Those that count against the limit of simultaneous attacks. A march becomes a move once its target is taken.</summary>
    public int MyAttackCount => marches.Values.Count(target => !Utils.isMe(hub.gameData.GetCity(target)?.player_id));

    public void Add(MovementData movement, ArmyMovementMono marker)
    {
        if (_currentMovements.TryAdd(movement._id, marker) && marker.IsMyAttack && movement is PvpMovementData { isRegroup: false, isScout: false })
            marches.Add(movement._id, movement.toLoc);
    }

    public bool Contain(string id) => _currentMovements.ContainsKey(id);

    public void Remove(string id)
    {
        _currentMovements.Remove(id);
        marches.Remove(id);
    }

    public ArmyMovementMono.Type GetType(string id) => GetMovementBehaviour(id)?.type ?? ArmyMovementMono.Type.From;

    public ArmyMovementMono? GetMovementBehaviour(string id) => _currentMovements.GetValueOrDefault(id);
}
