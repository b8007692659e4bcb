/*
 * Checks how region data become the map: cities, camps, bridges, blocked tiles and the colours of
 * the land. Tests describe a region with TestRegion and pass it to Build, which hands it to the
 * region creator and runs frames until the list of regions has grown by as many. Later regions
 * join the earlier ones, so the order of the Build calls matters: a bridge or a camp may need a
 * second region before it appears. The last test goes without the map and times reading and
 * building alone.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client.Tests;

/// <summary>From a region's file to the map.</summary>
public sealed class RegionBuildingTests : IDisposable
{
    readonly TestMap game = new();

    public void Dispose() => game.Dispose();

    MapRegionCreator Creator => game.hub.mapRegionCreator;

    [Fact]
    public void The_region_of_the_main_city_opens_the_game_and_no_other()
    {
        var heard = game.test.Hear(Events.MainRegionLoaded);
        game.Build(new TestRegion(new(76, 75)));
        Assert.Empty(heard);
        game.Build(new TestRegion().Land(default, 5), new TestRegion(new(-75, 151)));
        Assert.Single(heard);
        // The region reaches 75 tiles from its centre, and its cities are asked for in two halves
        // that meet at X = 0. Repeated calls count once.
        Assert.Equal(2, game.server.Asked.Distinct().Count(call => call.Contains("[[-75,-75],[0,75]]") || call.Contains("[[0,-75],[75,75]]")));
    }

    [Fact]
    public void Bridges_join_ends_that_are_near_also_across_two_regions()
    {
        // The ends in two regions differ by (1, 1) and are joined; those inside one region differ
        // by (2, -1) and stay apart.
        Loc here = new(75, 0),
            there = new(76, 1),
            alone = new(10, 10),
            tooFar = new(12, 9);
        game.Build(new TestRegion().Put(TileTypes.BridgeStart, here, alone).Put(TileTypes.BridgeEnd, tooFar));
        Assert.Empty(Creator.bridges);
        // A bridge start without its end is blocked. The tile opens when the next region brings
        // the end.
        Assert.Contains(here, Creator.blockedTiles);

        game.Build(new TestRegion(RegionGrid.CentreOf(there)).Put(TileTypes.BridgeEnd, there));
        var bridge = Assert.Single(Creator.bridges);
        Assert.True(Vector3.Distance(bridge.Translation, (Hex.World(here) + Hex.World(there)) / 2) < .1f);
        Assert.DoesNotContain(here, Creator.blockedTiles);
        Assert.Contains(alone, Creator.blockedTiles);
    }

    [Fact]
    public void Camps_wait_for_the_regions_within_their_reach()
    {
        Loc beyond = new(76, 1),
            neighbour = RegionGrid.CentreOf(beyond);
        // From here to the clearing at (76, 1) it is seven steps, within the reach of 10 set
        // below.
        game.store.player.mainCityLoc = new(70, 0);
        // The third region is known to the server but not built in this test. It lies far out of
        // reach of the main city, so the camps must not wait for it.
        game.store.regions.serverRegion.UnionWith([default, neighbour, default(Loc) - neighbour]);
        GameSettings.marauders = new() { ranges = [new() { maxDistance = 10, maxLevel = 1 }] };
        game.Build(new TestRegion());
        UIEventManager.TriggerEvent(Events.StartMarauder);
        game.Build(new TestRegion(neighbour).Land(beyond, 0, PropIds.Clearing));
        Assert.Equal([beyond], game.hub.pveManager.listCampPos.Keys);
    }

    [Fact]
    public void Cities_and_camps_are_found_by_place()
    {
        Loc city = new(20, 20),
            other = new(24, 20),
            camp = new(40, -10);
        game.Build(new TestRegion().Land(new(22, 20), 8).Put(TileTypes.NeutralCity, city, other).Land(camp, 0, PropIds.Clearing));
        var region = Creator.regionList[0];
        Assert.Contains(camp, Creator.pveFreeTiles);
        region.AddPve(new() { position = camp, level = 7 });

        List<CityData> cities = [];
        List<MaraudersData> camps = [];
        Assert.Equal((city, other), region.ActivateVisibleAndGetCityList(Hex.World(new(22, 20)), 20, cities, camps));
        // The order in the list is left open, so the cities are sorted by X before they are
        // compared.
        Assert.Equal([city, other], cities.Select(c => c.cubePosition).Order(Comparer<Loc>.Create((a, b) => a.X - b.X)));
        // No city lies in this circle, hence null, but the camp is still added. The lists are not
        // emptied between calls: the cities from the first one are read again below.
        Assert.Null(region.ActivateVisibleAndGetCityList(Hex.World(camp), 5, cities, camps));
        Assert.Single(camps);

        Assert.Equal(other, region.GetCity(Hex.World(new(25, 20)), 2.5f)?.cubePosition);
        Assert.Null(region.GetCity(Hex.World(new(30, 20)), 2.5f));
        Assert.Equal(7, region.GetMarauder(Hex.World(camp), 2.5f)?.level);
        // The land round the cities has 1 + 3 * 8 * 9 = 217 tiles, and the clearing of the camp is
        // one more. The two territories together count as many.
        Assert.Equal(218, cities.First().territory.Count + cities[1].territory.Count);
    }

    [Fact]
    public void The_land_wears_the_colours_of_a_fair_while_it_lasts()
    {
        game.Build(new TestRegion().Land(default, 5).Put(TileTypes.NeutralCity, new Loc(1, 1)));
        var region = Assert.Single(Creator.regionList);
        var (usual, city) = (region.View.Biome, Assert.Single(region.cities));
        var colours = new MapTheme { biomes = { [usual.name] = new() { ground = { ["grassColor"] = "#ff0000" } } } };
        game.hub.liveOpsContentServices.eventMapScriptable = new(colours, new Dictionary<string, SKImage>());
        GameSettings.addressableLiveOpsDate = new()
        {
            startDate = Utils.DateToString(Utils.dateNow.AddMinutes(1)),
            endDate = Utils.DateToString(Utils.dateNow.AddMinutes(3)),
        };
        game.hub.liveOpsContentServices.Init();
        // The fair runs from second 60 to second 180. The waits reach 30, 90 and 210 seconds:
        // before, during and after it.
        game.test.Wait(30);
        Assert.Same(usual, region.View.Biome);

        game.test.Wait(60);
        // The new look is made beside the frames, so the test steps on until it is there instead
        // of reading it at once.
        game.Until(() => region.View.Biome.regionMatValues.grassColor == SKColors.Red);
        // A change of colours keeps the region's city, down to the very object.
        Assert.Same(city, Assert.Single(Assert.Single(Creator.regionList).cities));

        game.test.Wait(120);
        game.Until(() => region.View.Biome == usual);
    }

    /// <summary>Generous, since other tests run beside it: it takes about 60 ms.</summary>
    [Fact]
    public void A_region_is_read_and_built_quickly()
    {
        var region = new TestRegion().Land(default, 70, PropIds.Pines);
        foreach (var at in Hex.Area(default, 60).Where(l => l.X % 10 == 0 && l.Y % 10 == 0))
            region.Put(TileTypes.NeutralCity, at);
        var file = region.Data.ToFile();
        // This build is not timed, since the first run also pays for compiling the code.
        _ = new BuiltRegion(RegionData.FromFile(file)!, MapArt.Biomes.baseBiome, true);
        double best = Work.Best(3, () => _ = new BuiltRegion(RegionData.FromFile(file)!, MapArt.Biomes.baseBiome, true));
        Assert.True(best < 400, $"{best} ms");
    }
}
