namespace Vardholm.Client;

/// <summary>What a beaten camp yields: gold and recruits.</summary>
public sealed class GoldPve
{
    public double re;
    public double sa;
}
