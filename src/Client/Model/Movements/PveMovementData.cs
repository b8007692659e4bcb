namespace Vardholm.Client;

/// <summary>An army on its way to a marauder camp.</summary>
public sealed class PveMovementData : MovementData
{
    public MaraudersData? toMarauder;
}
