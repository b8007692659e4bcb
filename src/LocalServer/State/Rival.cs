namespace Vardholm.LocalServer;

/// <summary>What drives a player led by the computer.</summary>
sealed class Rival
{
    /// <summary>Its power as a share of <see cref="CommonPower"/>.</summary>
    public double Ambition { get; init; }
}
