/*
 * Fills the tables of types and codes for one region, which Data hands over as RegionData. Tiles
 * are given by their place on the map and counted from the region's centre.
 */
namespace Vardholm.Client.Tests;

/// <summary>A region of open water, with land and cities only where a test wants them.</summary>
public sealed class TestRegion(Loc centre = default)
{
    readonly byte[] types = new byte[RegionGrid.Tiles];
    readonly short[] codes = [.. Enumerable.Repeat((short)TileCode.Of(3, 0), RegionGrid.Tiles)];

    public TestRegion Land(Loc at, int radius = 0, int prop = 0)
    {
        foreach (var tile in Hex.Area(at - centre, radius))
            codes[RegionGrid.Index(tile)] = (short)TileCode.Of(TileCode.Land, prop);
        return this;
    }

    public TestRegion Put(int type, params ReadOnlySpan<Loc> places)
    {
        foreach (var at in places)
        {
            // Turns the water into land first. A prop set here before is replaced by 0.
            Land(at);
            types[RegionGrid.Index(at - centre)] = (byte)type;
        }
        return this;
    }

    public RegionData Data => new(centre, 1, types, codes);
}
