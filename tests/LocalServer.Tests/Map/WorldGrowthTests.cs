namespace Vardholm.LocalServer.Tests;

public class WorldGrowthTests
{
    [Fact]
    public async Task A_second_ring_of_regions_holds_cities_and_leaves_the_others_alone()
    {
        await using var server = await TestServer.Start();
        var known = server.Game.World.Cities.Keys.ToList();

        WorldMaker.Extend(server.Game);
        WorldMaker.Extend(server.Game);

        Assert.Equal(19, server.Game.World.Regions.Count);
        Assert.All(server.Game.World.Regions, centre => Assert.NotNull(server.Game.Atlas.RegionFile(centre)));
        var added = server.Game.World.Cities.Values.Where(city => !known.Contains(city.Id)).ToList();
        Assert.Equal(12, added.Select(city => city.Region).Distinct().Count());
        Assert.All(known, id => Assert.True(server.Game.World.Cities.ContainsKey(id)));
    }
}
