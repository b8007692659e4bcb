namespace Vardholm.Client;

/// <summary>A level-up was refused: the gold that the player really has.</summary>
public sealed class LevelUpError
{
    public string error = "";
    public double obj;
}
