namespace Vardholm.Client.Tests;

/// <summary>From the first tap on the map to the screen that asks for confirmation.</summary>
public sealed class AttackChoiceTests : IDisposable
{
    static readonly Loc foe = TestStore.Home + new Loc(3, 0),
        mate = TestStore.Home + new Loc(0, 3),
        second = TestStore.Home + new Loc(-3, 0),
        camp = TestStore.Home + new Loc(0, -3);
    readonly TestMap map = new();

    public AttackChoiceTests()
    {
        var centre = RegionGrid.CentreOf(TestStore.Home);
        map.server.Answer("/city/owner", """{"_id":"foe"}""");
        map.store.regions.ramRegionLocs.Add(centre);
        map.Build(new TestRegion(centre).Land(TestStore.Home, 4));
        map.store.GetCity(TestStore.Home)!.armyAmount = 50;
        map.store.UpdateCity(TestStore.City(foe, "foe"), true);
        map.store.UpdateCity(TestStore.City(mate, "mate"), true);
        map.store.UpdateCity(TestStore.City(second, "me", army: 50), true);
        map.store.player.clan_id = "ours";
        map.store.MyClan = new() { id = "ours" };
        map.store.MyClan.members.Add(new(new() { _id = "mate" }, MemberData.Role.MEMBER, []));
        map.hub.pveManager.listCampPos[camp] = new() { position = camp, level = 3 };
        map.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        map.test.Step(4);
    }

    public void Dispose() => map.Dispose();

    void Tap(Loc at)
    {
        map.test.Do(() => map.hub.actionController.ClicOnTile(at));
        map.test.Step(4);
    }

    void Press(string trigger)
    {
        map.hub.fsmController.SetTrigger(trigger);
        map.test.Step(4);
    }

    [Fact]
    public void The_target_may_be_chosen_after_the_city_that_attacks_or_before()
    {
        Tap(TestStore.Home);
        Press(Triggers.AttackButton);
        Tap(foe);
        Check(TestStore.Home);
        Press(Triggers.ExitClick);
        Tap(foe);
        Press(Triggers.AttackFromTarget);
        Tap(second);
        Check(second);

        void Check(Loc from)
        {
            var attack = map.hub.actionController.attack!;
            Assert.Equal("ConfirmAttack", map.hub.fsmController.State);
            Assert.Equal((from, foe), (attack.From.cubePosition, attack.Target.cubePosition));
            Assert.Equal((foe, from), (attack.Path[0], attack.Path[^1]));
        }
    }

    [Fact]
    public void A_camp_is_raided_from_the_chosen_city_even_after_a_tap_on_an_ally()
    {
        Tap(second);
        Press(Triggers.AttackButton);
        Tap(mate);
        Assert.Equal("ChooseTarget", map.hub.fsmController.State);
        Tap(camp);
        Check();
        Press(Triggers.ExitClick);
        Tap(camp);
        Press(Triggers.AttackFromTarget);
        Tap(second);
        Check();

        void Check()
        {
            var raid = map.hub.actionController.raid!;
            Assert.Equal("ConfirmMarauderAttack", map.hub.fsmController.State);
            Assert.Equal((second, camp), (raid.From.cubePosition, raid.Target.position));
            map.hub.actionController.raid = null;
        }
    }
}
