/*
 * Exercises the season controller of a test hub: bands, leagues, healing of wounded, the end of a
 * season and the clearing of bookmarks. The controller reads its state from elsewhere, so a test
 * first writes the league into InfoServer, the points into the player or the dates into the static
 * GameSettings, and then calls or reads the controller. xUnit makes a new instance for each case,
 * so each case has its own store, which Dispose ends.
 */
namespace Vardholm.Client.Tests;

public sealed class SeasonControllerTests : IDisposable
{
    readonly TestStore test = new();
    SeasonController Seasons => test.hub.seasonController;

    public void Dispose() => test.Dispose();

    /// <summary>
    /// The bounds matter here: only a full 1 reaches band 5, as .96 still gives 4. Negative shares
    /// and NaN, which a float division of zero by zero produces, must end in band 0.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(.96f, 4)]
    [InlineData(.75f, 3)]
    [InlineData(.2f, 1)]
    [InlineData(.01f, 0)]
    [InlineData(-.5f, 0)]
    [InlineData(float.NaN, 0)]
    public void The_band_follows_the_share_of_the_league_that_is_beaten(float ratio, int band) =>
        Assert.Equal(band, Seasons.GetRankFromRation(ratio));

    [Fact]
    public void The_league_of_the_server_decides_what_is_allowed()
    {
        GameSettings.leagueSettings[2].templar = true;
        // With no InfoServer set the controller answers as for bronze, and an index below zero
        // gets the bronze icon instead of failing.
        Assert.Equal((true, false, "league-bronze"), (Seasons.IsBronze, Seasons.templarActive, Seasons.GetLeagueIcon(-3)));
        test.hub.NetworkSettings.InfoServer = new() { league_index = 2 };
        Assert.Equal((false, true, 1), (Seasons.IsBronze, Seasons.templarActive, Seasons.woundedArmyMultiplicator));
        // A band above the range is cut to 5, and an image type outside the enum gives null rather
        // than an exception.
        Assert.Equal(5, Seasons.GetBadge(99).Band);
        Assert.Null(Seasons.GetSpriteFromLeague((SeasonController.ImageType)7));
    }

    [Fact]
    public void The_best_bands_do_without_their_wounded_but_nobody_without_power_is_in_them()
    {
        test.hub.NetworkSettings.InfoServer = new() { league_index = 1 };
        var first = new LeaderBoardData { c = 1000 };
        // The board has rank 0 of 1000, so the ratio is already 1. One point short of the minimum
        // power still means band 0, and a single point more lifts the same board to band 5, where
        // healing ends.
        test.me.valorPoint = GameSettings.leaderboardMinPower - 1;
        Seasons.UpdateRankFromLeaderBoard(first);
        Assert.Equal((0, 1, true), (Seasons.myRank, Seasons.myRatio, Seasons.CanHealWounded));
        test.me.valorPoint++;
        Seasons.UpdateRankFromLeaderBoard(first);
        Assert.Equal((5, false), (Seasons.myRank, Seasons.CanHealWounded));
    }

    [Theory]
    [InlineData(0, "[0,0,6] 100 0 0 0 0 0 True")]
    [InlineData(1, "[0,4,2] 6 100 4 0 3 0 False")]
    [InlineData(2, "[2,4,0] 0 50 0 2 5 1 False")]
    public void The_bands_tell_where_they_lead(int league, string expected)
    {
        // GetRankMove counts the bands that go down, stay and go up, six in all. For league 2 it
        // is [2,4,0]: bands 0 and 1 go down, so the highest to demote is 1, and bands 2 to 5 stay.
        var rules = Seasons.GetLeagueSetting(league)!;
        Assert.Equal(
            expected,
            $"{Json.Write(rules.GetRankMove())} {rules.GetPercentToPromote()} {rules.GetPercentToStay()} {rules.GetRankToPromote()} "
                + $"{rules.GetMinRankToStay()} {rules.GetMaxRankToStay()} {rules.GetMaxRankToDemote()} {rules.WoundedAllAvailability()}"
        );
    }

    [Fact]
    public void The_season_ends_on_time()
    {
        GameSettings.dateDebutSaison = Utils.dateNow.AddDays(-1);
        GameSettings.dateFinSaison = Utils.dateNow.AddSeconds(5);
        test.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        Seasons.Init();
        var ended = test.test.Hear(Triggers.EndSeason);
        // The end lies five seconds ahead: after four nothing may be heard, after six exactly one
        // trigger.
        test.test.Wait(4);
        Assert.Empty(ended);
        test.test.Wait(2);
        Assert.Single(ended);
    }

    [Fact]
    public void A_seasons_end_clears_the_bookmarks_once_however_long_its_chest_stays_closed()
    {
        Seasons.playerLastSeasonsInfo = new([new() { id = 7 }, new() { id = 9, li = 1 }]);
        test.me.newSeason = true;
        var marks = test.store.bookmarks;
        marks.AddBookMark(new() { pos = TestStore.Home, bmName = "home" });
        Seasons.Init();
        Seasons.Welcome();
        Assert.Empty(marks.GetBookmarks());
        test.Settle();
        // Only the last entry, id 9 with li 1, is looked for in the request.
        Assert.Contains(test.server.Asked, call => call.Contains("/getSeason/") && call.Contains("\"n\":9,\"li\":1"));

        // This mark is set after the clearing, so it must outlive StartNewSeason although the
        // chest has not been claimed.
        marks.AddBookMark(new() { pos = TestStore.Home, bmName = "home" });
        Seasons.StartNewSeason();
        Assert.Single(marks.GetBookmarks());
    }
}
