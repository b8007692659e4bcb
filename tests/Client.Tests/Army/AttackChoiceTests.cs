/*
 * Walks through the choice of attacker and target up to the screen that confirms an attack or a
 * raid. The constructor builds a map with two cities of the player, an enemy, a clan mate and a
 * camp, then starts the state machine. Tap, Press and Click stand for the player's acts; the tests
 * then read the state's name and `attack` or `raid` of the action controller. Tap and Press let
 * four steps pass, while after Click a test draws, steps or settles by itself where the screen has
 * to catch up.
 */
namespace Vardholm.Client.Tests;

/// <summary>From the first tap on the map to the screen that asks for confirmation.</summary>
public sealed class AttackChoiceTests : IDisposable
{
    /// <summary>
    /// Home lies 3 tiles from `foe` and `second` lies 6, on the other side, so between equal armies
    /// Home is the nearer choice.
    /// </summary>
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

    void Click(string button) => map.test.Do(((Button)map.test.scene.Find(button)!).Click);

    [Fact]
    public void The_target_may_be_chosen_after_the_city_that_attacks_or_before()
    {
        Tap(TestStore.Home);
        Press(Triggers.AttackButton);
        Tap(foe);
        Check(TestStore.Home);
        Press(Triggers.ExitClick);
        // Now the target comes first and no attacker is tapped: Home and `second` both have 50
        // soldiers, and the nearer one is expected.
        Tap(foe);
        Press(Triggers.AttackFromTarget);
        Check(TestStore.Home);

        void Check(Loc from)
        {
            var attack = map.hub.actionController.attack!;
            Assert.Equal("ConfirmAttack", map.hub.fsmController.State);
            Assert.Equal((from, foe), (attack.From.cubePosition, attack.Target.cubePosition));
            // The path runs backwards, as PathFinder gives it: the target first, the sending city
            // last.
            Assert.Equal((foe, from), (attack.Path[0], attack.Path[^1]));
        }
    }

    /// <summary>
    /// Near and far are the armies of Home and `second`. Against 10 both win, so the nearer goes;
    /// against 3000 the 5000 are not counted as enough, so the 9000 go; with 20 and 10 nobody wins,
    /// and the larger army goes, which is the near one.
    /// </summary>
    [Theory]
    [InlineData(5000, 9000, 10, true)]
    [InlineData(5000, 9000, 3000, false)]
    [InlineData(20, 10, 3000, true)]
    public void The_nearest_army_that_wins_is_proposed_or_the_largest(double near, double far, long inside, bool isNear)
    {
        (map.store.GetCity(TestStore.Home)!.armyAmount, map.store.GetCity(second)!.armyAmount) = (near, far);
        map.store.SetLastKnowArmiesByCityPosition(foe, inside, Utils.dateNow);
        Tap(foe);
        Press(Triggers.AttackFromTarget);
        Assert.Equal(isNear ? TestStore.Home : second, map.hub.actionController.attack!.From.cubePosition);
        Click("SendingCity");
        map.test.Do(map.test.scene.Draw); // rows come once the list has its size
        Click("SourceCity");
        // The click is expected to pick the larger army, whatever was proposed: in the first case
        // Home is proposed with 5000, and the choice changes to `second` with 9000.
        Assert.Equal(map.store.GetCity(near > far ? TestStore.Home : second)!.name, ((PlainButton)map.test.scene.Find("SendingCity")!).Text);
    }

    [Fact]
    public void By_arrival_a_small_army_leads_though_it_comes_from_farther_away()
    {
        // By TravelRules.SizeFactor 1e6 soldiers take five multiplications and the 50 of `second`
        // only one, which is to outweigh 3 tiles against 6.
        map.store.GetCity(TestStore.Home)!.armyAmount = 1e6; // large armies are slow
        map.store.GetCity(second)!.name = "Far";
        Tap(foe);
        Press(Triggers.AttackFromTarget);
        foreach (var button in (string[])["SendingCity", "SourcesByWay"])
        {
            Click(button);
            map.test.Do(map.test.scene.Draw); // rows come once the list has its size
        }
        Click("SourceCity");
        Assert.Equal("Far", ((PlainButton)map.test.scene.Find("SendingCity")!).Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_sending_city_can_be_tapped_on_the_map_instead(bool isCamp)
    {
        var actions = map.hub.actionController;
        Tap(isCamp ? camp : foe);
        Press(Triggers.AttackFromTarget);
        var proposed = From();
        // The city that was not proposed comes first, so each tap has to change the choice: once
        // away from the proposal and once back to it.
        foreach (var chosen in (Loc[])[proposed == second ? TestStore.Home : second, proposed])
        {
            Click("SendingCity");
            map.test.Do(map.test.scene.Draw);
            Click("SourceOnMap");
            map.test.Step(4);
            Assert.Equal(isCamp ? "ChooseAttackerForCamp" : "ChooseAttacker", map.hub.fsmController.State);
            Tap(chosen);
            Assert.Equal(isCamp ? "ConfirmMarauderAttack" : "ConfirmAttack", map.hub.fsmController.State);
            Assert.Equal((chosen, isCamp ? camp : foe), (From(), isCamp ? actions.raid!.Target.position : actions.attack!.Target.cubePosition));
        }

        Loc From() => (isCamp ? actions.raid!.From : actions.attack!.From).cubePosition;
    }

    /// <summary>A battle at the city that sends them ends while the player ponders.</summary>
    [Theory]
    [InlineData(false, 20, "me")]
    [InlineData(true, 20, "me")]
    [InlineData(false, 0, "me")]
    [InlineData(false, 900, "foe")]
    [InlineData(true, 900, "foe")]
    public void No_soldiers_are_offered_that_have_fallen(bool isCamp, double left, string owner)
    {
        map.server.Answer("/player/getPveReward", "1");
        map.server.Answer("/tile/city/by-multibox/", "[]");
        map.store.GetCity(foe)!.level = 20;
        Tap(second);
        Press(Triggers.AttackButton);
        Tap(isCamp ? camp : foe);
        map.Settle();
        Assert.EndsWith("50", Soldiers());
        // An attack on a city asks a question first, and the losses come while it is open; for a
        // raid they come on the confirmation screen itself.
        if (!isCamp)
            Click("ConfirmAttack"); // which is asked whether he means it
        var city = map.store.GetCity(second)!;
        (city.armyAmount, city.player_id) = (left, owner);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        map.Settle();
        if (!isCamp)
            map.test.Do(map.hub.popup.guiPopup.yesBtn.Click);
        // Only an own city with soldiers left may still send. Otherwise a popup must be open and
        // the choice given up; with 20 left the screen stays and shows the new number.
        bool canSend = owner == "me" && left > 0;
        Assert.Equal(!canSend, map.hub.popup.PopupIsActive);
        Assert.Equal(canSend ? $"Confirm{(isCamp ? "Marauder" : "")}Attack" : "NeutralState", map.hub.fsmController.State);
        if (canSend)
            Assert.EndsWith(" 20", Soldiers());

        string Soldiers() => ((Label)map.test.scene.Find("SoldiersToSend")!).Text;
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
        // Without soldiers at Home, `second` is the one city left to propose, so the same check
        // fits both ways.
        map.store.GetCity(TestStore.Home)!.armyAmount = 0;
        Tap(camp);
        Press(Triggers.AttackFromTarget);
        Check();

        void Check()
        {
            var raid = map.hub.actionController.raid!;
            Assert.Equal("ConfirmMarauderAttack", map.hub.fsmController.State);
            Assert.Equal((second, camp), (raid.From.cubePosition, raid.Target.position));
            // Cleared, so that the second check cannot pass on the raid of the first.
            map.hub.actionController.raid = null;
        }
    }
}
