/*
 * Prepares the gallery's pictures of city screens. Screens maps each name to a SampleGame that is
 * given either a screen or one of the set-up methods here. Such a method receives the game's hub,
 * writes what sample data the picture needs into it, and then opens the view with a tap, a trigger
 * or a call to the panel. The enemy city and the temple exist only once Settle has run, so it
 * comes before anything that uses their places.
 */
namespace Vardholm.Client;

/// <summary>Cities to look at in the gallery: an own one, an enemy's and a temple.</summary>
static class SampleCities
{
    /// <summary>
    /// Each call makes a new SampleGame; the Filling is ignored.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["CityCard"] = _ => new SampleGame("", Card),
        ["CityInformations"] = _ => new SampleGame("", Own),
        ["CityInformationsForeign"] = _ => new SampleGame("", Foreign),
        ["CityInformationsTemple"] = _ => new SampleGame("", Temple),
        ["CityList"] = _ => new SampleGame(Screen.CityList),
        ["CityMove"] = _ => new SampleGame("", Move),
        ["CityRename"] = _ => new SampleGame("", Rename),
        ["CityRing"] = _ => new SampleGame("", Ring),
        ["CustoCityPanel"] = _ => new SampleGame("", Skins),
        ["TemplierPanel"] = _ => new SampleGame("", Templars),
    };

    static readonly Loc foreign = new(9, -4),
        temple = new(-8, 3);

    public static void Ring(GameManager hub) => hub.actionController.ClicOnTile(hub.gameData.player.mainCityLoc);

    public static void Card(GameManager hub)
    {
        // Puts a city on the tile before it is tapped.
        Settle(hub);
        hub.actionController.ClicOnTile(foreign);
    }

    public static void Own(GameManager hub) => Show(hub, hub.gameData.player.mainCityLoc);

    public static void Foreign(GameManager hub)
    {
        Settle(hub);
        Show(hub, foreign);
    }

    public static void Temple(GameManager hub)
    {
        Settle(hub);
        Show(hub, temple);
    }

    public static void Rename(GameManager hub)
    {
        // Opens the city's details first, then the rename panel for the same city.
        Own(hub);
        hub.Scene.First<CityRenamePanel>(true)!.Open(hub.gameData.GetCity(hub.gameData.player.mainCityLoc)!);
    }

    public static void Move(GameManager hub)
    {
        Own(hub);
        // Takes the last city in the player's list, which therefore must not be empty.
        hub.Scene.First<MoveMainCityPanel>(true)!.Init(hub.gameData.GetCity(hub.gameData.player.cities[^1])!);
    }

    public static void Skins(GameManager hub)
    {
        // Shop data that is already there is kept; only the entries 0, 1 and 2 are overwritten.
        hub.gameData.shopData ??= new(hub.files, hub.preferences, hub.httpService);
        // Each offer runs from yesterday to tomorrow, so the present moment falls within it.
        foreach (int id in (int[])[0, 1, 2])
            hub.gameData.shopData.skinData[id] = new()
            {
                id = id,
                price = 400,
                startDate = $"{Utils.dateNow.AddDays(-1):O}",
                endDate = $"{Utils.dateNow.AddDays(1):O}",
            };
        hub.fsmController.SetTrigger(Screen.Custo);
    }

    /// <summary>A league in which there are templars.</summary>
    public static void AllowTemplars(GameManager hub)
    {
        // The new league goes to the end, and the index below is taken from the lengthened array:
        // after three leagues it is 4 - 1 = 3. Each further call appends another one.
        GameSettings.leagueSettings = [.. GameSettings.leagueSettings, new() { templar = true }];
        hub.NetworkSettings.InfoServer = new() { league_index = GameSettings.leagueSettings.Length - 1 };
    }

    public static void Templars(GameManager hub)
    {
        // The league has to allow templars before the screen is opened.
        AllowTemplars(hub);
        hub.gameData.player.skyDust = 640;
        hub.gameData.player.templar[(int)TemplierType.Recruiter] = 3;
        hub.fsmController.SetTrigger(Screen.Templier);
    }

    static void Show(GameManager hub, Loc place)
    {
        // The panel gets its city before the trigger opens it; GetCity has to find one at this
        // place.
        hub.Scene.First<CityInformationsPanel>(true)!.SetCityData(hub.gameData.GetCity(place)!);
        hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
    }

    /// <summary>
    /// Adds an enemy player with a city and a temple. Entries are written by key, so a second call
    /// replaces them instead of doubling them.
    /// </summary>
    static void Settle(GameManager hub)
    {
        var enemy = new PlayerData
        {
            _id = "isaura",
            username = "Isaura",
            level = 31,
            valorPoint = 14_200,
            clan_id = "dawn",
            clanName = "Dawnwatch",
            lastPlayedDate = Utils.dateNow,
            avatar = [.. Sample.Isaura.Parts],
        };
        hub.gameData.players[enemy._id] = enemy;
        // Both cities name their owner by the id under which the player was stored above.
        Add(hub, foreign, TileTypes.OwnedCity, "Ravenhold", 38, enemy._id);
        Add(hub, temple, TileTypes.ArmyTemple, "", 1, enemy._id);
        hub.gameData.lastKnownArmies[foreign] = new() { armyAmountInfo = 7_350, dateInfo = $"{Utils.dateNow.AddHours(-2):O}" };
    }

    /// <summary>
    /// The id and the world position both derive from the place, so they agree with the key; a city
    /// already stored there is replaced.
    /// </summary>
    static void Add(GameManager hub, Loc place, int type, string name, int level, string owner) =>
        hub.gameData.citiesData[place] = new()
        {
            _id = $"{place}",
            name = name,
            cubePosition = place,
            worldPosition = Hex.World(place),
            player_id = owner,
            cityType = type,
            level = level,
            dateChanged = Utils.dateNow.AddHours(-1),
        };
}
