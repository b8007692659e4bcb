using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.Tests;

/// <summary>The client's store, filled by the calls of a first start from a server that really runs.</summary>
public sealed class StoreTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm");
    readonly Scene scene = new(new Clock(DateTime.UtcNow));
    readonly GameServer server;

    public StoreTests()
    {
        // The server needs a thread without the scene's context, as the launcher gives it.
        server = Task.Run(() =>
            GameServer.Start(
                new()
                {
                    DataFolder = Path.Combine(folder.FullName, "server"),
                    Seed = 1,
                    Log = _ => { },
                }
            )
        ).Result;
        var files = new DataFolder(folder.FullName);
        GameScene.Build(scene, files, new Preferences(files));
    }

    public void Dispose()
    {
        scene.Quit();
        Task.Run(async () => await server.DisposeAsync()).Wait();
        folder.Delete(recursive: true);
    }

    static GameManager Hub => GameManager.instance!;

    [Fact]
    public void TheStoreFillsFromTheRunningServer()
    {
        var record = Run(SignIn);
        var me = Ask<MyPlayer>(VHApi.GetPlayer()).ToMyPlayerData();
        Hub.gameData.SetupGameData(me, new CacheController(Hub.preferences, Hub.NetworkSettings, record.versions));
        var store = GameManager.Data!;

        var news = Ask<FirstData>(VHApi.LoadData(me._id, store.GetLastReportDate(), default));
        foreach (var tile in news.cities)
            store.UpdateCity(tile.ToDetailedCityData(), true);
        var home = store.GetCity(me.mainCityLoc)!;
        Assert.Equal((me.mainCity_id, me._id, true), (home._id, home.player_id, home.isMainCity));
        Assert.True(home.armyAmount >= 200);
        Assert.Same(me, home.GetPlayer);

        Run(async () =>
        {
            await store.PreloadCitiesAndPlayersArroundMainCity();
            return true;
        });
        Assert.True(store.citiesData.Count > 10, $"{store.citiesData.Count} cities");
        Assert.Equal(3, store.citiesData.Values.Count(city => city.myNeutral));
        Assert.All(store.citiesData.Values, city => Assert.True(city.isNeutral || city.GetPlayer != null, $"{city._id} has an unknown owner"));

        bool refreshed = false;
        store.RefreshMyPlayer(() => refreshed = true);
        Until(() => refreshed);
        Assert.Equal("", me.clan_id);
    }

    /// <summary>What the start-up does before it can ask for the player.</summary>
    async Task<ServLocValue> SignIn()
    {
        using var http = new HttpClient();
        var login = await Backend("LoginWithCustomID", new { CustomId = "device", CreateAccount = true });
        var ticket = (string)login["SessionTicket"]!;
        http.DefaultRequestHeaders.Add("X-Authorization", ticket);
        var answer = await Backend("ExecuteCloudScript", new { FunctionName = "getMyServer" });
        var record = Json.Read<ServLocValue>(answer["FunctionResult"]!.ToJsonString());
        Hub.NetworkSettings.SetupUrl(record);
        await Hub.httpService.ISendRequest(VHApi.CreatePlayer("Aelis", ticket, new()), VHService.Base);
        var token = await Hub.httpService.ISendRequest(VHApi.GetToken(ticket), VHService.Base);
        Hub.gameInfo.Token = token!.Read<VHTocken>()!.token;
        return record;

        async Task<JsonNode> Backend(string operation, object body)
        {
            var answer = await http.PostAsJsonAsync($"{server.Address}/Client/{operation}", body, options: new() { PropertyNamingPolicy = null });
            return JsonNode.Parse(await answer.Content.ReadAsStringAsync())!["data"]!;
        }
    }

    T Ask<T>(VHRequestInfo request)
        where T : class => Run(() => Hub.httpService.ISendRequest(request, VHService.Base))!.Read<T>()!;

    T Run<T>(Func<Task<T>> work)
    {
        var task = work();
        Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Steps the scene in real time: the server answers when it does.</summary>
    void Until(Func<bool> done)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (double last = 0; !done(); Thread.Yield())
        {
            double now = watch.Elapsed.TotalSeconds;
            Assert.True(now < 60, "no answer");
            scene.Step(now - last, DateTime.UtcNow);
            last = now;
        }
    }
}
