namespace Vardholm.Client;

/// <summary>The armies drawn on the map, by the id of their movement.</summary>
public sealed class MovementsHandler
{
    readonly Dictionary<string, ArmyMovementMono> _currentMovements = [];

    /// <summary>Those that count against the limit of simultaneous attacks: neither regroups nor attacks on camps do.</summary>
    readonly HashSet<string> myAttacks = [];

    public IReadOnlyDictionary<string, ArmyMovementMono> CurrentMovements => _currentMovements;
    public int Count => _currentMovements.Count;
    public int MyAttackCount => myAttacks.Count;

    public void Add(MovementData movement, ArmyMovementMono marker)
    {
        if (_currentMovements.TryAdd(movement._id, marker) && marker.IsMyAttack && movement is PvpMovementData { isRegroup: false })
            myAttacks.Add(movement._id);
    }

    public bool Contain(string id) => _currentMovements.ContainsKey(id);

    public void Remove(string id)
    {
        _currentMovements.Remove(id);
        myAttacks.Remove(id);
    }

    public ArmyMovementMono.Type GetType(string id) => GetMovementBehaviour(id)?.type ?? ArmyMovementMono.Type.From;

    public ArmyMovementMono? GetMovementBehaviour(string id) => _currentMovements.GetValueOrDefault(id);
}
