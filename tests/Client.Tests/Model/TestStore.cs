/*
 * Builds the scene that store tests start from and gives short ways to its hub, store, own player
 * and server. The constructor sets addresses and answers first, then calls SetUp, and adds the
 * main city last because SetUp sets the store up anew. Tests that press buttons go through Click,
 * which settles the scene so that answers have arrived before they look.
 */
namespace Vardholm.Client.Tests;

/// <summary>The game scene with a filled store: the own player "me" with a main city at (10, 20).</summary>
public sealed class TestStore : IDisposable
{
    public static readonly Loc Home = new(10, 20);
    public readonly TestScene test = TestScene.WithHub();

    public TestStore()
    {
        var network = hub.NetworkSettings;
        network.baseUrl = network.tilesUrl = network.globalUrl = "http://game.test";
        server.Answer("/Player/skin/getOffers", "{}");
        server.Answer("/teststore/passes", "{}");
        hub.gameInfo.pFUserData.haveFinishedTutorial = true;
        SetUp();
        store.UpdateCity(City(Home, "me", TileTypes.MainCity, "home"), true);
    }

    public GameManager hub => test.hub;
    public GameData store => hub.gameData;
    public MyPlayerData me => store.player;
    public FakeServer server => test.server;

    /// <summary>As loading does.</summary>
    public void SetUp(bool mayReadCache = false, string player = "me")
    {
        var accepted = new Dictionary<string, PFVersion> { ["editor"] = new() { versions = [Version.Parse(hub.NetworkSettings.versionNumber)] } };
        // The value is static and outlives a single test, so one that is already there is kept.
        GameSettings.idGeneration ??= "1";
        var validity = new CacheController(hub.preferences, hub.NetworkSettings, accepted, player);
        // By default the cache is to be cleaned, so a test does not begin with what was saved
        // before.
        validity.SetForceCleanCache(!mayReadCache);
        store.SetupGameData(new() { _id = player, username = "Aelis" }, validity);
        test.Step();
    }

    /// <summary>Answers of the server arrive a frame later.</summary>
    public void Settle()
    {
        // Twenty rounds are a bound, not a promise: yielding lets other threads finish, and the
        // step then runs what they handed to the frame.
        for (int i = 0; i < 20; i++)
        {
            Thread.Yield();
            test.Step();
        }
    }

    /// <summary>Presses a button and waits for what the server says to it.</summary>
    public void Click(string name)
    {
        test.Do(((Button)test.scene.Find(name)!).Click);
        Settle();
    }

    /// <summary>
    /// Without an id the place serves as one, so a city at (3, 4) is called "3/4".
    /// </summary>
    public static CityData City(Loc at, string? owner = null, int type = TileTypes.OwnedCity, string? id = null, double army = 0, int level = 1) =>
        new()
        {
            _id = id ?? $"{at.X}/{at.Y}",
            cubePosition = at,
            player_id = owner,
            cityType = type,
            armyAmount = army,
            level = level,
        };

    public void Dispose() => test.Dispose();
}
