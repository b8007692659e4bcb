/*
 * Checks the rules in Utils on armies, purses, travel, neutral cities and battle reports. The
 * constructor puts one player with 50 sapphires and one main city with an army of 100 into the
 * hub's game data, and Utils reads that data rather than taking it as arguments. xUnit builds a
 * new instance for each case, so changes to the player or the cities do not carry over.
 * GameSettings is set through its type instead, so a test sets the limits and prices it counts on
 * before it calls Utils.
 */
namespace Vardholm.Client.Tests;

public sealed class UtilsRulesTests : IDisposable
{
    static readonly Loc home = new(0, 0);
    readonly TestScene test = TestScene.WithHub();
    readonly GameData data;
    readonly MyPlayerData me = new()
    {
        _id = "me",
        sapphire = 50,
        mainCityLoc = home,
        cities = [home],
    };

    public UtilsRulesTests()
    {
        data = test.hub.gameData;
        data.player = me;
        data.citiesData[home] = new() { armyAmount = 100, cityType = TileTypes.MainCity };
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void Limits_of_attacks_and_purses_are_inclusive()
    {
        (GameSettings.neutralCityNumber, GameSettings.conquestLimit) = (1, 5);
        // One conquest below the limit of 5 still allows both kinds of attack; a counter equal to
        // the limit refuses both.
        me.conquestCounter = 4;
        Assert.True(Utils.CanIBuy(50) && !Utils.CanIBuy(51) && Utils.CanAttackNeutral() && Utils.CanAttackAFK());
        me.conquestCounter = 5;
        Assert.False(Utils.CanAttackNeutral() || Utils.CanAttackAFK());
        (GameSettings.neutralCityNumber, me.conquestCounter) = (0, 0);
        // The counter is far below the limit here, so it is the neutral city number of 0 that
        // forbids the attack.
        Assert.False(Utils.CanAttackNeutral());
        Assert.True(Utils.isMe("me") && !Utils.isMe("you") && !Utils.isMe(null));
    }

    [Fact]
    public void Chests_guarantee_one_item_for_each_full_threshold()
    {
        (GameSettings.rareItemPT, GameSettings.epicItemPT, GameSettings.mythicalItemPT, GameSettings.legendaryItemPT) = (5, 10, 20, 50);
        // Each threshold is divided into the 10 on its own: 10 / 5 gives two rare items and 10 /
        // 10 one epic. The thresholds 20 and 50 are not reached, and those kinds must be absent
        // rather than listed with 0.
        Assert.Equal(new() { ["rare"] = 2, ["epic"] = 1 }, Utils.CalculateGaranteed(10));
    }

    [Theory]
    [InlineData(1, 10, true, 0)]
    [InlineData(11, 10, true, 1)]
    [InlineData(11, 100, false, 17)]
    [InlineData(11, 100, true, 1.7)]
    [InlineData(11, 1, true, 10)]
    public void Large_armies_travel_slowly(int tiles, long army, bool demotivated, double seconds)
    {
        // The first tile costs no time, so 11 tiles count as 10. The factor .1 turns 17 seconds
        // into 1.7 for an army of 100, yet an army of 1 keeps its full 10 seconds although the
        // flag is set. The tolerance below absorbs the inexact float .1f.
        GameSettings.demotivation = new() { speedMult = .1f };
        Assert.Equal(seconds, Utils.CalculateTravelTimeSpan(tiles, army, demotivated).TotalSeconds, .001);
    }

    [Fact]
    public void Finds_the_cities_that_belong_to_the_own_one()
    {
        Loc near = new(3, 0),
            far = new(-6, 0),
            farthest = new(35, 0);
        foreach (var at in new[] { near, far, farthest })
            data.citiesData[at] = new()
            {
                cityType = TileTypes.NeutralCity,
                gotMainCity = true,
                mainCityPos = home,
            };
        // This city lies nearest to home but names (9, 9) as its main city, so it must not be
        // listed: the link decides, not the distance.
        data.citiesData[new(1, 0)] = new()
        {
            cityType = TileTypes.NeutralCity,
            gotMainCity = true,
            mainCityPos = new(9, 9),
        };
        Assert.Equal([near, far, farthest], Utils.GetMyNeutrals());
        // A missing city must not end the search: the one at 35 is still returned after the one at
        // -6 is gone, and the log holds the message.
        data.citiesData.Remove(far);
        Assert.Equal([near, farthest], Utils.GetMyNeutrals());
        Assert.Contains("Neutral City close enough to main city not found.", test.log);
    }

    [Theory]
    [InlineData(true, ReportType.REPORT, 120, 30, 5)]
    [InlineData(true, ReportType.RESURECT, 100, 30, 5)]
    [InlineData(false, ReportType.RESURECT, 105, 7, 5)]
    [InlineData(true, ReportType.REPORT, 120, 0, 0, true)]
    public void A_report_counts_unless_the_server_has_spoken_since(
        bool attacker,
        ReportType type,
        double army,
        double gold,
        double xp,
        bool isTold = false
    )
    {
        // One second after the report's end date means that the server's figures are newer, so
        // gold and xp stay 0. One second before it, the report is added. Army and wounded are not
        // held back by these two times.
        me.goldTold = me.xpTold = Utils.dateNow.AddSeconds(isTold ? 1 : -1);
        // An attacker's REPORT brings the 20 survivors home, 100 + 20 = 120, and 10 + 20 gold.
        // RESURECT leaves an attacker's army at 100. For the defender it gives 105, which matches
        // half of the 10 defenders with Brave at 50, and the gold is 3 + 4 = 7.
        Utils.CalculateLocal(
            new PvpBattleReportData
            {
                endDate = Utils.dateNow,
                reportType = type,
                fromPlayerData = new() { _id = attacker ? "me" : "you" },
                fromArmyBefore = 60,
                fromArmyAfter = 20,
                toArmyBefore = 10,
                detailFrom = [new(Skills.Fearless, 50)],
                detailTo = [new(Skills.Brave, 50)],
                fromGold = new() { sc = 10, w = 20 },
                toGold = new() { sa = 3, c = 4 },
                fromXP = 5,
                toXP = 5,
                fromWoundedArmy = 2,
                toWoundedArmy = 2,
            }
        );
        Assert.Equal((army, gold, xp, 2), (data.GetCity(home)!.armyAmount, me.gold, me.xp, me.woundedArmy));
    }

    [Theory]
    [InlineData(true, true, "CON_NEU WIN_ATT", 10, 40)]
    [InlineData(true, false, "", 10, 40)]
    [InlineData(false, true, "", 40, 10)]
    [InlineData(false, false, "WIN_DEF", 40, 10)]
    [InlineData(false, false, "", 0, 0, ReportType.RESURECT)]
    public void Battles_count_for_achievements(
        bool isAttack,
        bool attackerWon,
        string won,
        long killed,
        long lost,
        ReportType type = ReportType.REPORT
    )
    {
        // Losses are before minus after: 60 - 20 = 40 for the attacker and 10 - 0 = 10 for the
        // defender. KIL and LOS swap with the side the player is on. hasWon speaks of the
        // attacker, so a defender wins when it is false. RESURECT counts nothing.
        Utils.SetBattleReportAchievement(
            new()
            {
                reportType = type,
                isAttack = isAttack,
                hasWon = attackerWon,
                isNeutral = true,
                fromArmyBefore = 60,
                fromArmyAfter = 20,
                toArmyBefore = 10,
            }
        );
        var feats = test.hub.achievementManager;
        Assert.Equal((killed, lost), (feats.GetCurrentAchievementValueFromTag("KIL"), feats.GetCurrentAchievementValueFromTag("LOS")));
        var counted = feats.GetAllTags().Where(tag => feats.GetCurrentAchievementValueFromTag(tag) > 0);
        // KIL and LOS are compared above and left out here. Sorting makes the joined text
        // independent of the order in which the tags are kept.
        Assert.Equal(won, string.Join(" ", counted.Except(["KIL", "LOS"]).Order()));
    }
}
