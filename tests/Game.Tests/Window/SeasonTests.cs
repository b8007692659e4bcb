namespace Vardholm.Game;

[Collection("A season")]
public sealed class SeasonTests : ProgramRun
{
    /// <summary>The machine sleeps through most of it. The end is lived through; reward, podium and new league wait for the next start.</summary>
    [Fact]
    public void A_season_is_lived_from_its_start_into_the_next_one()
    {
        const double Rest = .03;
        double hours = (DateTime.UtcNow.Date.AddDays(28) - DateTime.UtcNow).TotalHours - Rest;
        string[] start = ["--data", folder, "--headless", "--script"];
        string[][] runs =
        [
            [
                enter,
                $"sleep {hours}",
                "wait state Loading",
                "wait state NeutralState",
                "speed 20",
                "wait state EndSeason",
                "speed 1",
                "wait seconds 8",
            ],
            [
                "wait state EndSeasonReward",
                "tap ClaimSeason",
                "wait seconds 8", // nobody clicks the reveal away before it has come
                "tap CloseReward",
                "tap NewSeason",
                "tap ToArms",
                "wait state OpenIdleRecruiter",
                "key Escape",
                "wait state OpenSeasonInfo",
                "tap ToArms",
                "wait state NeutralState",
                "tap Season",
                "tap League",
                "wait text LeagueName \"Silver league\"",
            ],
        ];
        foreach (var lines in runs)
            Assert.Equal(
                (0, ""),
                Run(false, [.. start, Script(string.Join('\n', lines))]) is var (code, _, complained) ? (code, complained) : default
            );
    }
}
