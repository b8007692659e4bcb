namespace Vardholm.Client;

/// <summary>Scouts were refused: the army that the source city really holds.</summary>
public sealed class MultiMvtError
{
    public int s;
    public double a;
}
