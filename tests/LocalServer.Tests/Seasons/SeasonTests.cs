/*
 * Follows a world over the end of a season: the old one is counted, a new land is made and the
 * players begin again. Most tests take from LastMinute a world one minute before the end and then
 * let that minute and the Curtain pass. ExpectNewSeason holds what must be true afterwards,
 * whether the change ran through, was interrupted or was made after a long sleep. It looks the
 * players up again by id, so it also serves after a restart.
 */
namespace Vardholm.LocalServer.Tests;

public class SeasonTests
{
    const string Chest = """{"p":"s"}""";
    /// <summary>
    /// Passing this much time after the end is enough to open the next season, and after a failed
    /// change to have it tried again.
    /// </summary>
    static readonly TimeSpan Curtain = TimeSpan.FromSeconds(3);

    /// <summary>Who played and who did not, a minute before the season ends, with one army on its way that will arrive and one that will not.</summary>
    static async Task<(Field Field, Player Absent)> LastMinute()
    {
        var field = await Field.Start();
        var (absent, _) = field.Server.Join("Berin");
        var (game, me) = (field.Game, field.Me);
        game.World.Season = new() { Start = game.Now.Date.AddDays(-27), End = game.Now.AddMinutes(1) };
        // These minutes mark the player as one who took part; Berin has none and gets no record,
        // chest or prestige.
        me.Attention.Minutes = 5;
        me.Level = 30;
        me.Stock.Sapphires = 1234;
        me.Stock.Gems.Add(new(1, 1, 1));
        me.Items.Add(new() { Id = 12, Level = 7 });
        me.Templars[Skills.Striker] = 2;
        game.World.Accounts[me.AccountId!].Data["bookmark"] = game.World.Accounts[absent.AccountId!].Data["bookmark"] = "[]";
        game.Run(() => game.Garrisons.Set(field.Home, 5000));
        Assert.Equal(200, (await field.March(field.Home, field.Neutrals[0], 2000)).Code);
        Assert.Equal(200, (await field.March(field.Home, field.Neutrals[^1], 2000)).Code);
        // The season ends in 60 seconds: the first army arrives 30 seconds before that, the second
        // would need five more.
        foreach (var (march, seconds) in game.World.Movements.Values.Where(march => march.Player == me.Id).Zip([30, 65]))
            march.Arrival = game.Now.AddSeconds(seconds);
        absent.League = 2;
        game.Run(() => game.Clans.Enter(absent, game.Clans.Found(me, "Wayfarers")));
        await field.Server.Restart(); // the end is planned at the start
        return (field, absent);
    }

    static void ExpectNewSeason(Field field, Player absent)
    {
        var game = field.Game;
        var (me, other) = (game.World.Players[field.Me.Id], game.World.Players[absent.Id]);
        Assert.Equal((24, 23), (game.World.Season.Number, Assert.Single(game.World.PastSeasons).Number));
        Assert.False(game.Seasons.IsOver);
        Assert.Empty(game.World.Movements);
        Assert.All(game.World.Accounts.Values, account => Assert.DoesNotContain("bookmark", account.Data));

        var past = Assert.Single(me.Seasons);
        // Points for two cities, the home and the one taken by the army that arrived; the late
        // army earned nothing.
        Assert.Equal(2 * game.Settings.PointBase, past.Power);
        Assert.Equal((23, 30, 1, past.Prestige), (past.Number, past.Level, me.Stock.Boxes.SeasonChests, me.Stock.Prestige));
        // The level starts again and the templars go; sapphires, items and gems are kept.
        Assert.Equal((1, 1, 1234, 7), (me.League, me.Level, me.Stock.Sapphires, Assert.Single(me.Items).Level));
        Assert.Single(me.Stock.Gems);
        Assert.Empty(me.Templars);
        Assert.Empty(other.Seasons);
        Assert.Equal((2, 0, 0), (other.League, other.Stock.Prestige, other.Stock.Boxes.SeasonChests));
        Assert.All([me, other], player => Assert.Equal(player.MainCity, Assert.Single(game.World.CitiesOf(player.Id)).Id));
        Assert.Equal([me.Id, other.Id], game.World.ClanOf(me)!.Members);
        Assert.All([me, other], player => Assert.Single(player.Mail, letter => letter.Text == "VH_MAIL_SEASONSTART"));
        Assert.All(game.World.Players.Values, player => Assert.Equal(player.Id, game.World.HomeOf(player).Owner));
        Assert.InRange(game.World.HomeOf(me).Loc.StepsTo(game.World.HomeOf(other).Loc), 24, 60);
        Assert.Contains(game.World.Cities.Values, city => TileTypes.IsTemple(city.Type) && city.Owner != null);
    }

    [Fact]
    public void A_past_season_tells_its_league_also_from_a_save_that_left_the_id_empty()
    {
        // li holds the league and sId is 0; after reading, sId must be taken from li.
        var saved =
            """{"id":23,"start":"2027-01-01T00:00:00.000Z","end":"2027-01-29T00:00:00.000Z","li":3,"r":31,"p":100,"b":0,"l":9,"lB":2,"pr":1,"sId":0}"""u8;
        Assert.Contains("\"sId\":3", Json.Text(Json.Read<PlayerSeason>(saved)!));
    }

    [Fact]
    public async Task A_new_season_is_a_new_race_on_a_new_land()
    {
        var (field, absent) = await LastMinute();
        await using var _ = field;
        var (land, cities) = (field.Game.World.Id, field.Game.World.Cities.Keys.ToList());
        field.Server.Pass(TimeSpan.FromMinutes(1));
        // Between the end and the curtain a call is answered with 777.
        Assert.Equal(777, (await field.Ask("/player/")).Code);
        field.Server.Pass(Curtain);
        ExpectNewSeason(field, absent);
        Assert.NotEqual(land, field.Game.World.Id);
        Assert.DoesNotContain(field.Game.World.Cities.Keys, cities.Contains);

        var (code, reward) = await field.Server.Ask("POST", "/player/inventory/openLoot/", Chest, field.Token);
        Assert.StartsWith("bronzeReward", (string?)reward!["type"]);
        Assert.Equal((200, 409), (code, (await field.Server.Ask("POST", "/player/inventory/openLoot/", Chest, field.Token)).Code));

        // By the end of these hours the old land's folder must be gone without a restart.
        field.Server.Pass(TimeSpan.FromHours(2));
        Assert.Equal([field.Game.World.Id], Lands(field));
    }

    [Fact]
    public async Task Who_never_stays_long_keeps_only_the_land_in_use_on_the_disk()
    {
        var (field, _) = await LastMinute();
        await using var _ = field;
        var old = field.Game.World.Id;
        // The end falls into the two minutes in which the server is off.
        await field.Server.Restart(TimeSpan.FromMinutes(2));
        field.Server.Pass(Curtain);
        Assert.Equal(new[] { old, field.Game.World.Id }.Order(), Lands(field));
        // The old land is still on the disk here; the next start has to remove it.
        await field.Server.Restart();
        Assert.Equal([field.Game.World.Id], Lands(field));
    }

    static IEnumerable<string?> Lands(Field field) =>
        Directory.GetDirectories(Path.Combine(field.Server.Folder, "regions")).Select(Path.GetFileName).Order();

    /// <summary>
    /// The texts are the ends of log lines, one for each stage of the change that is disturbed.
    /// </summary>
    [Theory]
    [InlineData("the land is made.")]
    [InlineData("the one before is counted.")]
    [InlineData("everybody has a home.")]
    public async Task A_crash_or_a_fault_at_any_step_leaves_the_old_season_and_the_change_is_made_once(string step)
    {
        var (field, absent) = await LastMinute();
        await using var _ = field;
        var crashed = Path.Combine(field.Server.Folder, "crashed");
        bool disturbed = false;
        // Stands for both mishaps at once: the copy is the disk as a crash would leave it, and the
        // exception is the fault in the running server. The flag is set before the throw, so the
        // second attempt goes through.
        field.Server.Logged = line =>
        {
            if (disturbed || !line.EndsWith(step))
                return;
            disturbed = true;
            TestServer.Copy(field.Server.Folder, crashed);
            throw new InvalidOperationException(step);
        };
        field.Server.Pass(TimeSpan.FromMinutes(1) + Curtain);
        Assert.True(disturbed);
        // The failed change must leave no trace: season 23 is still the current one, and over.
        Assert.Equal((23, true), (field.Game.World.Season.Number, field.Game.Seasons.IsOver));
        field.Server.Pass(Curtain);
        ExpectNewSeason(field, absent);

        // The folder is made to get a free name and deleted because Directory.Move wants a target
        // that does not exist.
        var elsewhere = Directory.CreateTempSubdirectory("vardholm-crashed").FullName;
        Directory.Delete(elsewhere);
        Directory.Move(crashed, elsewhere);
        await field.Server.RestartFrom(elsewhere);
        Directory.Delete(elsewhere, true);
        ExpectNewSeason(field, absent);
    }

    /// <summary>Otherwise one fault would keep everybody before the curtain.</summary>
    [Fact]
    public async Task A_season_that_cannot_be_saved_opens_all_the_same()
    {
        var (field, _) = await LastMinute();
        await using var _ = field;
        var game = field.Game;
        field.Server.Logged = line =>
        {
            // The JSON writer refuses NaN, so the world cannot be saved once the homes are given
            // out.
            if (line.EndsWith("everybody has a home."))
                game.World.Players[field.Me.Id].Stock.Gold = double.NaN; // cannot be written
        };
        field.Server.Pass(TimeSpan.FromMinutes(1) + Curtain);
        Assert.Equal((24, false), game.Run(() => (game.World.Season.Number, game.Seasons.IsOver)));
        // A finite number lets the world be written again before the field is disposed.
        game.Run(() => game.World.Players[field.Me.Id].Stock.Gold = 7);
    }

    [Fact]
    public async Task After_a_long_sleep_one_season_is_settled_and_one_begins_now()
    {
        var (field, absent) = await LastMinute();
        await using var _ = field;
        var purchases = field.Game.World.Players[field.Me.Id].Purchases;
        purchases.MonthlyPass = field.Game.Now.AddDays(10);
        purchases.Renewing.Add("monthlybundle");
        await field.Server.Restart(TimeSpan.FromDays(100));
        ExpectNewSeason(field, absent);
        var (game, season) = (field.Game, field.Game.World.Season);
        Assert.Equal((game.Now, game.Now.Date.AddDays(Season.Days)), (game.World.Began, season.End));
        var me = game.World.Players[field.Me.Id];
        // About 100 gold: the time away brought no income to the new season.
        Assert.InRange(game.Run(() => game.Purse.Gold(me)), 100, 101);
        // One letter a day, although the pass had ten days left: it was renewed while the server
        // was off.
        Assert.InRange(me.Mail.Count(letter => letter.Type == Letter.MonthlyPass), 99, 101);

        // Nobody came: the number goes on, and nothing else is noted.
        await field.Server.Restart(TimeSpan.FromDays(40));
        Assert.Equal((25, 1), (field.Game.World.Season.Number, field.Game.World.PastSeasons.Count));
    }

    /// <summary>The client has announced it, and asks for its reward in the next season.</summary>
    [Fact]
    public async Task A_feat_of_the_last_seconds_is_paid()
    {
        var (field, _) = await LastMinute();
        await using var __ = field;
        await field.Ask("/player/");
        // The city itself goes with the old land, so the feat has to be counted during the change.
        field.Game.Run(() => field.Game.World.HomeOf(field.Game.World.Players[field.Me.Id]).Level = 50);
        field.Server.Pass(TimeSpan.FromMinutes(1) + Curtain);
        Assert.Equal(50, field.Game.World.Players[field.Me.Id].Deeds.Feats!["CIT"]);
    }

    /// <summary>The settings have lost his league.</summary>
    [Fact]
    public async Task Who_was_saved_in_a_league_that_is_gone_plays_on_in_the_last_one()
    {
        await using var field = await Field.Start();
        int last = field.Game.Settings.LastLeague;
        field.Me.League = last + 1;
        await field.Server.Restart();
        var me = field.Game.World.Players[field.Me.Id];
        Assert.Equal(last, me.League);
        (me.Attention.Minutes, me.Stock.Boxes.SeasonChests) = (5, 1);
        // A past season in the lost league with an unopened chest must not stop the change either.
        me.Seasons.Add(new(22, default, default, last + 1, 1, 1, 5, 1, 1, 1));
        field.Server.Pass(TimeSpan.FromDays(Season.Days + 1));
        field.Server.Pass(Curtain);
        Assert.Equal(24, field.Game.World.Season.Number);
    }

    /// <summary>In older worlds chests have piled up.</summary>
    [Fact]
    public async Task Each_season_chest_pays_for_its_own_season()
    {
        var (field, _) = await LastMinute();
        await using var __ = field;
        var me = field.Game.World.Players[field.Me.Id];
        // Leagues 0, 1 and 2 pay bronze, silver and gold, so the reward shows which season a chest
        // was opened for.
        foreach (int league in new[] { 0, 1, 2 })
            me.Seasons.Add(new(20 + league, default, default, league, 1, 1, 5, 1, 1, 1));
        me.Stock.Boxes.SeasonChests = 3;
        var (_, reward) = await field.Server.Ask("POST", "/player/inventory/openLoot/", Chest, field.Token);
        Assert.Equal("bronzeReward5", (string?)reward!["type"]);

        field.Server.Pass(TimeSpan.FromMinutes(1) + Curtain);
        me = field.Game.World.Players[me.Id];
        // The two chests left over arrive as gifts by mail, and the one in stock is that of the
        // season just ended.
        Assert.Equal(1, me.Stock.Boxes.SeasonChests);
        Assert.Equal(["silverReward5", "goldReward5"], me.Mail.Where(l => l.Text == "VH_MAIL_SEASONCHEST").Select(l => l.Gift!.Type));
    }

    [Fact]
    public async Task Rivals_are_ranked_as_they_are_at_the_end_also_when_the_machine_slept_over_it()
    {
        await using var field = await Field.Start();
        field.Me.Attention.Minutes = 5;
        // The upper limit is the power of the most ambitious rival half a day before the end;
        // players without a Rival count as 0.
        double best =
            CommonPower.After(TimeSpan.FromDays(Season.Days - 0.5)) * field.Game.World.Players.Values.Max(player => player.Rival?.Ambition ?? 0);
        // Goes past the end by a day in one step, so the ranking is made late but must still
        // describe the end.
        field.Server.Pass(TimeSpan.FromDays(Season.Days + 1));
        Assert.InRange(field.Game.World.PastSeasons[^1].Board!.Entries[0].Score, best / 2, best);
    }
}
