/*
 * Opens the ring of actions around an own city and checks which buttons it shows, what they refuse
 * and where it lies on the screen. Tests set levels, soldiers or gold on the shared store, tap the
 * city and then read or click the buttons by name. Changes made while the ring is open need a step
 * or a wait before the next click or check.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client.Tests;

public sealed class CityRingTests : CityScreen
{
    /// <summary>
    /// Scouting needs player level 15, regrouping needs that and city level 30: 60 with 14 gives
    /// neither. A commander opens both even at level 1.
    /// </summary>
    [Theory]
    [InlineData(30, 15, false, true, true)]
    [InlineData(29, 15, false, true, false)]
    [InlineData(29, 15, true, true, true)]
    [InlineData(60, 14, false, false, false)]
    [InlineData(1, 1, true, true, true)]
    public void Power_actions_come_with_levels_or_the_commander(int city, int player, bool commander, bool scout, bool regroup)
    {
        (Home.level, store.me.level) = (city, player);
        // The commander counts while his date lies ahead, so one hour more or less switches him on
        // or off.
        store.me.dateCommander = Utils.dateNow.AddHours(commander ? 1 : -1);
        Tap(Home);
        Assert.Equal("CityRing", State);
        Assert.Equal((scout, regroup), (Sees("PowerScout"), Sees("Regroup")));
        // The price shows when there is no commander. Where the button itself is missing, its
        // price says nothing, and the second half lets that row pass.
        Assert.Equal(!commander, Find<RingButton>("PowerScout").Price.Active || !scout);
    }

    [Fact]
    public void A_city_without_soldiers_says_why_it_cannot_attack()
    {
        // More than nothing, but less than one whole soldier. The blocked button still takes the
        // click, to give its reason, and the ring stays open.
        Home.armyAmount = .6;
        Tap(Home);
        Assert.True(Find<RingButton>("Attack").Blocked);
        Click("Attack");
        Assert.True(store.hub.popup.PopupIsActive);
        Assert.Equal("CityRing", State);
    }

    /// <summary>
    /// The sign belongs to the city whose ring is open; the same growth elsewhere shows none.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_new_level_rises_over_the_city_that_has_it(bool isChosen, int signs)
    {
        var other = Add(new(14, 20), "me");
        store.me.gold = 1000;
        Tap(Home);
        store.hub.cityGrowth.Click(isChosen ? Home : other);
        store.test.Step();
        Assert.Equal(signs, store.hub.mapDrawer.Node.All<TxtUpgradeCity>().Count());
    }

    [Fact]
    public void Levels_are_bought_with_gold_and_while_no_order_is_under_way()
    {
        store.me.gold = 0;
        Tap(Home);
        Click("LevelUp");
        // Lack of gold brings the light floating notice, not the popup, and the level stays at 1.
        Assert.Equal((1, true, false), (Home.level, Sees("FloatingPopUp"), store.hub.popup.PopupIsActive));
        store.me.gold = 1000;
        store.test.Step();
        Click("LevelUp");
        Assert.Equal(2, Home.level);
        // Gold is still at hand, so it is the event alone that makes the next click count for
        // nothing until AllowUpgrade comes.
        UIEventManager.TriggerEvent(Events.BlockUpgrade);
        store.test.Step();
        Click("LevelUp");
        Assert.Equal(2, Home.level);
        UIEventManager.TriggerEvent(Events.AllowUpgrade);
        store.test.Step();
        Click("LevelUp");
        Assert.Equal(3, Home.level);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(9, 0)]
    [InlineData(-9, 0)]
    [InlineData(6, 12)]
    [InlineData(-6, -12)]
    public void Wherever_the_city_lies_the_map_makes_room_for_the_ring(int x, int y)
    {
        UIEventManager.TriggerEvent(Events.RefreshIconsOnInitGame);
        // The camera is moved off the city, which puts it to one side of the view; the second of
        // waiting after the tap gives the map time to shift.
        store.hub.camController.GoToPosition(TestStore.Home + new Loc(x, y));
        store.test.Step(2);
        Tap(Home);
        store.test.Wait(1);
        var hud = store.test.scene.First<HudRoom>()!;
        foreach (var name in (string[])["LevelUp", "Attack", "CityInfo"])
        {
            var button = Find<RingButton>(name);
            // Centre is in pixels, so it is divided by the density before half the size is taken
            // off to reach the upper left corner. At density 2, a centre of 200 and a width of 40
            // give a left edge of 80.
            var at = button.Centre / button.Canvas!.Density - new Vector2(button.Box.Width, button.Box.Height) / 2;
            var place = SKRect.Create(at.X, at.Y, button.Box.Width, button.Box.Height);
            Assert.True(button.Canvas.Box.Contains(place), $"{name} is not to be seen");
            Assert.False(hud.Covers(place), $"the HUD lies over {name}");
        }
    }

    [Fact]
    public void Opening_it_again_while_it_closes_keeps_it_open()
    {
        Tap(Home);
        store.test.Wait(.5);
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        // Two steps are too short for the closing to end. The ring is opened again in the middle
        // of it, and what is left of the closing must not hide it afterwards.
        store.test.Step(2);
        Tap(Home);
        store.test.Wait(.5);
        Assert.True(Sees("CityActionPanel"));
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        store.test.Wait(.5);
        Assert.False(Sees("CityActionPanel"));
    }

    [Fact]
    public void The_ring_of_a_city_that_falls_closes()
    {
        Tap(Home);
        // No event is raised, so the ring has to notice the new owner by itself.
        Home.player_id = "foe";
        store.test.Wait(.5);
        Assert.Equal(("NeutralState", false), (State, Sees("CityActionPanel")));
    }
}
