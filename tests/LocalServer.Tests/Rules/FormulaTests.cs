/*
 * Pins the rule formulas for cities, players, camps, battles and journeys to worked numbers. The
 * rules are plain static calls, so no server is started, and Levels supplies the levels 1 to n for
 * whole curves. Several expected values sit where rounding, a cap or a class boundary decides.
 */
namespace Vardholm.LocalServer.Tests;

public class FormulaTests
{
    [Fact]
    public void Cities_follow_their_level()
    {
        Assert.Equal(300, CityRules.PerHour(300, 1.1, 1));
        Assert.Equal(12, CityRules.LevelUpCost(10, 1.2f, 2), 5);
        Assert.Equal([10, 11, 12], Levels(3).Select(l => CityRules.Points(10, 1.115, l)));
        // 2.5 and 7.5 become 2 and 8: halves go to the even neighbour.
        Assert.Equal([2, 5, 8], Levels(3).Select(l => CityRules.DefencePercent(2.5f, l)));
        Assert.Equal([100L, 150, 225, 338, 506], Levels(5).Select(l => CityRules.Wall(100, 1.5f, l)));
    }

    [Fact]
    public void Players_follow_their_level()
    {
        // Fractions are rounded up: 50 * 1.3^6 is about 241.3 and gives 242.
        Assert.Equal([50, 65, 85, 110, 143, 186, 242, 314, 408, 531], Levels(10).Select(l => PlayerRules.ExperienceToLevelUp(50, 1.3f, l)));
        Assert.InRange(PlayerRules.ExperienceToLevelUp(50, 1.5f, 60), 1.2e12, 1.3e12); // more than whole numbers of 32 bits hold
        Assert.Equal([100, 130, 169, 220, 286], Levels(5).Select(l => PlayerRules.TemplarPrice(100, 1.3f, l)));
        // Cap 50 with no base: 45 from the tree and 10 from items end at the cap.
        Assert.Equal(50, Skills.OwnPart(1, 45, 10, 50, 0));
        // The base of 25 uses up part of the cap, 75 - 25 = 50, so 60 from the tree is cut to 50.
        Assert.Equal(50, Skills.OwnPart(1, 60, 0, 75, 25));
        // The first number multiplies the tree alone: 2 * 30 + 10 = 70.
        Assert.Equal(70, Skills.OwnPart(2, 30, 10, 9999, 0));
    }

    [Theory]
    [InlineData(1, 10, 10)]
    [InlineData(10, 14, 12)]
    [InlineData(50, 13047, 160)]
    public void Camps_follow_their_curves(int level, double army, double supplies)
    {
        Assert.Equal(army, CampCurve.Army.At(level));
        Assert.Equal(supplies, CampCurve.Supplies.At(level));
    }

    [Theory]
    [InlineData(29, -3, 0)]
    [InlineData(40, -1, 0)]
    [InlineData(50, 0, 0.5)]
    [InlineData(150, 1, 1)]
    [InlineData(200, 2, 1.5)]
    [InlineData(201, 2, 2)]
    public void Opponents_are_classed_by_relative_power(double other, int powerClass, float factor)
    {
        Assert.Equal(powerClass, BattleRules.PowerClass(100, other));
        Assert.Equal(factor, BattleRules.ExperienceFactor(100, other));
    }

    [Fact]
    public void Powers_add_up_and_a_narrow_win_costs_more()
    {
        Assert.Equal(1200, BattleRules.AttackPower(1000, 20));
        // The percentages are added before they are applied: 500 * 1.4 + 40. One after the other
        // they would give 755.
        Assert.Equal(740, BattleRules.DefencePower(500, 10, 30, 40));
        double easy = BattleRules.WinnerLoss(1000, 1000, 100),
            hard = BattleRules.WinnerLoss(1000, 1000, 900);
        Assert.Equal(44, easy, 0);
        Assert.InRange(hard, easy * 5, 1000);
    }

    [Fact]
    public void Healing_grows_with_the_wounded()
    {
        var s = new HealSettings(1.25, 5, 0.7, 400, 1);
        Assert.Equal(0, BattleRules.HealPrice(0, 10, s, 1));
        // 2.0 is a tolerance; an integer 2 would mean decimal places.
        Assert.Equal(2 * BattleRules.HealPrice(29800, 10, s, 1), BattleRules.HealPrice(59600, 10, s, 1), 2.0);
        Assert.True(BattleRules.HealPrice(1000, 10, s, 0.5) < BattleRules.HealPrice(1000, 10, s, 1));
    }

    /// <summary>
    /// The first tile costs no time, so 11 tiles take ten seconds. Above 10 men the time is
    /// multiplied by 1.7, above 100 by 1.7 again, 10 * 2.89 = 28.9; a speed of 25 divides it by
    /// 1.25.
    /// </summary>
    [Theory]
    [InlineData(1, 5000, 0, 0)]
    [InlineData(11, 10, 0, 10)]
    [InlineData(11, 100, 0, 17)]
    [InlineData(11, 101, 0, 28.9)]
    [InlineData(11, 10, 25, 8)]
    public void Journeys_take_longer_for_large_armies(int tiles, long army, float speed, double seconds) =>
        Assert.Equal(seconds, TravelRules.Time(tiles, army, 1, 1.7f, speed).TotalSeconds, 0.001);

    static IEnumerable<int> Levels(int n) => Enumerable.Range(1, n);
}
