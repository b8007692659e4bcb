namespace Vardholm.Client;

/// <summary>Pushed when the own player's army or power has changed; 0 means unchanged.</summary>
public sealed class PlayerSocketRefresh
{
    public double army;
    public double lB;
    public double mP;
}
