namespace Vardholm.Client;

public sealed class Movements
{
    /// <summary>Sent by the own player.</summary>
    public readonly SerializableDictionary<string, MovementData> from = [];

    /// <summary>Other players' armies on their way to the own cities.</summary>
    public readonly SerializableDictionary<string, MovementData> to = [];
}
