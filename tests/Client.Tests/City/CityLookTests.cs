/*
 * Checks which model a city or temple gets for its level, owner and distance, and how the lights
 * of a level-up gather and end. The models are compared by reference with those in MapArt, so an
 * equal copy would not do. The effect is driven by events that carry a city's id, after Show has
 * tied it to Home.
 */
namespace Vardholm.Client.Tests;

public sealed class CityLookTests : CityScreen
{
    /// <summary>
    /// The look is the level divided by 5 without remainder, held between 0 and 34: 24 gives 4, 25
    /// gives 5, -3 gives 0 and 9999 gives 34.
    /// </summary>
    [Theory]
    [InlineData(-3, 0)]
    [InlineData(4, 0)]
    [InlineData(24, 4)]
    [InlineData(25, 5)]
    [InlineData(9999, 34)]
    public void A_city_grows_every_5_levels_and_keeps_its_houses_when_it_is_conquered(int level, int look)
    {
        Home.level = level;
        var skins = store.hub.citySkinDataBase;
        Assert.Same(MapArt.Cities.cities[look], skins.GetMeshSO(Home));
        Assert.Same(MapArt.Cities.lodCity, skins.GetMeshSO(Home, true));
        Assert.Same(MapArt.Cities.cities[look], skins.GetMeshSOFromSkinAndLevel(77, Home, false));
        Home.cityType = TileTypes.NeutralCity;
        // A neutral city draws on the village models but keeps the same index.
        Assert.Same(MapArt.Villages.cities[look], skins.GetMeshSO(Home));
    }

    [Fact]
    public void Temples_tell_who_holds_them_from_everywhere()
    {
        var temple = Add(new(20, 20), "", TileTypes.GoldTemple);
        var skins = store.hub.citySkinDataBase;
        Assert.Same(MapArt.RuinedTemple, skins.GetMeshSO(temple, true));
        (temple.player_id, store.me.clan_id) = ("foe", "ours");
        Assert.Same(MapArt.HostileTemple, skins.GetMeshSO(temple, true));
        // Until now the owner had no player entry and the temple counted as hostile; sharing the
        // clan makes it friendly. The far view keeps these models apart, where an ordinary city
        // gets the common lodCity.
        Player("foe", "ours");
        Assert.Same(MapArt.FriendlyTemple, skins.GetMeshSO(temple, true));
    }

    [Fact]
    public void Level_ups_gather_lights_that_burst_or_vanish()
    {
        var effects = store.hub.cityGrowth.Effects;
        effects.Create(store.hub.mapDrawer.Node);
        var effect = effects.Show(Home)!;
        UIEventManager.TriggerEvent(Events.AddLevelUp, "home");
        UIEventManager.TriggerEvent(Events.AddLevelUp, "elsewhere");
        Assert.Equal(2, Charges());
        UIEventManager.TriggerEvent(Events.ExecuteLevelUp, "elsewhere");
        UIEventManager.TriggerEvent(Events.ExecuteLevelUp, "home");
        // After a burst the charges are gone at once but the effect stays active until it has
        // played out, within 3.2 seconds. A cancelled one vanishes immediately.
        Assert.Equal((0, true), (Charges(), effect.Node.Active));
        store.test.Wait(3.2);
        Assert.False(effect.Node.Active);
        // The burst has left the effect inactive, so it is woken and set up again before the
        // cancelling is tried.
        effect.Node.Active = true;
        effect.Setup(Home);
        UIEventManager.TriggerEvent(Events.DontExecuteLevelUp, "home");
        Assert.Equal((0, false), (Charges(), effect.Node.Active));

        int Charges() => effect.Node.All<LvlUpCharge>().Count();
    }
}
