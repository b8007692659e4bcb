/*
 * Keeps a live client open across midnight or through short sleeps and checks that it agrees with
 * its own server. The tests change the server's world inside Server.Game.Run and then have the
 * client read it anew through Ask, so that both start from the same state. The first test compares
 * the open screens with the same screens opened again, and then the player in memory with a record
 * just fetched. The second compares running sums with those of the server after each sleep.
 */
using System.Reflection;
using Vardholm.Client;

namespace Vardholm.Days;

/// <summary>The game stays open while the day changes, or while the machine sleeps for a moment.</summary>
public sealed class DayTests
{
    /// <summary>They show the time, or say something else each time.</summary>
    static readonly Screen[] fickle = [Screen.InternalMessage, Screen.News, Screen.SeasonInfo, Screen.Recolter];
    /// <summary>
    /// Static fields are set in the order in which they stand, so this one has to stay below the
    /// list that it leaves out.
    /// </summary>
    static readonly List<Screen> screens = [.. Screen.All.Except(fickle)];

    /// <summary>They go on between two questions, or are worked out here.</summary>
    static readonly string[] own = ["gold", "creditedUntil", "idleArmyPot", "nextLevelUpXP", "dateSeasonBundle", "goldTold", "xpTold"];

    /// <summary>On Monday the week is another one, too.</summary>
    [Theory]
    [InlineData("2027-01-03", 0)]
    [InlineData("2027-01-06", 5)]
    public void After_midnight_every_open_screen_shows_what_the_server_has(string day, int minutesAsleep)
    {
        // Ten seconds before midnight in UTC. Parse turns a time with Z into local time, so it has
        // to be turned back.
        using var game = new LiveGame(date: DateTime.Parse($"{day}T23:59:50Z").ToUniversalTime());
        game.Load();
        var me = game.Hub.gameData.player;
        var trip = game.Hub.expeditionUpdater.expeditionManager;
        game.Server.Game.Run(() => SpendTheDay(game.Server.Game, me._id));
        Assert.True(Ask(game, game.Hub.dataService.ReadAnew));
        // Makes sure that the day is really used up. Without it, the checks after midnight could
        // pass although nothing was reset.
        Assert.Equal((0, false, 300), (me.pveSupplies, me.donationsClan, trip.LaunchExpPrice()));

        game.Until(game.After(2)); // the clan is an achievement
        game.Do(() => screens.ForEach(screen => UIEventManager.TriggerEvent(screen.Opens)));
        game.Sleep(TimeSpan.FromMinutes(minutesAsleep));
        // The gift to the clan was false above, so its turning true shows that the client has
        // taken in the new day. The texts are read only after that.
        game.Until(() => me.donationsClan, speed: 2);
        game.Until(game.After(2), speed: 2);
        game.Until(() => !game.Hub.httpService.IsWaiting); // a busy machine takes longer
        // There are supplies again, and the price of an expedition has gone from 300 back to 0.
        Assert.Equal((true, 0), (me.pveSupplies > 0, trip.LaunchExpPrice()));
        game.Do(() => game.Scene.First<GameController>()!.Node.Active = false); // or the next look would show more soldiers
        var seen = Texts(game);
        game.Do(() => screens.ForEach(screen => UIEventManager.TriggerEvent(screen.Closes)));
        game.Until(game.After(1), speed: 4);
        game.Do(() => screens.ForEach(screen => UIEventManager.TriggerEvent(screen.Opens)));
        game.Until(game.After(1), speed: 4);
        var anew = Texts(game);
        // Both sides list only what the other lacks, so a failure names just the lines that
        // differ. Except works on sets: order and repeated texts do not count.
        Assert.Equal(string.Join('\n', anew.Except(seen)), string.Join('\n', seen.Except(anew)));

        var record = Ask(game, () => game.Hub.httpService.ISendRequest(VHApi.GetPlayer(), VHService.Base))!;
        // The fresh record goes through the same conversion as the one in memory, so a difference
        // comes from the values and not from their form.
        Assert.Equal(Known(record.Read<MyPlayer>()!.ToMyPlayerData()), Known(me));
    }

    /// <summary>
    /// Writes one line for each public field that the class itself declares, so a failure shows the
    /// field by name. Inherited fields are not compared.
    /// </summary>
    static string Known(MyPlayerData player) =>
        string.Join(
            '\n',
            typeof(MyPlayerData)
                .GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                .Where(field => !own.Contains(field.Name))
                .Select(field => $"{field.Name}: {Json.Write(field.GetValue(player))}")
        );

    /// <summary>Gold and soldiers grow while the machine sleeps, but not twice; and the hero of the expedition walks on.</summary>
    [Fact]
    public void A_short_sleep_counts_once()
    {
        using var game = new LiveGame();
        game.Load();
        var (server, me, trip) = (game.Server.Game, game.Hub.gameData.player, game.Hub.expeditionUpdater.expeditionManager);
        var player = server.World.Players[me._id];
        // One city seen from both sides: the first of the server's cities has to be the one at the
        // player's main place, since their armies are compared below.
        var (home, court) = (game.Hub.gameData.GetCity(me.mainCityLoc)!, server.World.CitiesOf(me._id).First());
        server.Run(() => court.Level = 60);
        Assert.True(Ask(game, game.Hub.dataService.ReadAnew));
        game.Do(() => _ = trip.LaunchExpedition(trip.availableExpeditions[0]));
        // The expedition must be on its way before the first sleep, because each sleep is expected
        // to add lines to its diary.
        game.Until(() => trip.expeditionState == ExpeditionState.RUN);
        // An error that stays adds up over the rounds: 12 soldiers too many after each sleep are
        // 36 after the third, which is more than the 30 allowed.
        for (int sleep = 0; sleep < 3; sleep++)
        {
            int lines = trip.Diary.Count;
            game.Sleep(TimeSpan.FromMinutes(5));
            game.Until(game.After(1));
            // Brings the server's own sums up to this moment before they are read.
            server.Run(() => server.Realm.Settle(player));
            Assert.Equal(player.Stock.Gold, me.gold, 30.0);
            Assert.Equal(server.Garrisons.Army(court), home.armyAmount, 30.0);
            Assert.True(trip.Diary.Count >= lines + 5);
        }
    }

    /// <summary>What a day offers is used up.</summary>
    static void SpendTheDay(LocalServer.Game server, string id)
    {
        // Changes the server's world directly, so it has to be called inside Run, and the client
        // knows nothing of it until it reads anew.
        var player = server.World.Players[id];
        var clan = server.World.Clans.Values.First();
        (player.Level, player.Stock.Supplies, player.ClanId) = (60, 0, clan.Id);
        clan.Members.Add(id);
        clan.QuestProgress = 5;
        (player.Expedition.LaunchesToday, player.Expedition.RerollsToday) = (2, 2);
        (player.Deeds.LevelsToday, player.Deeds.WinsToday, player.Deeds.ConquestsToday) = (100, 100, 5);
        player.Deeds.Event = new() { Conquests = 5, CityLevels = 5 };
        player.Dailies.QuestsClaimed.Add("q1");
        (player.Dailies.Treasures, player.Dailies.ClanGiftSent, player.Dailies.ClanQuestSteps, player.Dailies.EventStep) = (3, true, 1, 1);
        foreach (var pack in server.Settings.CustomPacks)
            player.Purchases.Packs[pack.Name] = 1;
    }

    /// <summary>
    /// Starts the question within the game and lets the game run until the answer is there. Result
    /// therefore does not block; if the question failed, it throws an AggregateException.
    /// </summary>
    static T Ask<T>(LiveGame game, Func<Task<T>> question)
    {
        Task<T>? answer = null;
        game.Do(() => answer = question());
        game.Until(() => answer!.IsCompleted, speed: .2);
        return answer!.Result;
    }

    /// <summary>All that is to be read, without the toasts, which come and go.</summary>
    static List<string> Texts(LiveGame game) =>
        [
            .. game
                .Scene.First<Sharpness>()!
                .Node.Below()
                .Except(game.Scene.First<NotificationPanel>(true)!.Node.Below())
                .OfType<Label>()
                .Where(label => label.Shown)
                .Select(label => label.Shows),
        ];
}
