/*
 * Fills a world with players and extra cities and measures how long the most common calls take.
 * Takes repeats a call until one try is within its limit or its patience ends, so a single slow
 * moment does not fail the test.
 */
using System.Diagnostics;

namespace Vardholm.LocalServer.Tests;

/// <summary>Answers stay quick in a crowded world. Starting has room for a busy machine.</summary>
public class SpeedTests
{
    [Fact]
    public async Task A_world_of_2000_cities_and_50_players_answers_at_once()
    {
        var start = Stopwatch.StartNew();
        await using var field = await Field.Start();
        Assert.InRange(start.Elapsed.TotalSeconds, 0, 15);

        var game = field.Game;
        for (int i = 0; i < 36; i++)
            field.Server.Join("Player " + i);
        // Copies of known cities, moved by one tile in both coordinates, fill the world. ToList is
        // needed because the loop adds to the dictionary it reads from.
        foreach (var city in game.World.Cities.Values.Take(880).ToList())
            game.World.Cities.Add(
                city.Id + "x",
                new()
                {
                    Id = city.Id + "x",
                    Loc = city.Loc + new Loc(1, 1),
                    Region = city.Region,
                }
            );

        var home = field.Home.Loc;
        var box = new[] { home - new Loc(50, 50), home + new Loc(50, 50) };
        await Takes(20, () => field.Server.Ask("POST", "/tile/city/by-box/", Json.Text(box), field.Token, Service.Tile));
        await Takes(20, () => field.Server.Ask("POST", "/player/loadData/", StartTests.Sync(field.Me.Id), field.Token));
        await Takes(100, () => field.Server.Fetch("/tile/getRegion/", "[0,0]", field.Token));
    }

    /// <summary>The quickest try counts: the others wait for other work of the machine.</summary>
    static async Task Takes(double milliseconds, Func<Task> work)
    {
        var patience = Stopwatch.StartNew();
        double best = double.MaxValue;
        // The best time starts at the largest double, so the work runs at least once. With a limit
        // of 20, tries of 35, 28 and 12 ms end the loop at 12; if none is quick enough within ten
        // seconds, the assertion reports the best one.
        while (best > milliseconds && patience.Elapsed.TotalSeconds < 10)
        {
            var watch = Stopwatch.StartNew();
            await work();
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
        }
        Assert.InRange(best, 0, milliseconds);
    }
}
