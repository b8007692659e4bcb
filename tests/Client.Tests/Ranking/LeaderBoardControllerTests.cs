/*
 * Checks the leaderboard controller: the share of players one has beaten, the board around the
 * player and the boards of past seasons. Answers are kept, so asking again soon sends no request,
 * but a failed one is not kept.
 */
namespace Vardholm.Client.Tests;

public sealed class LeaderBoardControllerTests : IDisposable
{
    const string Around = "/leaderboard/valor/getAround",
        Past = "/getSeason/";
    readonly TestStore test = new();
    LeaderBoardController Boards => test.hub.leaderboardController;

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Ranks count from 0: rank 9 is tenth of 1000, so 1 - 10 / 1000 = .99. The first gets a full
    /// 1; an empty board or a negative rank gives 0.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0)]
    [InlineData(1000, 0, 1)]
    [InlineData(1000, 9, .99f)]
    [InlineData(1000, -1, 0)]
    [InlineData(1000, -2, 0)]
    public void Who_is_on_no_board_beats_nobody(int entries, int rank, float ratio) =>
        Assert.Equal(ratio, new LeaderBoardData { c = entries, rank = rank }.myRatio, 3);

    [Fact]
    public void A_question_that_was_lost_can_be_asked_again_at_once()
    {
        // No valid JSON, so the failure callback runs instead of the other.
        test.server.Answer(Around, "no board");
        int boards = 0,
            failures = 0;
        Ask();
        test.Settle();
        Assert.Equal((0, 1), (boards, failures));

        test.server.Answer(Around, """{"c":200,"rank":19,"lB":[{"_id":"me"}]}""");
        Ask();
        test.test.Wait(3);
        test.Settle();
        Ask(); // still fresh: no further question
        Assert.Equal((2, 1), (boards, failures));
        Assert.Equal(.9f, test.hub.seasonController.myRatio);
        Assert.Equal(2, test.server.Asked.Count(call => call.Contains(Around)));

        void Ask() => Boards.GetLeaderBoard(_ => boards++, () => failures++);
    }

    [Fact]
    public void The_past_boards_are_asked_once_and_found_by_region_and_league()
    {
        // The board is JSON inside a JSON string, so it has to be parsed twice.
        test.server.Answer(Past, """[{"server":"EU","leagueIndex":1,"num":24,"leaderboardPlayer":"{\"c\":1,\"lB\":[{\"u\":\"Isaura\"}]}"}]""");
        var arrived = test.test.Hear(Events.OnRefreshPassedLeaderboard);
        // The first call finds nothing yet but starts the request; the event tells when the boards
        // are there.
        Assert.Null(Boards.GetPassedLeaderboard("EU", 1));
        test.Settle();
        Assert.Single(arrived);
        Assert.Equal("Isaura", Boards.GetPassedLeaderboard("EU", 1)!.playerLeaderboardData.lB![0].u);
        Assert.Null(Boards.GetPassedLeaderboard("US", 1));
        Assert.Single(test.server.Asked, call => call.Contains(Past));
    }
}
