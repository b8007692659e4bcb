/*
 * Checks the marches that the tutorial plays without the server. TutorialMovements moves an army
 * over simulated time and then delivers a report written in advance, while steps collects the
 * triggers sent to the tutorial. The first test follows a scout to its report; the second an enemy
 * attack that stops on its way and goes on when told to.
 */
namespace Vardholm.Client.Tests;

public sealed class TutorialMovementTests : IDisposable
{
    static readonly Loc target = new(13, 20);
    readonly TestStore game = new();
    readonly List<string> steps;
    readonly CityData home,
        neutral;

    public TutorialMovementTests()
    {
        // Listening starts before any march, so that the first trigger is not missed.
        steps = game.test.Hear(Events.TutorialSetTrigger);
        game.store.UpdateCity(TestStore.City(target, type: TileTypes.NeutralCity), true);
        (home, neutral) = (game.store.GetCity(TestStore.Home)!, game.store.GetCity(target)!);
        home.armyAmount = 200;
    }

    public void Dispose() => game.Dispose();

    TutorialMovements Movements => game.hub.tutorialController.movements;

    /// <summary>
    /// The player is the attacker and gains 5 XP, by which the tests see whether a report was
    /// rewarded.
    /// </summary>
    PvpBattleReportData Report(string id, Loc at) =>
        new()
        {
            _id = id,
            toLoc = at,
            fromArmyBefore = 1,
            fromPlayerData = new() { _id = "me" },
            fromXP = 5,
            endDate = Utils.dateNow,
        };

    [Fact]
    public void A_scout_brings_its_written_report_after_its_way()
    {
        Movements.CreateTutorialMovement(new(home, neutral, HexPath.Rebuild([target, TestStore.Home])), 1, 4, Report("scout", target));
        // The single scout leaves the 200 soldiers at once, not on arrival.
        Assert.Equal(199, home.armyAmount);
        game.test.Wait(4.5);
        // The way takes 4 seconds, yet at 4.5 there is no report; it is there by 6.
        Assert.Empty(game.store.pvpBattleReport);
        game.test.Wait(1.5);
        Assert.Equal("scout", Assert.Single(game.store.pvpBattleReport)._id);
        Assert.Equal((5, 1), (game.me.xp, game.hub.notifUI.GetNotification(Badges.BattleReport)));
        Assert.Equal(["GettingReport"], steps);
        // Ten more seconds are enough to show that the server is not asked for a report it does
        // not know.
        game.test.Wait(10);
        game.Settle();
        Assert.DoesNotContain(game.server.Asked, call => call.StartsWith("POST /report/"));

        // With false the report is stored as a second one, but the XP stays at 5.
        Movements.CreateFakeReport(Report("earlier", target), false);
        Assert.Equal((2, 5), (game.store.pvpBattleReport.Count, game.me.xp));
    }

    [Fact]
    public void The_enemy_waits_half_way_until_the_tutorial_lets_it_go_on()
    {
        // The march, its report and the event that releases it share this id.
        const string id = "TUTORIAL_ENEMY_ATTACK_ID";
        var attack = new PvpMovementData
        {
            _id = id,
            fromArmy = 50,
            fromCity = neutral,
            path = [.. Enumerable.Range(10, 4).Select(x => new Loc(x, 20))],
            toLoc = TestStore.Home,
            fromDate = Utils.DateToString(Utils.dateNow),
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(4)),
        };
        // The icon starts hidden, so its showing after 2.5 seconds is the work of the attack, and
        // RestartFalseAttack hides it again.
        var icon = new Stack { Active = false };
        Movements.CreateTutorialNeutralAttack(attack, 4, Report(id, TestStore.Home), icon);
        game.test.Wait(2.5);
        Assert.Equal((true, -1), (icon.Active, neutral.armyAmount));
        // 20 seconds are far beyond the 4 of the whole way, so the army stands still, and the
        // pause was told just once.
        game.test.Wait(20);
        Assert.Equal(["OnBoardingAttackPaused"], steps);
        Assert.True(game.hub.actionController.GetArmyMovementMono(id)!.isMovementPause);

        UIEventManager.TriggerEvent(Events.TUTORIAL_WAIT_ATTACK, id);
        Movements.RestartFalseAttack();
        Assert.False(icon.Active);
        // About half the way is left, so 4 seconds suffice for the army to arrive, bring its
        // report and leave the scene.
        game.test.Wait(4);
        Assert.Equal(["OnBoardingAttackPaused", "GettingReport"], steps);
        Assert.Null(game.hub.actionController.GetArmyMovementMono(id));
    }
}
