/*
 * Gives the tests of the city screens a loaded game and the helpers to fill and operate it. xUnit
 * makes a new instance for each test case, so every case gets its own store, which Dispose
 * releases. The constructor passes the loading state before it touches Home; after that, tests add
 * cities and players, act through Click or Tap, and read State, Sees or Find.
 */
namespace Vardholm.Client.Tests;

/// <summary>The game past its loading, to touch the city screens in.</summary>
public abstract class CityScreen : IDisposable
{
    protected readonly TestStore store = new();

    protected CityScreen()
    {
        // The settings are static and outlive a test, so skills set by an earlier one are removed
        // here.
        GameSettings.skills = [];
        store.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Step(4);
        Home.name = "Highwatch";
        Home.armyAmount = 500;
    }

    protected CityData Home => store.store.GetCity(TestStore.Home)!;

    public void Dispose() => store.Dispose();

    protected CityData Add(Loc at, string? owner = null, int type = TileTypes.OwnedCity, double army = 0, int level = 1)
    {
        var city = TestStore.City(at, owner, type, army: army, level: level);
        city.name = $"Town {at.X}";
        store.store.UpdateCity(city, false);
        // The city is fetched again so that later changes reach the object the store holds, which
        // need not be the one passed in. Adding at a taken place updates that city, and a place
        // once listed in me.cities stays there when the owner changes.
        city = store.store.GetCity(at)!;
        (city.armyAmount, city.worldPosition) = (army, Hex.World(at));
        if (owner == "me" && !store.me.cities.Contains(at))
            store.me.cities.Add(at);
        return city;
    }

    protected PlayerData Player(string id, string clan = "")
    {
        var player = new PlayerData
        {
            _id = id,
            username = id,
            clan_id = clan,
            lastPlayedDate = Utils.dateNow,
        };
        return store.store.players[id] = player;
    }

    /// <summary>Shown, with all around it.</summary>
    protected bool Sees(string name) => store.test.scene.Find(name) is { Shown: true };

    /// <summary>
    /// Asks for hidden widgets too, unlike Sees, so finding one does not prove that it is shown. A
    /// widget of another type makes the cast throw.
    /// </summary>
    protected T Find<T>(string name)
        where T : Widget => (T)store.test.scene.Find(name, true)!;

    /// <summary>
    /// Calls the button directly instead of going through the pointer, so its place on the screen
    /// plays no part.
    /// </summary>
    protected void Click(string name)
    {
        Find<Button>(name).Click();
        store.test.Step(2);
    }

    protected void Tap(CityData city)
    {
        store.hub.actionController.ClicOnTile(city.cubePosition);
        store.test.Step(2);
    }

    protected string State => store.hub.fsmController.State;
}
