/*
 * Checks how battle reports change the game: who owns a city, how many soldiers are left, what is
 * paid and how many reports count as unread. Take hands reports to ProcessReports and lets the
 * requests that follow settle; other tests call the intake directly. Report builds battles for the
 * one neutral city, which the constructor stores and the tests then read through target. News
 * reads the badge.
 */
namespace Vardholm.Client.Tests;

public sealed class ReportIntakeTests : IDisposable
{
    static readonly Loc place = new(12, 20);
    readonly TestStore store = new();
    /// <summary>
    /// The store changes this very object, so tests see a conquest on it without asking the store
    /// again.
    /// </summary>
    readonly CityData target = TestStore.City(place, type: TileTypes.NeutralCity, level: 6);

    public ReportIntakeTests() => store.store.UpdateCity(target, false);

    public void Dispose() => store.Dispose();

    /// <summary>
    /// It is read from the hub at each use, so that it belongs to the hub now in place.
    /// </summary>
    ReportIntake Intake => store.hub.reportIntake;

    /// <summary>A won battle asks the server for what else has changed.</summary>
    void Take(params PvpBattleReport[] reports)
    {
        Intake.ProcessReports(reports);
        store.Settle();
    }

    int News => store.hub.notifUI.GetNotification(Badges.BattleReport);

    /// <summary>
    /// The city had 40 defenders. A win costs them all 40 and leaves sent - lost attackers, 100 -
    /// 10 = 90; a defeat costs them 15 and leaves 25.
    /// </summary>
    static PvpBattleReport Report(
        string id,
        int minute,
        bool won = false,
        double sent = 100,
        double lost = 10,
        string? attacker = "me",
        string? defender = null
    ) =>
        new()
        {
            _id = id,
            fD = "2024-03-05T11:00:00.000Z",
            tD = $"2024-03-05T11:{minute:00}:00.000Z",
            fW = won,
            fA = sent,
            fLa = lost,
            tAb = 40,
            tLa = won ? 40 : 15,
            tAa = won ? sent - lost : 25,
            fPo = attacker == null ? null : $$"""{"_id":"{{attacker}}"}""",
            tPo = defender == null ? null : $$"""{"_id":"{{defender}}"}""",
            tCo = """{"c":{"l":6,"n":"Ford"},"l":[12,20],"t":4}""",
        };

    [Fact]
    public void What_was_not_read_is_still_news_after_a_restart()
    {
        Take(Report("a", 1), Report("b", 2));
        var arrival = Report("move", 2);
        // A report with t = 5 is no news, so the count stays at two.
        arrival.t = 5;
        Take(arrival);
        ReportIntake.Announce(9);
        Assert.Equal(2, News); // no more than there is to read
        // Clearing the badge stands for the restart; the sync with nothing new must bring the two
        // unread ones back.
        store.hub.notifUI.SetNotification(Badges.BattleReport, 0);
        Intake.SyncBattleReport([]);
        Assert.Equal(2, News);
        ReportIntake.MarkRead();
        // Both battles up to minute 2 were marked as read, so of these two only "c" from minute 3
        // is new.
        Intake.SyncBattleReport(ReportIntake.InOrder([Report("b", 2), Report("c", 3)]));
        Assert.Equal(1, News);
    }

    [Fact]
    public void A_won_city_changes_hands_once()
    {
        var heard = store.test.Hear(Events.BattleReportNotification);
        // "a" was lost with one soldier a minute before "b" was won. The city must end as won with
        // 90 soldiers, and a single notification is raised for the two reports.
        Take(Report("b", 2, won: true), Report("a", 1, sent: 1, lost: 0));
        Assert.Equal(("me", TileTypes.OwnedCity, 90), (target.player_id, target.cityType, (int)target.armyAmount));
        Assert.Equal(6 - GameSettings.cityLevelDecreaseOnBattleLost, target.level);
        Assert.Contains(place, store.me.cities);
        Assert.Equal("""{"isVictory":true,"isAttack":true,"cityLoc":{"x":12,"y":20}}""", Assert.Single(heard));
        Assert.Equal(2, News);

        // 200 is an amount that the report would not give, so applying "b" again would show as 90.
        target.armyAmount = 200;
        Take(Report("b", 2, won: true));
        Assert.Equal((200, 2), (target.armyAmount, News));
    }

    /// <summary>
    /// The foe's win at minute 9 is handed in before the player's at minute 3. By time the player
    /// takes the city first and loses it again, so it also leaves his list.
    /// </summary>
    [Fact]
    public void Battles_are_applied_in_the_order_in_which_they_ended()
    {
        Take(Report("late", 9, attacker: "foe", defender: "me", won: true), Report("early", 3, won: true));
        Assert.Equal("foe", target.player_id);
        Assert.DoesNotContain(place, store.me.cities);
    }

    [Fact]
    public void A_lost_attack_leaves_the_defenders()
    {
        // 40 - 15 = 25 defenders stay, the city keeps its level and owner, and the 25 are
        // remembered as the last known army.
        Take(Report("a", 1));
        Assert.Equal(("", 25, 6), (target.player_id ?? "", (int)target.armyAmount, target.level));
        Assert.Equal(25, store.store.lastKnownArmies[place].armyAmountInfo);
    }

    [Fact]
    public void An_army_that_found_no_battle_is_at_home_again()
    {
        var home = store.store.GetCity(TestStore.Home)!;
        double before = home.armyAmount;
        var report = Report("a", 1);
        // With t = 2 all 100 soldiers return, and the 10 that the report gives as lost are not
        // taken off.
        report.t = 2;
        Take(report);
        Assert.Equal(before + 100, home.armyAmount, 3);
    }

    /// <summary>The wounded may have been healed just after the first question.</summary>
    [Fact]
    public void An_equal_question_just_before_holds_none_back()
    {
        store.server.Answer("/report/", "[]");
        Intake.ResendGetSelectiveReport();
        // The second call comes before the first is answered, and both must still reach the
        // server.
        Intake.ResendGetSelectiveReport();
        store.Settle();
        Assert.Equal(2, store.server.Asked.Count(call => call.StartsWith("POST /report/")));
    }

    /// <summary>
    /// The two rows are battles against camps, one won and one lost. Both count as news, but just
    /// the won one pays: 75 gold, with one gold animation.
    /// </summary>
    [Fact]
    public void A_mixed_answer_is_sorted_and_a_beaten_camp_pays()
    {
        var camp = new MaraudersData { position = new(14, 20), level = 3 };
        store.hub.pveManager.listCampPos[camp.position] = camp;
        var gold = store.test.Hear(Events.AnimatedGoldLoc);
        double before = store.me.gold;
        var row = new HttpCode { code = 200 };
        Intake.OnGetSelectiveReport(
            new(
                row,
                """[{"_id":"p","mrd":3,"fW":true,"fA":50,"tD":"2024-03-05T11:00:00.000Z","fG":{"re":75,"sa":0}},{"_id":"x","mrd":9,"fW":false,"fA":5}]"""
            ),
            false
        );
        Assert.Equal(before + 75, store.me.gold);
        Assert.Single(gold);
        Assert.Equal(2, News);
    }
}
