/*
 * Checks the popup that answers an order to scout or to gather with many armies at once. The
 * constructor makes home the current city, which the popup calls rely on since they take no city,
 * and gives it enough soldiers, level and sapphires for a test to spoil one of them. City lays out
 * cities in a row from home, and Says looks for the expected text among the labels of the popup.
 */
namespace Vardholm.Client.Tests;

/// <summary>What the player is told before an order to many armies leaves.</summary>
public sealed class PowerOrderTests : IDisposable
{
    readonly TestStore store = new();
    readonly CityData home;

    public PowerOrderTests()
    {
        home = store.hub.actionController.currentCity = store.store.GetCity(TestStore.Home)!;
        (home.armyAmount, home.level, store.me.sapphire) = (50, 30, 10);
        store.me.cities = [TestStore.Home];
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// x counts tiles from home along one row, so it is also the distance.
    /// </summary>
    void City(int x, string? owner, int type = TileTypes.OwnedCity, double army = 20) =>
        store.store.UpdateCity(TestStore.City(TestStore.Home + new Loc(x, 0), owner, type, army: army), true);

    void Says(string key, params object[] values) =>
        Assert.Contains(Gallery.Labels(store.test.scene.Find("Popup")!), label => label.Text == Utils.texts.Format(key, values));

    /// <summary>
    /// Each row fails at one condition: no soldiers, too few sapphires, no target, a single target.
    /// Two soldiers for three targets are one short, and three are just enough to be told the
    /// price.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 3, "VH_GAME_SCOUT_REQARMY")]
    [InlineData(50, 4, 3, "VH_NOSAPH_TEXT")]
    [InlineData(50, 10, 0, "VH_GAME_SCOUT_ERRCITY")]
    [InlineData(50, 10, 1, "VH_GAME_SCOUT_ERRONECITY")]
    [InlineData(2, 10, 3, "VH_POPUP_TROOPSMULTISCOUT")]
    [InlineData(3, 10, 3, "VH_GAME_SCOUT_COST")]
    public void Scouting_all_around_is_explained(double army, int sapphires, int targets, string key)
    {
        (home.armyAmount, store.me.sapphire) = (army, sapphires);
        // The first target belongs to the foe and the rest have no owner; both kinds count.
        for (int i = 1; i <= targets; i++)
            City(i, i == 1 ? "foe" : null, i == 1 ? TileTypes.OwnedCity : TileTypes.NeutralCity);
        // These four must not count: a city of the player, a main city, a hidden one, and one a
        // tile beyond the reach. In the row without targets, counting any of them would change the
        // answer.
        City(5, "me");
        City(6, "foe", TileTypes.MainCity);
        City(7, null, TileTypes.HiddenCity);
        City(GameSettings.powerScoutDistance + 1, "foe");
        store.hub.actionController.PowerScoutPopUp();
        Says(key, GameSettings.powerScoutPrice, targets);
    }

    /// <summary>
    /// Level 29 is refused and 30 is enough. One source is too few, as with scouting.
    /// </summary>
    [Theory]
    [InlineData(29, 3, "VH_GAME_REGROUP_REQLEVEL")]
    [InlineData(30, 0, "VH_GAME_REGROUP_ERRARMY")]
    [InlineData(30, 1, "VH_GAME_REGROUP_ERRONECITY")]
    [InlineData(30, 3, "VH_GAME_REGROUP_COST")]
    public void Gathering_armies_is_explained(int level, int sources, string key)
    {
        home.level = level;
        for (int i = 1; i <= sources; i++)
            City(i, "me", army: 11);
        // An army of 10 is too small to be gathered while the 11 of the sources counts. The temple
        // and the foe's city are left out despite their 500.
        City(5, "me", army: 10);
        City(6, "me", TileTypes.ArmyTemple, 500);
        City(7, "foe", army: 500);
        store.hub.actionController.PowerGroupPopUp();
        Says(key, GameSettings.powerGroupPrice, sources);
    }

    [Fact]
    public void The_map_shows_the_reach_while_the_question_is_open()
    {
        // Two targets are needed, because a single one brings a refusal and not the question.
        City(1, "foe");
        City(2, "foe");
        var reach = store.hub.areaMeshCreator;
        store.hub.actionController.PowerScoutPopUp();
        Assert.True(reach.IsShown);
        store.hub.popup.Back();
        Assert.False(reach.IsShown);
    }
}
