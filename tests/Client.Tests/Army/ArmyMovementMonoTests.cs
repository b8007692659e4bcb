/*
 * Checks how marching armies appear on the map, from the creation of a movement until it arrives,
 * is forgotten or gets new dates. March puts one movement into both the store and the scene; most
 * tests then let time pass with Wait and ask IsMarching whether its node is still active. Each
 * case works on its own TestStore, as xUnit creates the class anew for it, and Dispose ends that
 * store.
 */
namespace Vardholm.Client.Tests;

public sealed class ArmyMovementMonoTests : IDisposable
{
    static readonly Loc target = new(16, 20);
    readonly TestStore game = new();

    public void Dispose() => game.Dispose();

    ActionController Orders => game.hub.actionController;

    /// <summary>From home to the target, or back.</summary>
    PvpMovementData March(string id, double seconds, string realId = "", bool home = false)
    {
        // The path starts with the goal, so `path[0]` is also `toLoc`: outward it runs from
        // (16,20) down to (10,20), and with `home` the other way round.
        Loc[] path = [.. Enumerable.Range(0, 7).Select(i => new Loc(home ? 10 + i : 16 - i, 20))];
        var movement = new PvpMovementData
        {
            _id = id,
            realId = realId,
            path = path,
            fromArmy = 50,
            fromPlayer = home ? null : game.me,
            toLoc = path[0],
            fromDate = Utils.DateToString(Utils.dateNow),
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(seconds)),
        };
        game.store.AddMovements(movement);
        Orders.CreateMovementInScene(movement, home ? ArmyMovementMono.Type.ToEnemy : ArmyMovementMono.Type.From);
        return movement;
    }

    /// <summary>
    /// False both for an army that the controller does not know and for one whose node is switched
    /// off.
    /// </summary>
    bool IsMarching(string id) => Orders.GetArmyMovementMono(id) is { Node.Active: true };

    [Fact]
    public void An_army_arrives_in_time_and_its_report_is_awaited()
    {
        game.store.UpdateCity(TestStore.City(target, "rival"), true);
        March("m", 5);
        March("late", -3);
        game.test.Wait(4.5);
        Assert.True(IsMarching("m"));
        Assert.False(IsMarching("late"));
        game.test.Wait(1);
        Assert.False(IsMarching("m"));
        Assert.Empty(game.store.dataMovements.from);
        Assert.True(game.test.scene.First<PendingReportController>()!.ContainMovementId("m", out _));
        Assert.NotEmpty(game.hub.gameGraphics.Node.All<MapEffect>());
    }

    [Fact]
    public void A_battle_that_was_told_while_the_window_was_minimised_is_not_awaited()
    {
        game.store.UpdateCity(TestStore.City(target, "rival"), true);
        March("m", 5);
        // The report bears the id of the movement, which is how the two are matched: nothing is
        // left to wait for on arrival.
        game.store.AddReport(new() { _id = "m", endDate = Utils.dateNow });
        game.test.Wait(6);
        Assert.Equal((false, false), (IsMarching("m"), game.hub.pendingReports.IsWaiting));
    }

    [Fact]
    public void A_speed_up_reaches_all_parts_of_a_regroup()
    {
        March("a", 60, "all");
        March("b", 90, "all");
        March("c", 60);
        var soon = Utils.DateToString(Utils.dateNow.AddSeconds(2));
        // The first entry must reach a and b through their `realId`. The second has an empty id,
        // just as c has an empty `realId`, and must not match it.
        UIEventManager.TriggerEvent(Events.RefreshMovementMono, $$"""[{"id":"all","t":"{{soon}}"},{"id":"","t":"{{soon}}"}]""");
        game.test.Wait(3);
        Assert.Equal((false, false, true), (IsMarching("a"), IsMarching("b"), IsMarching("c")));
    }

    /// <summary>Its lord's raiders halt while he is not at his screen: the server moves both dates.</summary>
    [Fact]
    public void An_attack_that_waits_for_an_idle_player_waits_on_the_map_too()
    {
        game.store.UpdateCity(TestStore.City(target, "foe", id: "a"), true);
        March("m", 60, home: true);
        game.test.Wait(20);
        var place = Orders.GetArmyMovementMono("m")!.Place;
        game.test.Wait(30);
        // The army had walked 20 of its 60 seconds when its place was noted. After 30 more the new
        // dates again say 20 gone and 40 left, so it belongs back at the same place.
        var (start, end) = (Utils.DateToString(Utils.dateNow.AddSeconds(-20)), Utils.DateToString(Utils.dateNow.AddSeconds(40)));
        game.test.Do(() =>
            game.hub.synchronizer.RefreshMovementEvent(
                $$"""[{"_id":"m","fP":"foe","fC":["a"],"fRA":[50],"tC":["home"],"path":[[[10,20],[16,20]]],"fD":"{{start}}","tD":"{{end}}"}]"""
            )
        );
        game.Settle();
        Assert.InRange(System.Numerics.Vector3.Distance(place, Orders.GetArmyMovementMono("m")!.Place), 0, .2f);
    }

    [Fact]
    public void An_attack_on_a_city_that_has_been_lost_is_forgotten()
    {
        March("m", 60, home: true);
        game.test.Wait(.5);
        Assert.True(IsMarching("m"));
        // Only the owner changes here and the test sends no event; the army must be gone after the
        // short wait that follows.
        game.store.GetCity(TestStore.Home)!.player_id = "rival";
        game.test.Wait(.2);
        Assert.False(IsMarching("m"));
        Assert.Empty(game.store.dataMovements.to);
        Assert.False(game.test.scene.First<PendingReportController>()!.ContainMovementId("m", out _));
    }

    [Fact]
    public void An_army_stays_that_of_its_lord_when_the_city_that_it_left_falls()
    {
        game.store.UpdateCity(TestStore.City(target, "me", id: "taken"), true);
        // Each army now starts from a city that belongs to the other side, so judging by the owner
        // of that city would give the wrong answer twice.
        game.store.GetCity(TestStore.Home)!.player_id = "rival";
        March("mine", 60);
        March("theirs", 60, home: true);
        Assert.Equal((true, false), (Orders.GetArmyMovementMono("mine")!.IsMyAttack, Orders.GetArmyMovementMono("theirs")!.IsMyAttack));
    }

    [Fact]
    public void The_tutorial_stops_an_army_for_a_while()
    {
        March("m", 5);
        game.test.Wait(2);
        UIEventManager.TriggerEvent(Events.TUTORIAL_WAIT_ATTACK, "m");
        game.test.Wait(10);
        Assert.True(IsMarching("m"));
        // The same event lets it go on. It had walked 2 of its 5 seconds, so 3 are left: after 2.5
        // it still marches, after 3.5 it is gone.
        UIEventManager.TriggerEvent(Events.TUTORIAL_WAIT_ATTACK, "m");
        game.test.Wait(2.5);
        Assert.True(IsMarching("m"));
        game.test.Wait(1);
        Assert.False(IsMarching("m"));
    }

    [Fact]
    public void Of_armies_side_by_side_the_most_urgent_one_is_labelled()
    {
        game.test.hub.camController.GoToPosition(new(13, 20));
        March("late", 90);
        March("soon", 60);
        Assert.Equal(["soon"], Labelled());
        // An enemy's attack is labelled although it arrives last, after 120 seconds.
        March("attack", 120, home: true);
        Assert.Contains("attack", Labelled());

        List<string> Labelled()
        {
            game.test.Step(2);
            return [.. Orders.movementsHandler.CurrentMovements.Values.Where(army => army.IsLabelled).Select(army => army.id).Order()];
        }
    }

    [Fact]
    public void Every_army_of_the_store_is_seen_once()
    {
        March("mine", 60);
        March("theirs", 60, home: true);
        // March has already put both into the scene, so they are taken out first; the store still
        // has them for CreateAllSavedMovement, whose second call must add nothing.
        Assert.Equal(2, Forget());
        Orders.CreateAllSavedMovement();
        Orders.CreateAllSavedMovement();
        Assert.Equal(2, Orders.movementsHandler.Count);
        Assert.Equal(
            (ArmyMovementMono.Type.From, ArmyMovementMono.Type.ToEnemy),
            (Orders.movementsHandler.GetType("mine"), Orders.movementsHandler.GetType("theirs"))
        );

        int Forget()
        {
            var known = Orders.movementsHandler.CurrentMovements.Keys.ToList();
            known.ForEach(Orders.RemoveMovementHandler);
            return known.Count;
        }
    }

    /// <summary>
    /// Some rows sit on both sides of a limit: 999 is still kind 1 and 1000 already kind 2. The
    /// lower bound belongs to a kind, the upper one no longer does.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(999, 1)]
    [InlineData(1e3, 2)]
    [InlineData(999_999, 2)]
    [InlineData(999_999_999, 3)]
    [InlineData(1e9, 4)]
    [InlineData(1e10, 5)]
    [InlineData(1e18, 5)]
    public void Each_size_of_an_army_has_its_dust(double army, int kind)
    {
        var dust = ArmyParticlesSettingsDataBaseSO.Of(army, ArmyMovementParticles.SizeOf(army));
        Assert.Same(ArmyParticlesSettingsDataBaseSO.DB[kind], dust);
        Assert.True(army >= dust.armyArray[0] && army < dust.armyArray[1]);
    }
}
