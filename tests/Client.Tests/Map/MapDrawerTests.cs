/*
 * Checks the map drawer on a small map: which city a touch finds, which labels stand in the
 * picture, and when news of cities and their owners is asked of the server. The constructor builds
 * one region with two neutral cities, eight tiles apart. Tests about news prepare the server's
 * answers or mark cities as old through lastRefresh, then move the camera with Look, which also
 * lets pending work settle. Answers must be set before Look, since it may already send the
 * request. Results are read from the store, from the events heard or from the calls that the fake
 * server has noted.
 */
namespace Vardholm.Client.Tests;

public sealed class MapDrawerTests : IDisposable
{
    const string Cities = "/tile/city/by-box/";
    static readonly Loc town = new(20, 20),
        village = new(28, 20);
    readonly TestMap map = new();

    public MapDrawerTests() => map.Build(new TestRegion().Put(TileTypes.NeutralCity, town, village));

    public void Dispose() => map.Dispose();

    MapDrawer Drawer => map.hub.mapDrawer;
    /// <summary>
    /// Counts the calls since the map was made, so tests compare it with an earlier reading and not
    /// with zero.
    /// </summary>
    int Asked => map.server.Asked.Count(call => call.Contains(Cities));

    /// <summary>
    /// Three dollar signs make triple braces the holes and leave single and double ones as JSON.
    /// The id is just X, and level 30 is the mark by which a test knows that the news has arrived.
    /// </summary>
    static string City(Loc at, string owner = "other") =>
        $$$"""{"l":[{{{at.X}}},{{{at.Y}}}],"r":[0,0],"t":8,"c":{"_id":"{{{at.X}}}","p":"{{{owner}}}","n":"Ashford","l":30}}""";

    bool Touch(Loc at, out Loc found) => Drawer.CheckClick(Hex.World(at), out found);

    [Fact]
    public void A_touch_finds_the_city_that_may_be_touched()
    {
        map.Look(town, 0);
        Assert.True(Touch(town + new Loc(1, 0), out var found));
        Assert.Equal(town, found);
        Assert.False(Touch(new(50, 0), out _));

        map.store.player.conquestCounter = int.MaxValue; // no more villages for this player
        Assert.False(Touch(village, out _));
        // The full conquest counter bars this village until its level is 5, so the answer hangs on
        // the city as well as on the player.
        map.store.GetCity(village)!.level = 5;
        Assert.True(Touch(village, out _));

        map.Look(town, 4);
        Assert.True(Drawer.IsInKingdomOverview());
        Assert.False(Touch(town, out _));
    }

    [Theory]
    [InlineData(100)]
    [InlineData(120)]
    public void Cities_stand_up_to_the_corners_of_the_picture(float zoom)
    {
        var (camera, renderer) = (map.hub.camController, map.test.scene.Renderer);
        var centre = RegionGrid.CentreOf(new(200, 0));
        map.Build(new TestRegion(centre).Put(TileTypes.NeutralCity, [.. Hex.Area(centre, 40).Where(at => at.X % 4 == 0 && at.Y % 4 == 0)]));
        camera.ZoomCam(zoom - camera.dist);
        for (int x = -30; x < 30; x++)
        {
            camera.GoToPosition(centre + new Loc(x, 0));
            var drawn = Drawer.Node.All<CityUI>().Select(label => label.GetCityData()).ToHashSet();
            var seen = map.store.citiesData.Values.Where(city => renderer.Camera.Sees(city.worldPosition, 0, renderer.Size));
            // Labels drawn beyond the picture are allowed; a city in sight without a label is not.
            Assert.Empty(seen.Except(drawn));
        }
    }

    [Fact]
    public void News_of_cities_wait_for_their_owners()
    {
        map.server.Answer(Cities, $"[{City(town)},{City(village)}]");
        map.server.Answer("/player/multi/", """[{"_id":"other","u":"Toren"}]""");
        // One old city is enough for a request, and the answer then brings the village up to date
        // too.
        map.store.GetCity(town)!.lastRefresh = default;
        map.Look(town, 0);
        map.Settle();
        Assert.Equal("Toren", map.store.GetCity(town)?.GetPlayer?.username);
        Assert.Equal(30, map.store.GetCity(village)?.level);
        // Both cities belong to the same player, who is asked for once.
        Assert.Single(map.server.Asked, call => call.Contains("/player/multi/"));
    }

    /// <summary>On a slow line they would take back what the player has done since.</summary>
    [Fact]
    public void News_of_the_players_own_cities_wait_for_nobody()
    {
        map.server.Answer(Cities, $"[{City(town, "me")},{City(village)}]");
        map.server.Silent.Add("/player/multi/");
        map.store.GetCity(town)!.lastRefresh = default;
        map.Look(town, 0);
        map.test.Wait(1);
        // The village's owner gives no answer, so its level is held back, while the player's own
        // town from the same news already has 30.
        Assert.Equal((30, false), (map.store.GetCity(town)?.level, map.store.GetCity(village)?.level == 30));
    }

    [Fact]
    public void Old_news_are_renewed_only_while_the_map_is_seen_from_near()
    {
        foreach (var city in map.store.citiesData.Values)
            city.lastRefresh = default;
        int before = Asked;
        map.Look(town, 3);
        map.test.Wait(6);
        Assert.Equal(before, Asked);

        UIEventManager.TriggerEvent("HideMap");
        map.Look(town, 1);
        map.test.Wait(6);
        Assert.Equal(before, Asked);

        UIEventManager.TriggerEvent("ShowMap");
        map.test.Step(2);
        map.Settle();
        Assert.Equal(before + 1, Asked);
        // One request covers both old cities: its box runs from the town to the village.
        Assert.EndsWith("[[20,20],[28,20]]", map.server.Asked.Last(call => call.Contains(Cities)));
    }

    /// <summary>Somebody may watch one place for long: what others do there shows, without a request in every frame.</summary>
    [Fact]
    public void A_map_that_nobody_moves_is_kept_fresh()
    {
        map.server.Answer(Cities, $"[{City(town)},{City(village)}]");
        map.server.Answer("/player/multi/", "[]");
        map.Look(town, 0);
        map.test.Wait(GameSettings.cityRefreshAverage + 6);
        map.Settle();
        Assert.Equal(30, map.store.GetCity(town)?.level);
        int before = Asked;
        map.test.Wait(3 * GameSettings.cityRefreshAverage + 6);
        // Three refresh times and six seconds give three requests, where one in every frame would
        // give far more.
        Assert.Equal(3, Asked - before);
    }

    [Fact]
    public void Far_away_the_small_map_is_shown()
    {
        var (shown, hidden) = (map.test.Hear(Events.ShowMinimap), map.test.Hear(Events.HideMinimap));
        map.Look(town, 2);
        // Level 2 hides the small map and level 3 shows it, so the switch lies between them. The
        // second move adds nothing to the hidden list.
        Assert.Equal((0, 1), (shown.Count, hidden.Count));
        map.Look(town, 3);
        Assert.Equal((1, 1), (shown.Count, hidden.Count));
    }
}
