/*
 * Checks three pure pieces of the ranking: the list of rules a league shows, the hint about the
 * next step on the board, and the bonus for marauder camps. The tests hand plain data to static
 * methods and compare what comes back, so no store, scene or server is needed. The order within
 * the expected rule lists counts as well as their content.
 */
using static Vardholm.Client.LeagueRulesScript.LeagueRuleEnum;

namespace Vardholm.Client.Tests;

public class LeagueTests
{
    /// <summary>Of the features only the highest is told.</summary>
    [Fact]
    public void Each_league_tells_its_own_rules()
    {
        var leagues = LeagueSetting.Defaults;
        (leagues[1].temple, leagues[2].temple, leagues[2].templar) = (true, true, true);
        Assert.Equal([SKILLS, WOUNDED, WOUNDEDPRICE, RANKUP], LeagueRulesPrefabsScript.Of(leagues[0]));
        Assert.Equal([SKILLS, RANKUP, RANKBELOWSTAY, TEMPLE], LeagueRulesPrefabsScript.Of(leagues[1]));
        Assert.Equal([SKILLS, RANKTOPSTAY, RANKDOWN, TEMPLAR], LeagueRulesPrefabsScript.Of(leagues[2]));
    }

    [Theory]
    [InlineData(60, 0, 5_000, "50 3001")]
    [InlineData(60, 0, 9_000, "50 1")] // grown since the board was drawn up
    [InlineData(60, 1, 5_000, "25 ")] // the 25th is not on the part of the board that came
    [InlineData(2, 0, 90, "50 910")] // high enough, but too weak for any band
    [InlineData(0, 3, 5_000, "")]
    public void The_player_is_told_what_the_next_step_takes(int rank, int band, double valour, string expected)
    {
        var board = new LeaderBoardData
        {
            c = 100,
            rank = rank,
            lB = [new() { r = 49, lB = 8_000 }],
        };
        // With c = 100 the shares 1, .5, .25 and .04 put the band limits at places 100, 50, 25 and
        // 4. From band 0 the next limit is place 50, which is the entry with r = 49, since r
        // counts from zero. It holds 8000, so 5000 valour lacks 3001, one more than the gap. Band
        // 3 is the last one and yields null.
        var league = new LeagueSetting { rank = [.. new[] { 1, .5f, .25f, .04f }.Select(share => new LeagueRank { percent = share })] };
        Assert.Equal(expected, NextStep.From(board, board.lB, league, band, valour) is var (place, missing) ? $"{place} {missing}" : "");
    }

    [Fact]
    public void The_place_on_the_board_raises_what_camps_pay()
    {
        GameSettings.MarauderSettings.MaraudersBonusCalculation[] brackets =
        [
            new() { percentile = 10, rate = .5f },
            new() { percentile = 50, rate = .25f },
            new() { percentile = 100, rate = .1f },
        ];
        Assert.Equal(new MarauderBonus(25, 50), MarauderBonus.Of(new() { c = 100, rank = 30 }, brackets));
        Assert.Equal(new MarauderBonus(50, 100), MarauderBonus.Of(new() { c = 0, rank = -2 }, brackets));
        // Without brackets there is no bonus at all, whereas a board with c = 0 and rank -2 still
        // gets one.
        Assert.Null(MarauderBonus.Of(new(), []));
    }
}
