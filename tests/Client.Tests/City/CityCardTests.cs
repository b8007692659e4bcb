/*
 * Taps foreign cities on the map and checks what the card that opens offers, and when it closes. A
 * test registers the owner with Player, adds the city and then taps it; the inherited store holds
 * the world, the test server and the state machine behind State. Tap steps the scene afterwards,
 * so checks can follow it directly, whereas a trigger set by hand needs steps of the test's own.
 */
namespace Vardholm.Client.Tests;

public sealed class CityCardTests : CityScreen
{
    static readonly Loc there = new(20, 20);

    bool HasScout => !Find<RingButton>("Scout").Blocked;

    /// <summary>
    /// Both limits are tried from either side, with one condition failing at a time: 1 soldier is
    /// too few though 10 tiles are near enough, and 76 tiles are too far though 500 soldiers wait.
    /// 1.5 soldiers at 75 tiles still pass.
    /// </summary>
    [Theory]
    [InlineData(500, 10, true)]
    [InlineData(1, 10, false)]
    [InlineData(1.5, 75, true)]
    [InlineData(500, 76, false)]
    public void A_scout_leaves_from_a_near_city_with_a_soldier_to_spare(double army, int away, bool can)
    {
        Home.armyAmount = army;
        Player("foe");
        Tap(Add(TestStore.Home + new Loc(away, 0), "foe"));
        Assert.Equal("EnemyCityCard", State);
        Assert.Equal(can, HasScout);
    }

    [Fact]
    public void A_scout_without_a_road_is_refused_with_a_reason()
    {
        Player("foe");
        Tap(Add(TestStore.Home + new Loc(10, 0), "foe")); // no land is known, so no road leads there
        // With 500 soldiers at home and 10 tiles to go the button is not blocked, as the theory
        // above shows, so the refusal has to come from the click itself.
        Click("Scout");
        Assert.True(store.hub.popup.PopupIsActive);
    }

    [Theory]
    [InlineData(TileTypes.OwnedCity, "", true)]
    [InlineData(TileTypes.MainCity, "", false)]
    [InlineData(TileTypes.OwnedCity, "ours", false)]
    public void Main_cities_and_those_of_the_clan_are_not_attacked(int type, string clan, bool can)
    {
        store.me.clan_id = "ours";
        store.store.MyClan = new() { id = "ours" };
        Player("foe", clan);
        // A clanmate is entered twice, in his own clan_id and in the member list of MyClan, so
        // that both sources agree whichever is read.
        if (clan != "")
            store.store.MyClan.members.Add(new(new() { _id = "foe" }, MemberData.Role.MEMBER, []));
        Tap(Add(there, "foe", type));
        Assert.Equal((can, can, true), (Sees("Scout"), Find<RingButton>("Scout").Active, Sees("CityInfo")));
    }

    /// <summary>From afar the map still shows the court where it was.</summary>
    [Fact]
    public void A_city_that_the_court_has_left_can_be_attacked()
    {
        Player("foe");
        var city = Add(there, "foe", TileTypes.MainCity);
        // The store still holds a MainCity here. The answer carries the same id and owner but
        // another type, and once Settle has let it arrive the card must offer the scout.
        store.server.Answer("/tile/city/by-multibox/", $$"""[{"l":[20,20],"r":[0,0],"t":8,"c":{"_id":"{{city._id}}","p":"foe" } }]""");
        Tap(city);
        store.Settle();
        Assert.True(Sees("Scout"));
    }

    [Fact]
    public void Only_a_report_on_the_present_owner_is_offered()
    {
        Player("foe");
        var city = Add(there, "foe");
        // This report is about the same place but a former owner, so the position alone must not
        // be enough to offer it.
        store.store.pvpBattleReport.Add(
            new()
            {
                toLoc = there,
                toPlayerData = new() { _id = "old" },
            }
        );
        Tap(city);
        Assert.False(Sees("CityReport"));
        store.store.pvpBattleReport.Add(
            new()
            {
                toLoc = there,
                toPlayerData = new() { _id = "foe" },
            }
        );
        store.store.SetLastKnowArmiesByCityPosition(there, 700, Utils.dateNow);
        // No step follows, so the card has to refresh within the event itself. The 700 comes from
        // the last known army, as the city was added with 0 soldiers.
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities); // the card is still open
        Assert.True(Sees("CityReport"));
        Assert.Contains(Gallery.Labels(Find<MapRing>("CityInfosPanel")), label => label.Text.StartsWith("700"));
    }

    [Fact]
    public void It_closes_when_the_city_is_taken()
    {
        Player("foe");
        var city = Add(there, "foe");
        Tap(city);
        // The owner is changed in the stored city without any notice; the event makes the card
        // look again, and the two steps let the state change.
        city.player_id = "me";
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        store.test.Step(2);
        Assert.Equal("NeutralState", State);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nobody_need_choose_where_to_leave_from(int cities)
    {
        // The second city has 10 soldiers, so there is a real choice of where to leave from, and
        // still no question may be asked.
        if (cities > 1)
            Add(new(25, 25), "me", army: 10);
        Player("foe");
        Tap(Add(there, "foe"));
        store.hub.fsmController.SetTrigger(Triggers.AttackFromTarget);
        store.test.Step(3);
        // Without a known road the attack ends there, but the city was taken.
        Assert.Equal("NeutralState", State);
        Assert.True(store.hub.popup.PopupIsActive);
    }
}
