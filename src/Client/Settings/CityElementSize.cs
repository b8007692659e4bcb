using System.Numerics;

namespace Vardholm.Client;

/// <summary>How cities of a band of levels stand on the map.</summary>
public sealed class CityElementSize(int minLvl, int maxLvl, float size, float offsetY, float hexagon, float uiPosY)
{
    public readonly int minLvl = minLvl;
    public readonly int maxLvl = maxLvl;
    public readonly Vector3 propsScale = new(size, size, 1);
    public readonly Vector3 propsPosition = new(0, offsetY, 0);
    public readonly Vector3 hexagonSize = new(hexagon, hexagon, 0);
    public readonly float uiPosY = uiPosY;
}
