/*
 * Checks the arithmetic of the coarse grid, the places between two distant points and the order in
 * which an area is walked.
 */
namespace Vardholm.Client.Tests.Map;

public class MapHelperTests
{
    /// <summary>
    /// Places lie 15 apart: -8 / 15 is about -0.53 and goes to -15, where cutting off the fraction
    /// would give 0.
    /// </summary>
    [Theory]
    [InlineData(22, -8, 15, -15)]
    [InlineData(7, 8, 0, 15)]
    [InlineData(7, -7, 0, 0)]
    [InlineData(-23, 23, -30, 30)]
    public void Tiles_belong_to_the_nearest_place_of_the_coarse_grid(int x, int y, int chunkX, int chunkY) =>
        Assert.Equal(new Loc(chunkX, chunkY), MapHelper.GetChunkLocByTileLoc(new(x, y)));

    [Fact]
    public void A_long_way_has_places_between_its_ends()
    {
        Assert.Equal([new(60, 0), new(120, 0)], MapHelper.GetMiddlePos(new(0, 0), new(180, 0)));
        Assert.Empty(MapHelper.GetMiddlePos(new(0, 0), new(3, 0)));
        Assert.Equal(17_101, MapSettings.GetRegionTileCount(75));
    }

    [Fact]
    public void An_area_is_walked_from_neighbour_to_neighbour_and_what_lies_apart_stays()
    {
        List<Loc> area = [.. Hex.Area(new(5, 5), 1), new(40, 40)];
        var walk = RegionDrawer.OrderList(area);
        Assert.Equal(7, walk.Count);
        Assert.All(walk.Zip(walk.Skip(1)), pair => Assert.Contains(pair.Second - pair.First, Hex.Dirs));
        // OrderList takes the tiles it has walked out of the list it was given.
        Assert.Equal([new Loc(40, 40)], area);
    }
}
