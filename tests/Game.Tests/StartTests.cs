using System.Diagnostics;
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.Tests;

/// <summary>The real client against the real local server, without a window.</summary>
public sealed class StartTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm-game");
    readonly List<string> log = [];
    readonly GameServer server;

    public StartTests()
    {
        Log.Written += Note;
        server = Task.Run(() => GameServer.Start(new() { DataFolder = Path.Combine(folder.FullName, "world"), Seed = 1 })).Result;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Task.Run(async () => await server.DisposeAsync()).Wait();
        folder.Delete(recursive: true);
    }

    void Note(string text, LogType1 type) => log.Add($"{type}: {text}");

    [Fact]
    public void A_new_player_gets_a_city_that_earns()
    {
        var scene = new Scene(new Clock(DateTime.UtcNow));
        try
        {
            var files = new DataFolder(folder.FullName);
            GameScene.Build(scene, files, new Preferences(files));
            var hub = GameManager.instance!;
            hub.accounts = Task.FromResult(server.Address);
            var watch = Stopwatch.StartNew();
            for (double last = 0; !hub.gameInfo.GameIsLoaded || hub.gameData.player.gold == 0; )
            {
                Assert.True(watch.Elapsed.TotalSeconds < 60, "Not loaded. " + string.Join('\n', log));
                Thread.Sleep(2);
                double now = watch.Elapsed.TotalSeconds;
                scene.Step(now - last, DateTime.UtcNow);
                last = now;
            }
            Assert.True(hub.gameData.GetCity(hub.gameData.player.mainCityLoc)!.isMainCity);
        }
        finally
        {
            scene.Quit();
        }
    }
}
