/*
 * Holds the place, level and power of one camp, which counts as alive until set otherwise.
 */
namespace Vardholm.Client;

/// <summary>A marauder camp.</summary>
public sealed class MaraudersData
{
    public Loc position;
    public int level;
    public double power;
    public bool isAlive = true;
}
