/*
 * Checks how taps on a city's level are gathered into one order, and what becomes of levels and
 * gold once the server has answered. The constructor starts from level 5 and 1000 gold, and the
 * expected figures count from there. Tap raises the level locally, Finish waits until the order
 * has been sent and answered, and Asked reads back which levels were requested. The server's
 * answer must be set before the order goes out.
 */
namespace Vardholm.Client.Tests;

public sealed class CityGrowthTests : IDisposable
{
    const string Call = "/city/levelUp/";
    readonly TestStore store = new();
    readonly CityGrowth growth;
    readonly CityData city;

    public CityGrowthTests()
    {
        growth = store.hub.cityGrowth;
        city = store.store.GetCity(TestStore.Home)!;
        city.level = 5;
        store.me.gold = 1000;
    }

    public void Dispose() => store.Dispose();

    void Tap(int times)
    {
        for (int i = 0; i < times; i++)
            growth.Raise(city);
    }

    /// <summary>
    /// Waits past the combo so that the order leaves, then alternates between settling and short
    /// waits, at most 50 times. The last assertion turns an order that stays open into a failure
    /// instead of an endless loop.
    /// </summary>
    void Finish()
    {
        store.test.Wait(CityGrowth.ComboDuration + .1);
        for (int i = 0; i < 50 && growth.IsGrowing(city); i++)
        {
            store.Settle();
            store.test.Wait(.1);
        }
        Assert.False(growth.IsGrowing(city));
    }

    /// <summary>
    /// Counts from a new city at level 5, not from the tested one, whose level has already risen by
    /// the time this is called.
    /// </summary>
    static double Price(int levels) => ActionController.GetPrice(new() { level = 5 }, levels);

    /// <summary>
    /// Cuts out what stands between "l": and the closing brace, quotes included, so a request for
    /// level 8 gives "8" in quotes. This holds as long as l is the last field of the call.
    /// </summary>
    string[] Asked => [.. store.server.Asked.Where(call => call.Contains(Call)).Select(call => call[(call.IndexOf("\"l\":") + 4)..^1])];

    [Fact]
    public void Quick_taps_travel_as_one_order()
    {
        var blocks = store.test.Hear(Events.BLOCK_SCREEN);
        store.server.Answer(Call, "700.9", 201);
        Tap(3);
        Assert.Equal(8, city.level);
        Assert.Equal(1000 - Price(3), store.me.gold, 6);
        // An update that still says level 5 arrives while the order is pending; it must not undo
        // the three levels already shown.
        store.store.UpdateCity(TestStore.City(TestStore.Home, "me", TileTypes.MainCity, "home", level: 5), true);
        Assert.Equal(8, city.level);
        Finish();
        // The order names the level to reach, not the number of taps. The gold of the answer
        // replaces the local sum without its fraction: 700.9 becomes 700.
        Assert.Equal(["\"8\""], Asked);
        Assert.Equal((8, 700), (city.level, store.me.gold));
        Tap(1);
        Finish();
        Assert.Equal(["\"8\"", "\"9\""], Asked);
        Assert.Empty(blocks); // the next city can grow meanwhile
    }

    /// <summary>Whoever held the button until the curtain fell was placed without the levels of that second.</summary>
    [Fact]
    public void In_the_last_moments_of_a_season_each_level_travels_at_once()
    {
        store.server.Answer(Call, "700", 201);
        GameSettings.dateFinSaison = Utils.dateNow.AddSeconds(1);
        // There is no wait for the combo between the two rounds, so both requests must have left
        // without it.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(growth.GoOn(city));
            store.Settle();
        }
        Assert.Equal(["\"6\"", "\"7\""], Asked);
    }

    [Theory]
    [InlineData(687, "")]
    [InlineData(646, "")]
    [InlineData(404, "")]
    public void What_is_refused_is_given_back(int code, string body)
    {
        store.server.Answer(Call, body, code);
        Tap(2);
        Finish();
        // Gold is rounded because taking a price off and adding it again can leave a tiny
        // remainder in a double.
        Assert.Equal((5, 1000), (city.level, Math.Round(store.me.gold, 6)));
    }

    /// <summary>
    /// The server refuses just the first level asked for and tells the true gold. From 3 taps,
    /// level 8 is refused and 7 accepted, leaving 500 less the price of two levels; with 30 gold
    /// the city falls back to 5. After a single tap, one level less is none at all.
    /// </summary>
    [Theory]
    [InlineData(3, 500, 7)]
    [InlineData(3, 30, 5)]
    [InlineData(1, 500, 5)]
    public void Lacking_gold_one_level_less_is_tried(int levels, double gold, int reached)
    {
        store.server.Answer(Call, body => body.Contains($"\"{5 + levels}\"") ? (650, $$"""{"error":"","obj":{{gold}}}""") : (202, ""));
        Tap(levels);
        Finish();
        Assert.Equal(reached, city.level);
        Assert.Equal(gold - Price(reached - 5), store.me.gold, 6);
    }

    [Fact]
    public void Leaving_the_city_sends_the_order_at_once()
    {
        store.server.Answer(Call, "0", 201);
        Tap(1);
        // Nothing waits for the combo here: the event alone must send the order.
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.ReleaseActiveAndTargetCity));
        store.Settle();
        Assert.Single(Asked);
        Assert.Equal(6, city.level);
    }
}
