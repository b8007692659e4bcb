/*
 * Daily rewards, quests, events and seasons are tested by setting a player's record just short of
 * a turn, moving the clock and looking at what was paid. Much of the time passes while the server
 * is off, since whatever fell due then has to be made up for. A restart loads the world anew, so
 * each test fetches its player again before it reads on.
 */
namespace Vardholm.LocalServer.Tests;

/// <summary>Days, weeks and seasons.</summary>
public class CalendarTests
{
    [Fact]
    public async Task Daily_rewards_follow_the_calendar_and_quests_begin_anew_each_day()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<int> Claim(string call, string? body = null) => (await server.Ask("POST", call, body, token)).Code;

        me.Deeds.LevelsToday = 5;
        Assert.Equal(200, await Claim("/player/achievement/claimDailyQuest", """{"k":"q1"}"""));
        Assert.Equal(409, await Claim("/player/achievement/claimDailyQuest", """{"k":"q1"}"""));

        server.Pass(TimeSpan.FromSeconds(1));
        // One claim before the end of a calendar: claiming turns to calendar 1 and puts the day
        // back to -1, which stands for nothing claimed yet.
        me.Dailies.CalendarDay = 26;
        Assert.Equal(200, await Claim("/player/claimDailyReward"));
        Assert.Equal((1, -1), (me.Dailies.Calendar, me.Dailies.CalendarDay));
        Assert.Equal(686, await Claim("/player/claimDailyReward"));

        me.Deeds.WinsToday = 2; // nobody comes for these sapphires
        int before = me.Stock.Sapphires;
        await server.Restart(away: TimeSpan.FromHours(12.5));
        server.Pass(TimeSpan.Zero);
        me = server.Game.World.Players[me.Id];
        // The new day clears the counts and pays the 20 sapphires of the quest that was fulfilled
        // but never claimed. The one claimed above is not paid again.
        Assert.Equal((0, before + 20), (me.Deeds.LevelsToday, me.Stock.Sapphires));
        before = me.Stock.Sapphires;
        Assert.Equal(200, await Claim("/player/claimDailyReward"));
        Assert.Equal(before + 50, me.Stock.Sapphires); // the first day of the second calendar
    }

    /// <summary>Its battery is empty.</summary>
    [Fact]
    public async Task A_machine_that_has_forgotten_the_year_opens_a_world()
    {
        // Start would hand over a server that is already open; here the clock must be set back
        // before the world is made.
        await using var server = new TestServer();
        server.Clock.Advance(TimeSpan.FromDays(-3650));
        await server.Open();
        Assert.Equal(200, (await server.Ask("GET", "/setting/", token: server.Join("Aelis").Token)).Code);
    }

    [Fact]
    public async Task Event_steps_are_paid_once_and_the_rest_comes_by_mail()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        // Which event is on depends on the date, so it is looked up, and every count is set high
        // enough to reach all steps of whichever it is.
        var running = server.Game.Settings.GamePlayEvents[Calendar.Turn(server.Game.Now, 4)];
        me.Deeds.Event = new()
        {
            Conquests = 1_000_000,
            Resistance = 1_000_000,
            CityLevels = 1_000_000,
            Recruits = 1_000_000,
        };
        Assert.Equal(200, (await server.Ask("POST", "/player/claimGamePlayEvent", token: token)).Code);
        Assert.Equal(1, me.Dailies.EventStep);
        int letters = me.Mail.Count;
        await server.Restart(away: TimeSpan.FromDays(7));
        server.Pass(TimeSpan.Zero);
        me = server.Game.World.Players[me.Id];
        // One step was claimed by hand, so an event of n steps sends n - 1 letters. Then step and
        // counts stand at their start again.
        Assert.Equal(letters + running.Steps.Length - 1, me.Mail.Count);
        Assert.Equal((-1, 0), (me.Dailies.EventStep, me.Deeds.Event.Conquests));
    }

    [Fact]
    public async Task A_season_ends_behind_a_curtain_and_pays_its_chest()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        server.Game.World.HomeOf(me).Level = 150;
        // The new end has to be in the saved world before the restart, so that the server opens
        // with a season that has one minute left.
        server.Game.World.Season = new() { Start = server.Game.Now.AddDays(-28), End = server.Game.Now.AddMinutes(1) };
        await server.Restart();
        server.Game.World.Players[me.Id].Attention.Minutes = 5;
        Assert.Empty(await Past());
        server.Pass(TimeSpan.FromMinutes(1));

        // While the season changes, calls get 777 instead of their answer; a minute later the new
        // season is open.
        Assert.Equal(777, (await server.Ask("GET", "/player/", token: token)).Code);
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(200, (await server.Ask("GET", "/player/", token: token)).Code);
        Assert.Equal(24, server.Game.World.Season.Number);
        me = server.Game.World.Players[me.Id];
        // The high home level puts the player first, which earns exactly one chest: opening it
        // works once, and the second try gets 409.
        Assert.Equal((1, 1, 1), (me.League, me.Seasons[0].Rank, me.Stock.Boxes.SeasonChests));
        Assert.True(me.Stock.Prestige > 0);
        Assert.Equal(200, (await server.Ask("POST", "/player/inventory/openLoot/", """{"p":"s"}""", token)).Code);
        Assert.Equal(409, (await server.Ask("POST", "/player/inventory/openLoot/", """{"p":"s"}""", token)).Code);

        var podium = (await server.Ask("POST", "/getSeason-dev/", """[{"sl":"EU","n":23,"li":0,"lid":0}]""", service: Service.Global)).Body![0]!;
        Assert.Equal("Aelis", (string?)podium["leaders"]![0]!["name"]);
        Assert.Equal(["EU-0-23"], await Past());

        // A season that ran out while the server was off is settled before it opens.
        await server.Restart(away: TimeSpan.FromDays(40));
        // This time no curtain is met: the first call after opening gets 200, and the season has
        // moved from 24 to 25.
        Assert.Equal(200, (await server.Ask("GET", "/player/", token: token)).Code);
        Assert.Equal(25, server.Game.World.Season.Number);

        // Goes to the global service without a token and keeps only the ids of the boards, which
        // end in the season's number.
        async Task<IEnumerable<string?>> Past() =>
            (await server.Ask("POST", "/getSeason/", """{"lastSeasons": 1}""", service: Service.Global))
                .Body!.AsArray()
                .Select(board => (string?)board!["_id"]);
    }
}
