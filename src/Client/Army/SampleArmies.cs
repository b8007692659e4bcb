/*
 * Fills a game with made-up movements so that the movement screens have something to draw. Screens
 * maps a screen's name to a SampleGame that runs one filler: Own for the player's marches, Enemies
 * for those of a foe, Hurry for Own followed by a click on the button that speeds up all. Own and
 * Enemies write the foe and the cities first, pass each movement through Add, and fire the
 * Movements trigger last, so the data is there when the panel chooses its tab and builds its rows.
 */
namespace Vardholm.Client;

/// <summary>Armies on the move, for the screens that show them.</summary>
static class SampleArmies
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["MovementPanel"] = _ => new SampleGame("", Own),
        ["MovementPanelEnemies"] = _ => new SampleGame("", Enemies),
        ["SpeedUpDialog"] = _ => new SampleGame("", Hurry),
    };

    public static readonly Loc foreign = new(9, -3);
    static readonly Loc neutral = new(-8, 2),
        camp = new(6, 9);

    public static void Enemies(GameManager hub)
    {
        var foe = Foe(hub);
        Add(
            hub,
            new PvpMovementData
            {
                _id = "e1",
                fromArmy = 14_300,
                fromPlayer = foe,
            },
            foreign,
            new(4, 2),
            190,
            700
        );
        Add(
            hub,
            new PvpMovementData
            {
                _id = "e2",
                fromArmy = 1,
                fromPlayer = foe,
            },
            foreign,
            default,
            42,
            300
        );
        hub.fsmController.SetTrigger(Screen.Movements);
    }

    /// <summary>With the question whether to hurry them.</summary>
    public static void Hurry(GameManager hub)
    {
        Own(hub);
        // The button exists only once the panel has built its list, so the scene has to advance
        // before Find looks for it; a null there would fail at Click.
        hub.Scene.Step(.3);
        hub.Scene.Step(.3);
        ((Button)hub.Scene.Find("SpeedUpAllButton")!).Click();
    }

    public static void Own(GameManager hub)
    {
        var data = hub.gameData;
        // Only a player with iap set gets the row for speeding up everything. With no vouchers,
        // its price shows in sapphires alone.
        var me = data.player;
        (me.iap, me.freeSpeedUp) = (true, 0);
        // Called for what it writes, not for what it returns: the first march needs the foe's city
        // as its target.
        Foe(hub);
        data.citiesData[neutral] = new()
        {
            _id = "Fernhollow",
            name = "Fernhollow",
            cubePosition = neutral,
            cityType = TileTypes.NeutralCity,
            level = 7,
        };
        Add(
            hub,
            new PvpMovementData
            {
                _id = "a",
                fromArmy = 12_400,
                fromPlayer = me,
            },
            default,
            foreign,
            95,
            400
        );
        Add(
            hub,
            new PvpMovementData
            {
                _id = "b",
                fromArmy = 1,
                fromPlayer = me,
            },
            default,
            neutral,
            12,
            60
        );
        // For a regroup SpeedUp.IdOf takes realId, so the server would be asked about "c", not
        // "cr0". The row for all counts its 4 armies, while the price counts it as one march.
        Add(
            hub,
            new PvpMovementData
            {
                _id = "cr0",
                realId = "c",
                fromArmy = 5_200,
                fromPlayer = me,
                isRegroup = true,
                mvtsCount = 4,
            },
            new(-3, 5),
            default,
            340,
            900
        );
        // Already sped up, so SpeedUp.IsPossible leaves it out of the offer for all.
        Add(
            hub,
            new PvpMovementData
            {
                _id = "d",
                fromArmy = 640,
                fromPlayer = me,
                isAccel = true,
            },
            default,
            new(4, 2),
            33,
            90
        );
        var raid = new PveMovementData
        {
            _id = "f",
            fromArmy = 800,
            fromPlayer = me,
            toMarauder = new() { position = camp, level = 12 },
        };
        // 4,000 of 5,000 seconds are still to go, so the row's bar stands at about a fifth.
        Add(hub, raid, default, camp, 4_000, 5_000);
        hub.fsmController.SetTrigger(Screen.Movements);
    }

    /// <summary>
    /// Puts the foe and his city at foreign into the game data, replacing what those keys held. The
    /// city's player_id is what leads a row from the target to the foe's name.
    /// </summary>
    public static PlayerData Foe(GameManager hub)
    {
        var data = hub.gameData;
        var foe = new PlayerData
        {
            _id = "foe",
            username = "Gruk Ironjaw",
            clan_id = "tusk",
            clanName = "Iron Tusk",
            level = 31,
            valorPoint = 13_100,
            lastPlayedDate = Utils.dateNow,
            avatar = [.. Sample.Gruk.Parts],
        };
        data.players[foe._id] = foe;
        data.citiesData[foreign] = new()
        {
            _id = "Ravenmoor",
            name = "Stonebridge",
            cubePosition = foreign,
            player_id = foe._id,
            cityType = TileTypes.OwnedCity,
            level = 38,
        };
        return foe;
    }

    /// <param name="left">Seconds to go, of how many in all.</param>
    static void Add(GameManager hub, MovementData movement, Loc from, Loc to, int left, int all)
    {
        (movement.fromLoc, movement.toLoc, movement.path) = (from, to, [to, from]);
        // Both dates are counted from now: 190 seconds left of 700 gives an arrival in 190 seconds
        // and a start 510 seconds ago.
        movement.toDate = Utils.DateToString(Utils.dateNow.AddSeconds(left));
        movement.fromDate = Utils.DateToString(Utils.dateNow.AddSeconds(left - all));
        hub.gameData.AddMovements(movement);
    }
}
