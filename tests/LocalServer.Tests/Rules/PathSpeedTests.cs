using System.Diagnostics;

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
        var tiles = regions.Values.SelectMany(r => RegionGrid.Offsets.Select(o => r.Centre + o)).ToDictionary(tile => tile, Altitude);
        bool Free(Loc tile) => tiles.TryGetValue(tile, out int altitude) && !TileCode.Blocks(altitude);

        var land = tiles.Where(t => t.Value == TileCode.Land).Select(t => t.Key).ToList();
        Loc start = land.MinBy(tile => tile.X),
            goal = land.MaxBy(tile => tile.X),
            peak = tiles.First(t => t.Value > TileCode.Foothill).Key;

        // The yardstick is a look at every tile, so that a busy machine slows both alike.
        double looks = Best(() => tiles.Keys.Count(Free)),
            crossing = Best(() => Assert.NotNull(PathFinder.FindTiles(start, goal, Free))),
            givingUp = Best(() => Assert.Null(PathFinder.FindTiles(start, peak, Free)));
        Assert.InRange(crossing / looks, 0, 1);
        Assert.InRange(givingUp / looks, 0, 15);
    }

    /// <summary>Milliseconds of the quickest try.</summary>
    static double Best(Action work) =>
        Enumerable
            .Range(0, 10)
            .Min(_ =>
            {
                var watch = Stopwatch.StartNew();
                work();
                return watch.Elapsed.TotalMilliseconds;
            });
}
