/*
 * Checks the power curve of rival lords against fixed figures. A lord is drawn for a league, the
 * player's past seasons there and a place from 0 to 29, with dice that replace luck by the middle
 * value, and his power is then compared on three days.
 */
namespace Vardholm.LocalServer.Tests;

public class FortuneTests
{
    /// <summary>The season was tuned with these: power on days 7, 14 and 28 when luck favours nobody.</summary>
    [Theory]
    [InlineData(1, 0, 0, 1_520, 9_600, 48_000)]
    [InlineData(1, 0, 15, 32_818, 267_830, 2_236_000)]
    [InlineData(1, 0, 29, 2_861_700, 14_000_000, 42_000_000)]
    [InlineData(1, 2, 22, 77_240, 619_890, 5_004_700)]
    [InlineData(3, 0, 27, 2_169_400, 12_823_000, 56_154_000)]
    [InlineData(5, 7, 8, 17_349, 119_220, 705_750)]
    public void Lords_are_as_strong_as_the_league_asks(int league, int stays, int place, double day7, double day14, double day28)
    {
        var player = new Player
        {
            Id = "p1",
            Name = "Aelis",
            Created = default,
            League = league,
        };
        // One season in the league below, then the stays: league 1 with 2 stays gives 0, 1, 1.
        var years = Enumerable.Repeat(league, stays).Prepend(league - 1);
        player.Seasons.AddRange(years.Select(was => new PlayerSeason(23, default, default, was, 1, 3, 5, 50, 1, 20)));
        var rival = new Rival();
        Fortunes.Draw(rival, place / 29.0, Fortunes.Land([player]), new FairDice());
        // Compared as a ratio to three decimals, so that small and large powers are held to the
        // same relative accuracy.
        foreach (var (day, power) in new[] { (7, day7), (14, day14), (28, day28) })
            Assert.Equal(1, Fortunes.Power(rival, TimeSpan.FromDays(day)) / power, 3);
    }

    sealed class FairDice() : Random(1)
    {
        public override double NextDouble() => .5;
    }
}
