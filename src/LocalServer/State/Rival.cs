namespace Vardholm.LocalServer;

/// <summary>What drives a player led by the computer.</summary>
sealed class Rival
{
    /// <summary>The power it strives for, as a multiple of the strongest visitor's.</summary>
    public double Ambition { get; init; }
}
