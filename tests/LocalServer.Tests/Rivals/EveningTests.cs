/*
 * Plays long stretches of the game on the server's clock and checks what they leave behind. The
 * first test lets a Newcomer make his moves between short steps of time, while the second makes no
 * moves and watches the world run for a day. Both end by requiring an empty server log, which also
 * catches errors that spoil no figure.
 */
using System.Diagnostics;

namespace Vardholm.LocalServer.Tests;

public class EveningTests
{
    static readonly TimeSpan Turn = TimeSpan.FromSeconds(20);

    [Fact]
    public async Task The_first_hour_is_full_and_shows_progress()
    {
        await using var field = await Field.Start();
        var newcomer = new Newcomer(field);
        int idle = 0;
        for (int minute = 1; minute <= 60; minute++)
        {
            int moves = 0;
            for (int turn = 0; turn < 3; turn++)
            {
                moves += await newcomer.Play();
                field.Server.Pass(Turn);
            }
            // A minute is idle if its three turns of 20 seconds brought no move between them.
            idle += moves == 0 ? 1 : 0;
            int cities = field.Game.World.CitiesOf(field.Me.Id).Count();
            if (minute == 10)
                Assert.True(cities >= 10 && field.Me.Level >= 6, $"{cities} cities, level {field.Me.Level}");
        }
        Assert.Equal(0, idle);
        Assert.True(field.Me.Level >= 10);
        // Rivals keep pace, so that there is always somebody worth a battle.
        double power = field.Game.Realm.Power(field.Me);
        Assert.Contains(field.Game.World.Players.Values, p => p.Rival != null && field.Game.Realm.Power(p) > power / 2);
        Assert.Empty(field.Server.Log);
    }

    [Fact]
    public async Task A_day_passes_quickly_and_takes_no_city_of_somebody_away()
    {
        await using var field = await Field.Start();
        foreach (var city in field.Neutrals)
            field.Own(city, 100);
        field.Me.Level = 20;
        var watch = Stopwatch.StartNew();
        // 288 steps of five minutes make 24 hours, which may take up to 20 seconds of real time.
        for (int turn = 0; turn < 288; turn++)
            field.Server.Pass(TimeSpan.FromMinutes(5));
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 20);
        Assert.Equal(4, field.Game.World.CitiesOf(field.Me.Id).Count());
        Assert.All(field.Game.World.Cities.Values, c => Assert.True(c.Army >= 0));
        Assert.Empty(field.Server.Log);
    }
}
