/*
 * Asks the server for the map as a client would, and checks where players are settled, which
 * cities are kept for them and what the end of the tutorial gives them. The calls get their boxes
 * and ids as raw JSON, so malformed input can be sent too. What comes back is compared with
 * game.World, which the tests read directly, since the server runs in the same process.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

public class MapCallTests
{
    [Fact]
    public async Task A_new_player_finds_a_home_with_three_cities_to_take_and_a_map_around_it()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var (other, _) = server.Join("p2");
        var home = server.Game.World.HomeOf(me);
        // The default region is the one centred on (0, 0), so the first player lives in the middle
        // of the world.
        Assert.Equal(default, home.Region);
        Assert.True(home.Loc.StepsTo(server.Game.World.HomeOf(other).Loc) >= 40);

        // The box is far wider than the world, so it yields the middle region and the six around
        // it.
        var regions = (await server.Ask("POST", "/tile/getByBox/", "[[-15500000,-15500000],[15500000,15500000]]", token)).Body!.AsArray();
        Assert.Equal(7, regions.Count);
        foreach (var centre in regions)
        {
            var region = RegionData.FromFile(await server.Fetch("/tile/getRegion/", centre!.ToJsonString(), token));
            Assert.Equal(new((int)centre[0]!, (int)centre[1]!), region!.Centre);
        }
        // [1,1] lies inside a region but is not the centre of one, and only centres name a region.
        Assert.Equal(404, (await server.Ask("POST", "/tile/getRegion/", "[1,1]", token)).Code);

        // The corners of a box may come in any order.
        var box = $"[[{home.Loc.X + 25},{home.Loc.Y - 25}],[{home.Loc.X - 25},{home.Loc.Y + 25}]]";
        var cities = (await server.Ask("POST", "/tile/city/by-box/", box, token, Service.Tile)).Body!.AsArray();
        var mine = Assert.Single(cities, c => (string?)c!["c"]!["p"] == me.Id)!;
        // The army comes as a fraction, so it is rounded down before it is compared.
        Assert.Equal((7, 150), ((int)mine["t"]!, Math.Floor((double)mine["c"]!["a"]!)));
        // The size of an army is shown for the player's own city only; for the others the field is
        // missing.
        Assert.All(cities.Where(c => c != mine), c => Assert.Null(c!["c"]!["a"]));
        var reserved = cities.Where(c => c!["m"] != null).ToList();
        Assert.Equal(3, reserved.Count);
        // In a reserved city, m holds the place of the home it is kept for, which is the same
        // value as l of that home.
        Assert.All(reserved, c => Assert.Equal((4, 1, mine["l"]!.ToJsonString()), ((int)c!["t"]!, (int)c["c"]!["l"]!, c["m"]!.ToJsonString())));

        // An id that nobody knows is left out of the answer and does not make the whole call fail:
        // two ids go in, one city comes out.
        var ids = new JsonObject { ["c"] = new JsonArray((string?)mine["c"]!["_id"], "unknown") };
        Assert.Single((await server.Ask("POST", "/tile/city/multi/", ids.ToJsonString(), token, Service.Tile)).Body!.AsArray());
        // A box needs two corners; one is a bad request.
        Assert.Equal(400, (await server.Ask("POST", "/tile/city/by-box/", "[[1,2]]", token, Service.Tile)).Code);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    public async Task The_first_cities_to_take_are_a_short_march_away(int seed)
    {
        await using var server = await TestServer.StartNew(seed);
        // The players join the same world one after another, so the later ones must still find
        // three free cities within reach.
        foreach (var name in new[] { "Aelis", "Borin", "Cedra" })
        {
            var home = server.Game.World.HomeOf(server.Join(name).Player);
            var reserved = server.Game.World.Cities.Values.Where(c => c.ReservedFor == home.Loc).ToList();
            Assert.Equal(3, reserved.Count);
            // The length counts the tiles of the way an army can really take, not the straight
            // distance. Without such a way FindPath gives null and the test fails here.
            Assert.All(reserved, c => Assert.InRange(server.Game.Atlas.FindPath(home.Loc, c.Loc)!.Length, 10, 30));
        }
    }

    [Fact]
    public async Task The_end_of_the_onboarding_hands_over_two_reserved_cities_once()
    {
        await using var server = await TestServer.Start();
        var game = server.Game;
        var (me, _) = server.Join("Aelis");
        var reserved = game.World.Cities.Values.Where(c => c.ReservedFor == game.World.HomeOf(me).Loc).ToList();
        game.Run(() =>
        {
            // The same city twice and the main city are both refused, and a refusal must leave the
            // reserved cities untouched, or the valid call below would fail.
            Assert.False(game.Settlement.ApplyTutorial(me, reserved[0].Id, reserved[0].Id));
            Assert.False(game.Settlement.ApplyTutorial(me, reserved[0].Id, me.MainCity));
            Assert.True(game.Settlement.ApplyTutorial(me, reserved[0].Id, reserved[1].Id));
            // The very same call fails the second time, so the gift cannot be repeated.
            Assert.False(game.Settlement.ApplyTutorial(me, reserved[0].Id, reserved[1].Id));
            // The home and the two cities handed over.
            Assert.Equal(3, game.World.CitiesOf(me.Id).Count());
            Assert.Equal(game.Settings.TutorialEndValorPoint, game.Realm.Power(me));

            game.Settlement.Abandon(me);
            Assert.Empty(game.World.CitiesOf(me.Id));
            // Found must work for a player who is known but has no city left, and gives back one
            // home, not the former three.
            game.Settlement.Found(me);
            return Assert.Single(game.World.CitiesOf(me.Id));
        });
    }
}
