/*
 * Fills the store with 10,000 cities and 2,000 players from generated JSON, then checks how long
 * filling takes and that lookups allocate nothing on the thread. World and People build the bytes
 * once, Load sets the store up anew and times Fill, and LookUp runs twice: once to warm up, once
 * under measurement.
 */
using System.Text;

namespace Vardholm.Client.Tests;

public sealed class StoreSpeedTests : IDisposable
{
    const int Cities = 10_000,
        Players = 2_000;
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    /// <summary>A quiet machine needs a tenth of the limit; a busy one gets several tries.</summary>
    [Fact]
    public void A_large_world_loads_at_once_and_looking_up_allocates_nothing()
    {
        var (cities, players) = (World(), People());
        // The range is lazy, so loading stops at the first try below the limit and the store keeps
        // what that try filled in.
        Assert.Contains(Enumerable.Range(0, 20), _ => Load(cities, players) < 150);
        // The one player above 2,000 is "me", whom SetUp brings in.
        Assert.Equal((Cities, Players + 1), (test.store.citiesData.Count, test.store.players.Count));

        // This round takes the costs of a first run, such as compiling, out of the measured one.
        LookUp();
        long before = GC.GetAllocatedBytesForCurrentThread();
        LookUp();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    double Load(byte[] cities, byte[] players)
    {
        test.SetUp();
        return Work.Time(() => Fill(cities, players));
    }

    void Fill(byte[] cities, byte[] players)
    {
        foreach (var record in Json.Read<Player[]>(players))
            test.store.UpdatePlayer(record);
        foreach (var tile in Json.Read<Tile[]>(cities))
            test.store.UpdateCity(tile.ToCityData(), false);
    }

    void LookUp()
    {
        for (int i = 0; i < Cities; i++)
        {
            var city = test.store.GetCity(Place(i))!;
            // A lookup that finds nothing throws, so the round cannot look cheap by failing.
            if (city.GetPlayer == null || city.IsHidden || !test.store.IsCity(city.cubePosition))
                throw new InvalidOperationException();
        }
        test.store.GetCityFromID("c9999");
    }

    /// <summary>
    /// Rows of 100: city 2345 lies at (45, 23), and the numbers 0 to 9999 give 10,000 different
    /// places.
    /// </summary>
    static Loc Place(int i) => new(i % 100, i / 100);

    /// <summary>
    /// The remainder deals the cities out evenly, five to a player: p1 owns c1, c2001, c4001, c6001
    /// and c8001.
    /// </summary>
    static byte[] World() =>
        Lines(
            Cities,
            i =>
                $$$"""{"p":5012,"l":[{{{Place(i).X}}},{{{Place(i).Y}}}],"r":[0,0],"t":8,"c":{"_id":"c{{{i}}}","p":"p{{{i % Players}}}","n":"City {{{i}}}","l":12,"a":1234.5,"xpD":"2024-03-01T10:00:00.000Z"}}"""
        );

    static byte[] People() =>
        Lines(
            Players,
            i =>
                $$$"""{"_id":"p{{{i}}}","a":["a1","a2","a3","a4","b1","b2"],"u":"Player {{{i}}}","pD":"2024-03-01T10:00:00.000Z","l":30,"cL":"clan","cLn":"Clan","lB":5000.5,"tP":{"2":3},"iv":{"pr":12},"skin":{"c":3},"adv":{"waD":"2024-03-01T10:00:00.000Z"},"wA":{"hour":3,"cooldown":""},"loc":[1,2]}"""
        );

    static byte[] Lines(int count, Func<int, string> line) =>
        Encoding.UTF8.GetBytes($"[{string.Join(',', Enumerable.Range(0, count).Select(line))}]");
}
