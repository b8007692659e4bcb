/*
 * Starts the game inside a gallery scene with made-up data. Open ends the game before it, builds a
 * new one on a SampleServer, lets Settle fill player and cities, starts play, and only then
 * triggers the wanted screen and runs the extra action. The order matters: InitGame and the
 * screens read what Settle has written, and the scene is stepped by hand between the stages so
 * that each can take effect.
 */
namespace Vardholm.Client;

/// <summary>
/// The whole game with a made-up realm and no server, opened on one of its screens: for screens that ask the hub.
/// <code>["NewsPanel"] = _ => new SampleGame(Screen.News) { Said = { ["/news"] = (SampleNews.Full, "[]") } }</code>
/// </summary>
/// <param name="trigger">Of the screen; none shows the plain map.</param>
/// <param name="then">What else the player does there.</param>
public sealed class SampleGame(string trigger = "", Action<GameManager>? then = null) : Stack
{
    const double secondsToStart = 1;

    /// <summary>What the server says to the calls of the screen, by path: full, and when there is nothing yet. All others stay unanswered.</summary>
    public Dictionary<string, (string Full, string Empty)> Said { get; init; } = [];

    /// <summary>The league of the player, from 0.</summary>
    public int League { get; init; }

    public void Open(Scene scene, Filling filling)
    {
        // The hub is reached through one shared instance, so a game left from an earlier screen
        // has to quit before the next is built.
        GameManager.instance?.Scene.Quit();
        // The process number in the name keeps two galleries that run at once out of each other's
        // files.
        var files = new DataFolder(Path.Combine(Path.GetTempPath(), $"vardholm-gallery-{Environment.ProcessId}"));
        var preferences = new Preferences(files);
        // Written before Build, which gets these preferences, so that the game can start in the
        // language of the scene.
        preferences.Set(VHLanguage.PREF_LANGUAGE, scene.Texts.Language);
        GameScene.Build(scene, files, preferences, new SampleServer(Said, filling));
        // SampleServer leaves unknown calls open without end; if calls waited for one another, the
        // first such call would hold up all the others.
        hub.httpService.calls.TakesTurns = false;
        hub.NetworkSettings.baseUrl = hub.NetworkSettings.tilesUrl = hub.NetworkSettings.globalUrl = "http://sample"; // a path alone is an address only on Unix
        // Index 0 puts the hexagons before the other children of that parent, and so beneath the
        // labels.
        new SampleMap().MoveTo(scene.Find("MapLabels")!.Parent!, 0);
        scene.Step(1 / 30.0);
        hub.gameInfo.PlayfabId = "8A41F03C77D2";
        hub.gameInfo.pFUserData.haveFinishedTutorial = true;
        preferences.Delete(UIManager.FirstLaunch); // no offers before the screen
        preferences.Set(HeroTipsPanelScript.playerLastLevelPrefKey, int.MaxValue);
        hub.NetworkSettings.InfoServer = new() { league_index = League };
        // Has to come before the achievements and InitGame, which need the player and his cities.
        Settle(hub, filling);
        hub.achievementManager.UpdateAchievements(Known(me)); // done long ago: no news of it
        hub.InitGame();
        hub.tutorialController.SkipAllTuto();
        // Ten times .1 adds up to slightly less than 1 in a double, so this makes eleven steps.
        for (double time = 0; time < secondsToStart; time += .1)
            scene.Step(.1);
        if (trigger != "")
            hub.fsmController.SetTrigger(trigger);
        // Gives the triggered screen a frame before the extra action works on it.
        scene.Step(1 / 30.0);
        then?.Invoke(hub);
    }

    /// <summary>
    /// Gives each achievement a value taken from the sample: with a loaded player "CON" is 3, for
    /// his cities, and "PP" is 8420. Tags without a case get 0. Max throws on an empty sequence, so
    /// at least one city that is no temple must exist, which the home from Settle provides.
    /// </summary>
    static AT[] Known(MyPlayerData me) =>
        [
            .. Achievements.All.Select(feat => new AT
            {
                k = feat.Id,
                v = feat.Tag switch
                {
                    "CIT" => hub.gameData.citiesData.Values.Where(city => !city.isTemple).Max(city => city.level),
                    "CON" => me.cities.Count,
                    "PP" => (long)me.valorPoint,
                    _ => 0,
                },
                rW = true,
            }),
        ];

    /// <summary>
    /// Only Empty makes a beginner with one city. Loaded, Long and Failed share the rich player, as
    /// a refusal concerns the server's answers and not this data.
    /// </summary>
    static void Settle(GameManager hub, Filling filling)
    {
        bool rich = filling != Filling.Empty;
        var (data, home) = (hub.gameData, new Loc(0, 0));
        Loc[] cities = rich ? [home, new(4, 2), new(-3, 5)] : [home];
        data.player = new MyPlayerData
        {
            _id = "sample",
            username = "Aldwin",
            level = rich ? 27 : 1,
            xp = rich ? 31_480 : 0,
            gold = rich ? 1_240_500 : 100,
            sapphire = rich ? 2_450 : 0,
            valorPoint = rich ? 8_420 : 10,
            weaponChest = rich ? 2 : 0,
            skillPoint = rich ? 1 : 0,
            idleArmyPot = rich ? 120 : 0,
            avatar = [.. Sample.Aldwin.Parts],
            mainCityLoc = home,
            cities = [.. cities],
        };
        string[] names = ["Highwatch", "Ashford", "Ravenmoor"];
        // Zip stops at the shorter list, so a beginner's only city is Highwatch and the other
        // names go unused.
        foreach (var (place, name) in cities.Zip(names))
            data.citiesData[place] = new()
            {
                _id = name,
                name = name,
                cubePosition = place,
                player_id = data.player._id,
                cityType = place == home ? TileTypes.MainCity : TileTypes.OwnedCity,
                level = rich ? 42 : 1,
                armyAmount = rich ? 18_600 : 200,
            };
        // Follows the loop above, because it overwrites the names, levels and armies of cities
        // that must already be there.
        if (filling == Filling.Long)
            Ripen(data);
        // Both ends are counted from now, so the season is in its middle whenever the gallery
        // runs.
        GameSettings.dateDebutSaison = Utils.dateNow.AddDays(-18);
        GameSettings.dateFinSaison = Utils.dateNow.AddDays(12).AddHours(4);
        data.player.ShowBadges(hub.notifUI);
        // A beginner gets no battles, chat, mission or badge counts from here on.
        if (!rich)
            return;
        hub.inventoryData.inventory.Add(new());
        SampleBattles.Fight(hub);
        hub.uiManager.UpdateBrButton();
        foreach (var (who, says) in new[] { ("Isaura", "Regroup at the ford tonight!"), ("Toren", "On my way, 9k spears.") })
            hub.uiManager.chatThumbnail.DisplayMessage(
                new()
                {
                    playerId = who,
                    username = who,
                    text = says,
                    censoredText = says,
                },
                ChatType.Global
            );
        var next = new QuickShowMission.QuickShowMissionData
        {
            id = "q2",
            icon = "attack",
            color = "D23B2C",
            desc = "VH_DAILY_DESC_q2",
            value = 2,
            targetvalue = 3,
            reward = 10,
        };
        // The event carries text, so the mission travels as JSON.
        UIEventManager.TriggerEvent(Events.RefreshQuickShowMission, Json.Write(next));
        foreach (
            var (badge, count) in new[] { (Badges.BattleReport, 5), (Badges.MovementFrom, 3), (Badges.Mail, 3), (Badges.QuestAndAchievement, 2) }
        )
            hub.notifUI.SetNotification(badge, count);
    }

    /// <summary>As wide as names and numbers become late in a season.</summary>
    static void Ripen(GameData data)
    {
        (data.player.username, data.player.level) = ("Wilhelmsmund", 118);
        (data.player.gold, data.player.sapphire, data.player.valorPoint) = (888_888_888, 48_888, 88_888_888);
        foreach (var city in data.citiesData.Values)
            (city.name, city.level, city.armyAmount) = ("Mammothwatch", 142, 88_888_888);
    }
}
