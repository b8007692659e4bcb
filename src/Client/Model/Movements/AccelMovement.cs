namespace Vardholm.Client;

/// <summary>A movement that has been sped up, and when it arrives now.</summary>
public sealed class AccelMovement
{
    public string? id;
    public string? t;
}
