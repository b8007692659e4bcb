/*
 * Checks that the world can grow by a ring of regions without losing the cities it has, once by
 * calling WorldMaker directly and once through the end of a season. The second test also measures
 * how far apart the players live before and after.
 */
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

        // One region in the middle, 6 around it and 12 around those. A third ring would make 37.
        Assert.Equal(19, server.Game.World.Regions.Count);
        Assert.All(server.Game.World.Regions, centre => Assert.NotNull(server.Game.Atlas.RegionFile(centre)));
        var added = server.Game.World.Cities.Values.Where(city => !known.Contains(city.Id)).ToList();
        // Each of the twelve new regions has cities, not just some of them.
        Assert.Equal(12, added.Select(city => city.Region).Distinct().Count());
        Assert.All(known, id => Assert.True(server.Game.World.Cities.ContainsKey(id)));
    }

    [Fact]
    public async Task Many_players_live_apart_and_the_next_season_gives_them_a_larger_land()
    {
        await using var server = await TestServer.Start();
        // Names made of letters only: 23 gives "Lordcd", from 23 / 10 = 2 and 23 % 10 = 3.
        var players = Enumerable.Range(0, 40).Select(i => server.Join($"Lord{(char)('a' + i / 10)}{(char)('a' + i % 10)}").Player.Id).ToList();
        Assert.All(players, id => Assert.InRange(Loneliness(server.Game, id), 16, 100));

        // The season ends one minute from now, so the two minutes that pass after the restart go
        // beyond its end.
        server.Game.World.Season = new() { Start = server.Game.Now.Date.AddDays(-27), End = server.Game.Now.AddMinutes(1) };
        await server.Restart();
        server.Pass(TimeSpan.FromMinutes(2));
        Assert.Equal(19, server.Game.World.Regions.Count);
        // The nearest foreign city was at least 16 steps away before; with more land it has to be
        // 24.
        Assert.All(players, id => Assert.InRange(Loneliness(server.Game, id), 24, 100));
    }

    /// <summary>Steps from the player's home to the nearest city of somebody else.</summary>
    static int Loneliness(Game game, string player) =>
        game
            .World.Cities.Values.Where(city => city.Owner != null && city.Owner != player)
            .Min(city => city.Loc.StepsTo(game.World.HomeOf(game.World.Players[player]).Loc));
}
