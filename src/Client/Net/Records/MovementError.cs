namespace Vardholm.Client;

/// <summary>An army was refused: what the source city really holds.</summary>
public sealed class MovementError
{
    public string error = "";
    public CityArmy obj = new();
}

public sealed class CityArmy
{
    public Loc tileLoc;
    public double cityAmount;
}
