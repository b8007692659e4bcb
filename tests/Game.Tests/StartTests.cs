/*
 * Follows a client through start, restart, fresh start, deletion and end, and checks what survives
 * on the server and what is gone. The tests act through Do and wait through Until. A restart puts
 * a new object into game.Hub, so a hub or player fetched earlier belongs to the old game; some
 * tests recognise the restart by just that.
 */
using System.Runtime.CompilerServices;
using Vardholm.Client;

namespace Vardholm.Game.Tests;

/// <summary>The real client against the real local server, without a window.</summary>
public sealed class StartTests : IDisposable
{
    readonly LiveGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_gets_a_city_that_earns()
    {
        game.Load();
        game.Until(() => game.Hub.gameData.player.gold > 0);
        Assert.True(game.Hub.gameData.GetCity(game.Hub.gameData.player.mainCityLoc)!.isMainCity);
    }

    [Fact]
    public void A_full_disk_is_said_and_keeps_nobody_from_playing()
    {
        var files = Path.Combine(game.Files.Path, "files");
        // A plain file takes the folder's place, so that nothing can be written below it, much as
        // on a full disk.
        Directory.Delete(files, recursive: true);
        File.WriteAllText(files, "in the way");
        game.Load();
        Assert.Contains(Gallery.Labels(game.Hub.popup.Node), label => label.Shows == Utils.Text("VH_DISK_FULL"));
    }

    [Fact]
    public void Only_the_own_name_opens_a_fresh_start_which_keeps_the_name()
    {
        game.Load();
        game.Do(() => game.Hub.httpService.SendRequest(VHApi.GetReward("""{"pfr":1}"""), _ => game.Hub.RestartGame(), VHService.Base));
        game.UntilRestart();
        game.Load();
        var player = game.Hub.gameData.player;
        Assert.Equal(1, player.freeProgReset);
        string name = player.username;
        game.Do(() => game.Hub.fsmController.SetTrigger(Screen.Player));
        game.Until(() => Shown("StartAfresh"));
        Tap("StartAfresh");
        Tap("ResetButton");
        Write("ResetNameField", "Somebody");
        Tap("ConfirmResetButton");
        // Leaves time for a restart to show, if the wrong name had set one off; the same player
        // object afterwards means that none came.
        game.Until(game.After(.3));
        Assert.Same(player, game.Hub.gameData.player);
        Write("ResetNameField", name);
        Tap("ConfirmResetButton");
        game.Until(() => game.Hub.gameData.player != player);
        game.Load();
        // The fresh start uses up the one reset that was given, from 1 to 0, and keeps the name.
        Assert.Equal((name, 0), (game.Hub.gameData.player.username, game.Hub.gameData.player.freeProgReset));
    }

    [Fact]
    public void What_was_done_just_before_a_restart_counts()
    {
        game.Load();
        game.Do(() => game.Hub.achievementManager.SetAchievement("TUT_LEAD", 1));
        Restart();
        Assert.Equal(1, Feat("TUT_LEAD"));
    }

    /// <summary>Whoever closes the credits is back in the settings, which nobody closes then.</summary>
    [Fact]
    public void A_restart_waits_only_for_the_screen_that_was_open()
    {
        game.Load();
        game.Do(() => Ways.Open(Screen.Credits));
        game.Until(() => Shown("Credits"));
        var (old, asked) = (game.Hub, game.Scene.Clock.Now);
        game.Do(old.RestartGame);
        game.Until(() => game.Hub != old, speed: .5);
        // Measured on the scene's clock, not on that of the wall: the new hub must be there within
        // 2 seconds of the request.
        Assert.InRange(game.Scene.Clock.Now - asked, 0, 2);
    }

    [Fact]
    public void What_was_done_just_before_the_end_has_reached_the_server_when_the_program_goes()
    {
        game.Load();
        var home = game.Hub.gameData.GetCity(game.Hub.gameData.player.mainCityLoc)!;
        Task? left = null;
        // All three calls share one turn of the game, so the feat and the city's growth are brand
        // new when Leave begins. Its task may complete only when the server has both, as nothing
        // waits for them afterwards.
        game.Do(() =>
        {
            game.Hub.achievementManager.SetAchievement("TUT_LEAD", 1);
            game.Hub.cityGrowth.Raise(home);
            left = game.Hub.Leave();
        });
        game.Until(() => left!.IsCompleted);
        var world = game.Server.Game.World;
        Assert.Equal((1, 2), (world.Accounts.Values.Single().Achievements["TUT_LEAD"].Value, world.Cities[home._id].Level));
    }

    /// <summary>Clients once took healings for repelled attacks, and lost what they had not saved.</summary>
    [Fact]
    public void Feats_that_the_server_knows_better_are_right_after_a_start()
    {
        game.Load();
        game.Server.Game.Run(() =>
        {
            var world = game.Server.Game.World;
            // The account claims 2 defences that the deeds do not know, and the deeds count 3
            // attacks that are not entered in the account. The expected 0 and 3 show that the
            // deeds decide.
            world.Accounts.Values.Single().Achievements["WIN_DEF_2"] = new(2, false);
            world.People.Single().Deeds.Count("WIN_ATT", 3);
        });
        Restart();
        Assert.Equal((0, 3), (Feat("WIN_DEF"), Feat("WIN_ATT")));
    }

    long Feat(string tag) => game.Hub.achievementManager.GetCurrentAchievementValueFromTag(tag);

    [Fact]
    public void After_the_deletion_of_the_account_a_new_one_begins()
    {
        game.Load();
        var (name, account) = (game.Hub.gameData.player.username, game.Hub.gameInfo.PlayfabId);
        game.Do(() => game.Hub.fsmController.SetTrigger(Screen.Parameter));
        game.Until(() => Shown("DeleteAccount"));
        Tap("DeleteAccount");
        Write("DeleteNameField", name);
        Tap("DeleteAccountButton");
        // The id may be null or empty between the two accounts; only a filled one that differs
        // from the old one ends the wait.
        game.Until(() => game.Hub.gameInfo.PlayfabId is { Length: > 0 } now && now != account);
        game.Load();
        Assert.NotEqual(name, game.Hub.gameData.player.username);
    }

    /// <summary>
    /// False as well when the scene has no widget of that name, so it can be polled before a screen
    /// is built.
    /// </summary>
    bool Shown(string name) => game.Scene.Find(name) is Widget { Shown: true };

    /// <summary>
    /// Calls the handler directly instead of touching the screen, so whether something covers the
    /// button plays no part here.
    /// </summary>
    void Tap(string name) => game.Do(() => ((Button)game.Scene.Find(name)!).Clicked!());

    void Write(string field, string text) => game.Do(() => ((Field)game.Scene.Find(field)!).Text = text);

    [Fact]
    public void Restarts_in_place_leave_nothing_behind()
    {
        game.Load();
        // Weak references, since ordinary ones would themselves keep the old hubs alive.
        List<WeakReference> old = [];
        for (int i = 0; i < 6; i++)
        {
            old.Add(Hub());
            Restart();
        }
        game.Until(game.After(1)); // connections close behind the old games
        // Finalizers can let go of further objects, so a second collection follows once they have
        // run.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(old, hub => hub.IsAlive);
    }

    /// <summary>A method of its own, whose variables are gone when it ends.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference Hub() => new(game.Hub);

    void Restart()
    {
        game.Do(() => game.Hub.RestartGame());
        game.Load();
    }
}
