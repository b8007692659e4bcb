/*
 * Times PathFinder on seven generated regions, once across the land from its lowest to its highest
 * x and once towards a peak that cannot be reached.
 */
namespace Vardholm.LocalServer.Tests;

/// <summary>An order must not make the game stumble, however far it leads.</summary>
public class PathSpeedTests
{
    [Fact]
    public void Seven_regions_are_crossed_or_given_up_in_a_blink()
    {
        var centres = RegionGrid.Centres(1);
        var regions = centres.AsParallel().Select(c => RegionMaker.Make(c, RegionGrid.Centres(2), 77)).ToDictionary(r => r.Centre);
        int Altitude(Loc tile) =>
            regions.TryGetValue(RegionGrid.CentreOf(tile), out var r) ? r.Altitude(RegionGrid.Index(tile - r.Centre)) : TileCode.Shore;
        // Altitudes are worked out beforehand, so the timing covers the search and a dictionary
        // lookup per tile.
        var tiles = regions.Values.SelectMany(r => RegionGrid.Offsets.Select(o => r.Centre + o)).ToDictionary(tile => tile, Altitude);
        bool Free(Loc tile) => tiles.TryGetValue(tile, out int altitude) && !TileCode.Blocks(altitude);

        var land = tiles.Where(t => t.Value == TileCode.Land).Select(t => t.Key).ToList();
        Loc start = land.MinBy(tile => tile.X),
            goal = land.MaxBy(tile => tile.X),
            peak = tiles.First(t => t.Value > TileCode.Foothill).Key;

        Assert.InRange(Work.Best(10, () => Assert.NotNull(PathFinder.FindTiles(start, goal, Free))), 0, 20);
        // Without a path the search may have to visit everything within reach before it gives up,
        // hence the wider limit.
        Assert.InRange(Work.Best(10, () => Assert.Null(PathFinder.FindTiles(start, peak, Free))), 0, 100);
    }
}
