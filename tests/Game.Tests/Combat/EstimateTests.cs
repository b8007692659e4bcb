/*
 * Compares what the client foretells of a battle with what comes of it on the server: winner,
 * losses, experience and travel time for a city, gold and prisoners for a camp. Choose opens the
 * confirmation for a target and Click presses the buttons on it by name. The forecast is always
 * noted before the order is confirmed, then the test waits for the report and compares. Both tests
 * begin in the neutral state that the constructor waits for.
 */
using Vardholm.Client;
using Vardholm.Engine;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

/// <summary>What the screens promise before a battle, against what the real server makes of it. All is done through the screens.</summary>
public sealed class EstimateTests : IDisposable
{
    readonly LiveGame game = new();

    public EstimateTests()
    {
        game.Load();
        game.Until(() => Hub.fsmController.IsInState("NeutralState"));
    }

    public void Dispose() => game.Dispose();

    GameManager Hub => game.Hub;
    GameData Store => Hub.gameData;
    CityData Home => Store.GetCity(Store.player.mainCityLoc)!;

    void Enter(string state) => game.Until(() => Hub.fsmController.IsInState(state));

    /// <summary>
    /// The confirmation is the name of the state to wait for, which differs between a city and a
    /// camp.
    /// </summary>
    void Choose(Loc target, string confirmation)
    {
        game.Do(() => Hub.actionController.ClicOnTile(Home.cubePosition));
        Enter("CityRing");
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.AttackButton));
        Enter("ChooseTarget");
        game.Do(() => Hub.actionController.ClicOnTile(target));
        Enter(confirmation);
    }

    void Click(string name)
    {
        Button? button = null;
        // The button is looked up again at each turn, as the screen may not be there yet or the
        // button may not answer yet. When the wait ends, button holds the one that does.
        game.Until(() => (button = game.Scene.Find(name) as Button) is { Answers: true });
        game.Do(() => button!.Click());
    }

    [Fact]
    public void A_conquest_brings_what_was_promised()
    {
        var target = Hex.Area(Home.cubePosition, 40)
            .Select(Store.GetCity)
            .OfType<CityData>()
            .Where(city => city.isNeutral && !city.isTemple && city.IsVisible())
            .MinBy(city => city.cubePosition.StepsTo(Home.cubePosition))!;
        Choose(target.cubePosition, "ConfirmAttack");
        for (int tenth = 0; tenth < 10; tenth++)
            Click("Fewer");
        Click("ConfirmAttack");
        Enter("NeutralState");
        game.Pass(() => Store.pvpBattleReport.Count == 1);

        Choose(target.cubePosition, "ConfirmAttack");
        for (int tenth = 0; tenth < 10; tenth++)
            Click("More");
        // A plan of the test's own from the same attack, set to the most soldiers, where the ten
        // clicks on More should have brought the screen. The number of soldiers on the march
        // confirms that both agree.
        var plan = new AttackPlan(Hub.actionController.attack!, null);
        plan.Choose(AttackPlan.Most);
        // Read before the click, because the battle changes the army and the player from which
        // they come.
        var (fight, experience, time) = (plan.Fight, plan.Experience, plan.Time);
        // The experience of the first battle is already in this number, so only that of the second
        // may be added.
        double before = Store.player.xp;
        Click("ConfirmAttack");
        Enter("NeutralState");
        var march = Assert.Single(Store.dataMovements.from.Values);
        Assert.Equal(plan.Soldiers, march.fromArmy);
        Assert.InRange((WireDate.Read(march.toDate) - WireDate.Read(march.fromDate) - time).TotalSeconds, -.01, .01);
        game.Pass(() => Store.pvpBattleReport.Count == 2);
        var report = Store.pvpBattleReport[0];
        // The report tells the army before and after but not the loss, which is the difference.
        Assert.Equal((fight.AttackerWins, fight.AttackerLoss), (report.hasWon, report.fromArmyBefore - report.fromArmyAfter));
        Assert.Equal(experience, report.fromXP);
        Assert.Equal(before + experience, Store.player.xp);
    }

    [Fact]
    public void A_raid_brings_the_gold_that_was_promised_and_ends_the_camp()
    {
        var camp = Hub.pveManager.listCampPos.Values.MinBy(camp => camp.level)!;
        int supplies = Store.player.pveSupplies;
        Choose(camp.position, "ConfirmMarauderAttack");
        // The labels are gathered once, but the wait below reads their text anew at each turn.
        var gold = Gallery.Labels(game.Scene.Find("ConfirmAttackMarauderPanel")!);
        double rate = 0;
        // Finds which share of the gold the screen promises. Any stops at the first match and rate
        // keeps the value tried last: if the text fits .5, then .25 has failed, .5 stays and .75
        // is not tried. Without a match the wait goes on.
        game.Until(() => new[] { .25, .5, .75, 1 }.Any(r => gold.Any(l => l.Text == NumberFormat.Format(CampRules.Gold(camp.power, rate = r)))));
        Click("ConfirmRaid");
        Enter("NeutralState");
        // The supplies are paid when the raid sets out, not when its report comes.
        Assert.Equal(supplies - Utils.GetSuppliesConsoForPve(camp.level), Store.player.pveSupplies);
        game.Pass(() => Store.pveBattleReport.Count == 1);
        var report = Store.pveBattleReport[0];
        // Gold and prisoners are worked out with the same rate that was read from the screen, so a
        // raid at another rate would fail here.
        Assert.Equal((true, CampRules.Gold(camp.power, rate)), (report.hasWon, report.goldPve.re));
        Assert.Equal(CampRules.Prisoners(camp.power, rate), report.goldPve.sa);
        Assert.False(camp.isAlive);
    }
}
