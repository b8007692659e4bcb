using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Routing;

namespace Vardholm.LocalServer.Tests;

/// <summary>A server of its own in a folder of its own, asked the way a client asks.</summary>
sealed class TestServer : IAsyncDisposable
{
    readonly HttpClient http = new();
    GameServer server = null!;
    bool friends;

    /// <summary>From the next opening on.</summary>
    public bool Developer { get; set; }

    /// <summary>From the next opening on.</summary>
    public WorldOwner? Owner { get; set; }
    public string Folder { get; } = Directory.CreateTempSubdirectory("vardholm-server").FullName;
    public TestClock Clock { get; } = new();
    public List<string> Log { get; } = [];

    /// <summary>Looks on while the server works, and may disturb it.</summary>
    public Action<string> Logged { get; set; } = _ => { };
    public Game Game => server.Game;

    /// <summary>The same new world for every test: made once and copied.</summary>
    static readonly Lazy<Task<string>> Template = new(async () =>
    {
        var test = new TestServer();
        await test.Open();
        await test.server.DisposeAsync();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(test.Folder, true);
        return test.Folder;
    });

    public static async Task<TestServer> Start(bool friends = false)
    {
        var test = new TestServer { friends = friends };
        Copy(await Template.Value, test.Folder);
        await test.Open();
        return test;
    }

    public static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(".lock")))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>A server with a new world of its own.</summary>
    public static async Task<TestServer> StartNew(int seed)
    {
        var test = new TestServer();
        await test.Open(seed);
        return test;
    }

    public async Task Open(int seed = 1) =>
        server = await GameServer.Start(
            new()
            {
                DataFolder = Folder,
                Seed = seed,
                Friends = friends,
                Owner = Owner,
                DeveloperMode = Developer,
                Clock = Clock,
                Log = line =>
                {
                    Log.Add(line);
                    Logged(line);
                },
            }
        );

    /// <summary>A new player with a home on the map, and a token for it.</summary>
    public (Player Player, string Token) Join(string name) =>
        Game.Run(() =>
        {
            var tokens = new Tokens(Game);
            var account = new AccountDesk(Game, tokens).Create(Identity.CustomId, name);
            var player = Game.Newcomers.Create(account, name);
            return (player, tokens.Issue(Tokens.Player, player.Id));
        });

    /// <summary>Lets time pass and everything happen that falls due in it.</summary>
    public void Pass(TimeSpan time)
    {
        Clock.Advance(time);
        Game.Run(() => { });
        if (Game.Seasons.AwaitsSave)
            Game.Save();
    }

    /// <summary>As after a crash that left these files.</summary>
    public async Task RestartFrom(string folder)
    {
        await server.DisposeAsync();
        Directory.Delete(Folder, true);
        Copy(folder, Folder);
        await Open();
    }

    public async Task Restart(TimeSpan away = default)
    {
        await server.DisposeAsync();
        Clock.Advance(away);
        await Open();
    }

    public string Token(string playerId) => Game.Run(() => new Tokens(Game).Issue(Tokens.Player, playerId));

    /// <summary>Every call that the server knows.</summary>
    public IEnumerable<(string Method, string Path, Service Service)> Calls() =>
        from endpoint in server.Endpoints.DataSources.SelectMany(source => source.Endpoints).Cast<RouteEndpoint>()
        from method in endpoint.Metadata.GetRequiredMetadata<HttpMethodMetadata>().HttpMethods
        select (method, endpoint.RoutePattern.RawText!, endpoint.Metadata.GetRequiredMetadata<Listener>().Service);

    /// <summary>The code and the bytes of an answer, whatever was sent.</summary>
    public async Task<(int Code, byte[] Body)> Send(
        string method,
        string path,
        string? body,
        string? token,
        Service service,
        string? key = null,
        int idle = 0
    )
    {
        using var request = new HttpRequestMessage(new(method), Game.Addresses[(int)service] + path);
        if (body != null)
            request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        if (token != null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        if (key != null)
            request.Headers.Add("Idempotency-Key", key);
        request.Headers.Add("Idle-Seconds", $"{idle}");
        using var answer = await http.SendAsync(request);
        return ((int)answer.StatusCode, await answer.Content.ReadAsByteArrayAsync());
    }

    public async Task<(int Code, JsonNode? Body)> Ask(
        string method,
        string path,
        string? body = null,
        string? token = null,
        Service service = Service.Base
    )
    {
        var (code, answer) = await Send(method, path, body, token, service);
        return (code, answer.Length == 0 ? null : JsonNode.Parse(answer));
    }

    /// <summary>An operation of the account backend that must succeed.</summary>
    public async Task<JsonNode> Backend(string operation, string body, string? ticket = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{server.Address}/Client/{operation}") { Content = new StringContent(body) };
        request.Headers.Add("X-Authorization", ticket ?? "");
        using var answer = await http.SendAsync(request);
        var text = await answer.Content.ReadAsStringAsync();
        Assert.True(answer.IsSuccessStatusCode, text);
        return JsonNode.Parse(text)!["data"]!;
    }

    /// <summary>The raw bytes of an answer.</summary>
    public async Task<byte[]> Fetch(string path, string body, string token)
    {
        return (await Send("POST", path, body, token, Service.Base)).Body;
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        Directory.Delete(Folder, true);
    }
}
