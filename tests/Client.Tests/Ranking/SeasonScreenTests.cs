/*
 * Drives the leaderboard panel and the screens at a season's end as a player would, through
 * triggers and button clicks. The constructor reports LoadComplete and lets two steps pass, then a
 * test prepares server answers, opens a screen or taps a button, and lets the clock run before it
 * looks. Results are read from the nodes of the scene, from the player's data or from the list of
 * calls the server was asked. An answer has to be in place before the action that requests it,
 * except where a test wants the first call to fail.
 */
namespace Vardholm.Client.Tests;

public sealed class SeasonScreenTests : IDisposable
{
    const string Boards = "LeaderBoardPanel",
        Top = "/leaderboard/valor/getTop",
        Around = "/leaderboard/valor/getAround",
        Chest = "/player/inventory/openLoot/";
    readonly TestStore test = new();

    public SeasonScreenTests()
    {
        test.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        test.test.Step(2);
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Find may return null, which the cast and the ! let through, so a missing widget shows up as
    /// a null reference at the caller. Tests for absence therefore use scene.Find directly.
    /// </summary>
    T Seen<T>(string name)
        where T : Widget => (T)test.test.scene.Find(name)!;

    void Tap(string name) => Tap(Seen<Button>(name));

    /// <summary>
    /// The click only starts things; the three seconds afterwards let the answers arrive and the
    /// panel build its rows.
    /// </summary>
    void Tap(Button button)
    {
        test.test.Do(button.Click);
        test.test.Wait(3);
    }

    void Open(string trigger)
    {
        test.hub.fsmController.SetTrigger(trigger);
        test.test.Wait(3);
    }

    /// <summary>
    /// This is evaluated anew at each use, so the rows read after a tap are those of the rebuilt
    /// list.
    /// </summary>
    IEnumerable<TopPlayerLeaderBoardItem> Rows => Below(Seen<Widget>(Boards)).OfType<TopPlayerLeaderBoardItem>();

    /// <summary>
    /// An inactive node is left out together with all that hangs under it, so only what is switched
    /// on counts. A parent comes before its children, which keeps the rows in the order of the
    /// tree.
    /// </summary>
    static IEnumerable<Node> Below(Node node) => node.Children.Where(child => child.Active).SelectMany(child => Below(child).Prepend(child));

    [Fact]
    public void A_list_that_was_lost_can_be_had_again_and_each_opening_asks_anew()
    {
        Open(Screen.LeaderBoard);
        // No answer has been prepared for the top list yet, so the first call brings nothing and
        // the retry button appears.
        Assert.Empty(Rows);
        test.server.Answer(
            Top,
            """{"c":5,"rank":-2,"lB":[{"_id":"a","r":0},{"_id":"b","r":1},{"_id":"c","r":2},{"_id":"d","r":3},{"_id":"e","r":4}]}"""
        );
        Tap(Below(Seen<Widget>(Boards)).OfType<PlainButton>().First(button => button.Key == "VH_RETRY"));
        // The first three of the board are not among these rows. The player is missing from the
        // answer and is added at the end under the id "me".
        Assert.Equal(["d", "e", "me"], Rows.Select(row => row.entry._id));

        Open(Triggers.ExitClick);
        Open(Screen.LeaderBoard);
        // The three calls are the lost one, the retry and the second opening; a list kept from the
        // first visit would leave it at two.
        Assert.Equal(3, test.server.Asked.Count(call => call.Contains(Top)));
    }

    [Fact]
    public void Past_boards_are_chosen_among_those_that_exist()
    {
        test.server.Answer("/getSeason/", "[]");
        Open(Screen.LeaderBoard);
        Tap("Board2");
        // An empty answer must lead to a message of its own and to no league button, not to an
        // empty board.
        Assert.Contains(Below(Seen<Widget>(Boards)).OfType<Label>(), label => label.Key == "VH_LB_PAST_NONE");
        Assert.Null(test.test.scene.Find("League0"));
    }

    [Fact]
    public void Past_boards_show_their_winners()
    {
        // The board travels as JSON inside a JSON string, hence the escaped quotes, and has to be
        // parsed a second time.
        test.server.Answer(
            "/getSeason/",
            """[{"server":"EU","leagueIndex":1,"num":24,"leaderboardPlayer":"{\"c\":1,\"lB\":[{\"u\":\"Isaura\"}]}"}]"""
        );
        Open(Screen.LeaderBoard);
        Tap("Board2");
        Assert.NotNull(test.test.scene.Find("League1"));
        // Only leagueIndex 1 came in the answer, so only that league may have a button.
        Assert.Null(test.test.scene.Find("League0"));
        Assert.NotNull(test.test.scene.Find("Winner1"));
    }

    /// <summary>Friends of several leagues share a land, whose board hangs under the league of the strongest.</summary>
    [Fact]
    public void Past_boards_begin_with_the_last_season_of_the_player()
    {
        test.hub.gameInfo.ServLoc = "EU";
        test.hub.seasonController.playerLastSeasonsInfo = new([new() { id = 26, li = 2 }, new() { id = 24, li = 2 }]);
        // Season 26 hangs under league 4 although the player's own record says league 2. Picking
        // by the player's league would find season 24, so the season number on the player's server
        // has to decide.
        test.server.Answer("/getSeason/", """[{"server":"EU","leagueIndex":4,"num":26},{"server":"EU","leagueIndex":2,"num":24}]""");
        Open(Screen.LeaderBoard);
        Tap("Board2");
        Assert.Contains(Gallery.Labels(Seen<Widget>(Boards)), label => label.Shows.Contains("Season 26"));
    }

    /// <summary>Another lord may bear the player's name.</summary>
    [Fact]
    public void The_own_line_is_known_by_its_id_and_brought_into_view()
    {
        // All 5000 lines bear the same name, and only the one with r = 3210 has the id "me". A
        // search by name would stop at the first line.
        var lines = Enumerable
            .Range(0, 5000)
            .Select(r => new LeaderBoardItemData
            {
                _id = r == 3210 ? "me" : $"p{r}",
                u = "Aelis",
                r = r,
            });
        test.server.Answer(
            Around,
            Json.Write(
                new LeaderBoardData
                {
                    c = 5000,
                    rank = 3210,
                    lB = [.. lines],
                }
            )
        );
        test.me.valorPoint = 77;
        Open(Screen.LeaderBoard);
        Tap("Board1");
        Assert.InRange(Rows.Count(), 5, 20); // only what is near the view exists
        // The entry came without points, so 77 can only be the player's current valour. As rows
        // exist only near the view, finding this one also proves that the list was scrolled to it.
        Assert.Equal(77, Rows.Single(row => Utils.isMe(row.entry._id)).entry.lB);
    }

    [Fact]
    public void The_result_names_the_dates_of_its_season_once_they_have_come()
    {
        var seasons = test.hub.seasonController;
        seasons.playerLastSeasonsInfo = new([new() { id = 23 }]);
        // The panel is opened before any answer about the season exists. The dates arrive with the
        // later GetLastSeasonInfo and must appear in the panel that is already open.
        seasons.StartNewSeason();
        test.test.Wait(2);
        test.server.Answer("/getSeason/", """[{"start":"2025-03-01T12:00:00.000Z","end":"2025-03-29T12:00:00.000Z"}]""");
        seasons.GetLastSeasonInfo([]);
        test.Settle();
        var dates =
            $"{Utils.ShortDate(new(2025, 3, 1, 12, 0, 0, DateTimeKind.Utc))} to {Utils.ShortDate(new(2025, 3, 29, 12, 0, 0, DateTimeKind.Utc))}";
        Assert.Contains(Gallery.Labels(Seen<Widget>("EndSeasonRewardPanel")), label => label.Shows == dates);
    }

    [Fact]
    public void A_claim_that_fails_keeps_the_reward_and_a_way_out()
    {
        var seasons = test.hub.seasonController;
        seasons.playerLastSeasonsInfo = new([
            new()
            {
                id = 23,
                r = 4,
                pr = 2,
            },
        ]);
        seasons.StartNewSeason();
        test.test.Wait(2);
        test.test.scene.Input.Back = true; // Escape does not lead past it
        test.test.Wait(3);
        // The chest call has no answer up to here, so nothing is credited, the panel stays open in
        // spite of Back, and an ExitClick node is there to leave by.
        Assert.Equal(0, test.me.sapphire);
        Assert.True(Seen<Widget>("EndSeasonRewardPanel").Shown);
        Assert.Contains(Below(Seen<Widget>("EndSeasonRewardPanel")), node => node.Name == "ExitClick");

        test.server.Answer(Chest, """{"saphirs":15}""");
        // The same panel can still claim once the server answers, and only then are the 15 paid.
        Tap("ClaimSeason");
        Assert.Equal(15, test.me.sapphire);
        Assert.False(test.me.newSeason);
    }

    [Fact]
    public void The_winners_come_when_the_players_own_reward_no_longer_covers_them()
    {
        test.server.Answer("/getSeason/", """[{"leaders":[{"rank":1},{"rank":2},{"rank":3}]}]""");
        test.server.Answer(Chest, """{"saphirs":15}""");
        // The list of played sounds is fetched once and read again later, so it has to be the live
        // list and not a copy.
        var (seasons, played) = (test.hub.seasonController, ((SilentAudio)test.test.scene.Audio).Played);
        seasons.playerLastSeasonsInfo = new([new() { id = 23 }]);
        seasons.StartNewSeason();
        seasons.GetLastSeasonInfo([]);
        test.Settle();
        Tap("ClaimSeason");
        Assert.True(test.hub.uiManager.rewardPanel.Node.Active);
        // While the reward panel is open the sound for the winners must not be heard yet; closing
        // the panel is what lets the sequence go on.
        Assert.DoesNotContain(Sounds.PlayerLevelUp, played);
        test.test.Do(test.hub.uiManager.rewardPanel.OnClickClose);
        test.test.Wait(1);
        Assert.False(test.hub.uiManager.rewardPanel.Node.Active);
        Assert.Contains(Sounds.PlayerLevelUp, played);

        test.hub.NetworkSettings.InfoServer = new() { league_index = 1 };
        // The names stand in the order in which the screens follow. Back is pressed before each
        // check, so a screen that it could skip would be missed here.
        foreach (var next in (string[])["NextLeague", "SeasonInfoPanel"])
        {
            test.test.scene.Input.Back = true; // it skips nothing
            test.test.Wait(2);
            Assert.True(Seen<Widget>(next).Shown, next);
        }
    }

    [Theory]
    [InlineData(ProfilSeasonPanel.Order.RANKC, "1 3 2")]
    [InlineData(ProfilSeasonPanel.Order.POWERD, "3 1 2")]
    [InlineData(ProfilSeasonPanel.Order.SEASOND, "3 2 1")]
    public void Past_seasons_are_sorted_and_equal_ones_keep_their_order(ProfilSeasonPanel.Order order, string expected)
    {
        // Seasons 3 and 1 both have power 90, so POWERD must keep them as given, 3 before 1, and
        // put season 2 with 50 last. RANKC sorts the ranks 4, 8, 9 upwards, which gives 1 3 2.
        PlayerSeason[] seasons = [Season(3, 8, 90), Season(2, 9, 50), Season(1, 4, 90)];
        Assert.Equal(expected, string.Join(' ', ProfilSeasonPanel.GetOrderedList(seasons, order).Select(season => season.id)));

        static PlayerSeason Season(int id, int rank, long power) =>
            new()
            {
                id = id,
                r = rank,
                lB = power,
            };
    }
}
