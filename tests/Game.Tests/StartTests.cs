using Vardholm.Client;

namespace Vardholm.Game.Tests;

/// <summary>The real client against the real local server, without a window.</summary>
public sealed class StartTests : IDisposable
{
    /// <summary>Of a new world.</summary>
    const int Regions = 7;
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
        game.Until(() => game.Hub.gameRestarting);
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
        game.Until(game.After(.3));
        Assert.Same(player, game.Hub.gameData.player);
        Write("ResetNameField", name);
        Tap("ConfirmResetButton");
        game.Until(() => game.Hub.gameData.player != player);
        game.Load();
        Assert.Equal((name, 0), (game.Hub.gameData.player.username, game.Hub.gameData.player.freeProgReset));
    }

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
        game.Until(() => game.Hub.gameInfo.PlayfabId is { Length: > 0 } now && now != account);
        game.Load();
        Assert.NotEqual(name, game.Hub.gameData.player.username);
    }

    bool Shown(string name) => game.Scene.Find(name) is Widget { Shown: true };

    void Tap(string name) => game.Do(() => ((Button)game.Scene.Find(name)!).Clicked!());

    void Write(string field, string text) => game.Do(() => ((Field)game.Scene.Find(field)!).Text = text);

    /// <summary>The first restarts fill pools and caches; from then on nothing may be left behind.</summary>
    [Fact]
    public void Restarts_in_place_leave_nothing_behind()
    {
        game.Load();
        for (int i = 0; i < 3; i++)
            Restart();
        var before = Measure();
        for (int i = 0; i < 17; i++)
            Restart();
        var after = Measure();
        Assert.Equal((before.Listeners, before.Nodes), (after.Listeners, after.Nodes));
        Assert.True(after.Memory < before.Memory * 1.25, $"{before.Memory / 1e6:0.0} MB have become {after.Memory / 1e6:0.0} MB");
    }

    void Restart()
    {
        game.Do(() => game.Hub.RestartGame());
        game.Load();
    }

    (int Listeners, int Nodes, long Memory) Measure()
    {
        game.Until(() => game.Hub.mapRegionCreator.regionList.Count == Regions);
        game.Until(game.After(5)); // while the player rests the shop is furnished
        var scene = game.Scene;
        return (
            UIEventManager.eventManager!.EventDictionnary.Values.Sum(e => e.Count),
            scene.Find("GameManager")!.Parent!.Below(true).Count(),
            GC.GetTotalMemory(forceFullCollection: true)
        );
    }
}
