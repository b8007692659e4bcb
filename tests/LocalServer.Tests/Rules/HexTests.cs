/*
 * Checks the hexagonal grid: conversion to world positions and back, the order of tiles in an
 * area, the division of the map into regions, and paths over it. HexPath shortens a path to its
 * corners and fills it in again, and PathFinder searches with a predicate that says which places
 * are free.
 */
using System.Text.Json;

namespace Vardholm.LocalServer.Tests;

public class HexTests
{
    [Fact]
    public void Every_tile_survives_the_way_through_world_positions()
    {
        foreach (var l in Hex.Area(new(1000, -700), 75))
            Assert.Equal(l, Hex.At(Hex.World(l)));
        Assert.Equal(Hex.Size * 1.5f, Hex.World(new(0, 1)).Z);
    }

    [Fact]
    public void Areas_are_listed_by_x_and_then_by_y()
    {
        Assert.Equal([new(-1, 0), new(-1, 1), new(0, -1), new(0, 0), new(0, 1), new(1, -1), new(1, 0)], Hex.Area(default, 1));
        // The third argument leaves out the rings below it, here the centre.
        Assert.Equal(6, Hex.Area(new(5, 5), 1, 1).Count());
        // A region reaches 75 steps from its centre: 1 + 3 * 75 * 76 = 17101 tiles. (40, 36) below
        // is 76 steps away and has no index.
        Assert.Equal(17101, RegionGrid.Offsets.Length);
        Assert.All(RegionGrid.Offsets.Index(), o => Assert.Equal(o.Index, RegionGrid.Index(o.Item)));
        Assert.Equal(-1, RegionGrid.Index(new(40, 36)));
    }

    [Fact]
    public void Regions_cover_the_map_without_gap_or_overlap()
    {
        var centres = RegionGrid.Centres(2);
        Assert.Equal(19, centres.Count);
        // CentreOf returns one centre, so a tile claimed by two of these regions would fail for
        // one of them.
        foreach (var c in centres.Take(7))
        foreach (var o in RegionGrid.Offsets)
            Assert.Equal(c, RegionGrid.CentreOf(c + o));
    }

    [Fact]
    public void Paths_shrink_to_corners_and_back()
    {
        Loc[] path = [new(0, 0), new(1, 0), new(2, 0), new(2, 1), new(2, 2), new(1, 3)];
        var corners = HexPath.Reduce(path);
        Assert.Equal([new(0, 0), new(2, 0), new(2, 2), new(1, 3)], corners);
        Assert.Equal(path, HexPath.Rebuild(corners));
        // Filling in these legs would take over two billion tiles apiece; Rebuild gives the
        // corners back as they are.
        Loc[] endless = [new(int.MinValue, 0), new(0, 0), new(int.MaxValue, 0)];
        Assert.Equal(endless, HexPath.Rebuild(endless));
        Assert.Equal("[[0,0],[2,0],[2,2],[1,3]]", JsonSerializer.Serialize(corners));
        Assert.Equal(corners, JsonSerializer.Deserialize<Loc[]>("[[0,0],[2,0],[2,2],[1,3]]")!);
        var byPlace = new Dictionary<Loc, int> { [new(-3, 4)] = 1 };
        Assert.Equal(byPlace, JsonSerializer.Deserialize<Dictionary<Loc, int>>(JsonSerializer.Serialize(byPlace))!);
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<Loc>("[1]"));
    }

    [Fact]
    public void The_path_finder_goes_round_obstacles_and_gives_up_on_islands()
    {
        // Paths run from the goal back to the start.
        Assert.Equal([new(3, -3), new(2, -2), new(1, -1), new(0, 0)], PathFinder.FindTiles(default, new(3, -3), _ => true)!);
        // Start and goal are the same, so the path is that tile even though nothing is free.
        Assert.Equal([default(Loc)], PathFinder.FindTiles(default, default, _ => false)!);

        // The wall covers y from -4 to 3 at x = 2, and the limit of 20 rings keeps the search
        // finite.
        var wall = Enumerable.Range(-4, 8).Select(y => new Loc(2, y)).ToHashSet();
        bool Free(Loc l) => l.Ring <= 20 && !wall.Contains(l);
        var path = PathFinder.FindTiles(default, new(5, 0), Free)!;
        Assert.Equal(new(5, 0), path[0]);
        Assert.Equal(default, path[^1]);
        Assert.DoesNotContain(path, wall.Contains);
        Assert.All(path.Zip(path.Skip(1)), p => Assert.Equal(1, p.First.StepsTo(p.Second)));

        // The goal itself is free, but its six neighbours are not.
        Assert.Null(PathFinder.FindTiles(default, new(10, 0), l => Free(l) && l.StepsTo(new(10, 0)) != 1));
        Loc[] loaded = [new(0, 0), new(2, -1), new(3, -3)];
        Assert.Equal([new(3, -3), new(2, -1), new(0, 0)], PathFinder.FindRegions(default, new(3, -3), loaded.Contains)!);
        Assert.Null(PathFinder.FindRegions(default, new(3, -3), new Loc[] { new(0, 0), new(3, -3) }.Contains));
    }
}
