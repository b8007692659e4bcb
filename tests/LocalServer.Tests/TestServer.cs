using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>A server of its own in a folder of its own, asked the way a client asks.</summary>
sealed class TestServer : IAsyncDisposable
{
    readonly HttpClient http = new();
    GameServer server = null!;

    public string Folder { get; } = Directory.CreateTempSubdirectory("vardholm-server").FullName;
    public List<string> Log { get; } = [];
    public Game Game => server.Game;

    public static async Task<TestServer> Start()
    {
        var test = new TestServer();
        await test.Open();
        return test;
    }

    public async Task Open() =>
        server = await GameServer.Start(
            new()
            {
                DataFolder = Folder,
                Seed = 1,
                Log = Log.Add,
            }
        );

    /// <summary>A player with a home on the map, and a token for it.</summary>
    public (Player Player, string Token) Join(string id) =>
        Game.Run(() =>
        {
            var player = new Player
            {
                Id = id,
                Name = id,
                Created = Game.Now,
                GoldDate = Game.Now,
                LastSeen = Game.Now,
            };
            Game.World.Players.Add(id, player);
            Game.Settlement.Found(player);
            return (player, new Tokens(Game).Issue("player", id));
        });

    public async Task Restart()
    {
        await server.DisposeAsync();
        await Open();
    }

    /// <summary>Adds a bare player and returns a token.</summary>
    public string AddPlayer(string id)
    {
        Game.Run(() =>
            Game.World.Players[id] = new()
            {
                Id = id,
                Name = id,
                Created = Game.Now,
            }
        );
        return Token(id);
    }

    public string Token(string playerId) => Game.Run(() => new Tokens(Game).Issue(Tokens.Player, playerId));

    public async Task<(int Code, JsonNode? Body)> Ask(
        string method,
        string path,
        string? body = null,
        string? token = null,
        Service service = Service.Base
    )
    {
        using var request = new HttpRequestMessage(new(method), Game.Addresses[(int)service] + path);
        if (body != null)
            request.Content = new StringContent(body, Encoding.UTF8, "application/json");
        if (token != null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        using var answer = await http.SendAsync(request);
        var text = await answer.Content.ReadAsStringAsync();
        return ((int)answer.StatusCode, text == "" ? null : JsonNode.Parse(text));
    }

    /// <summary>The raw bytes of an answer.</summary>
    public async Task<byte[]> Fetch(string path, string body, string token)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Game.Addresses[(int)Service.Base] + path) { Content = new StringContent(body) };
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        using var answer = await http.SendAsync(request);
        return await answer.Content.ReadAsByteArrayAsync();
    }

    public async ValueTask DisposeAsync()
    {
        await server.DisposeAsync();
        http.Dispose();
        Directory.Delete(Folder, true);
    }
}
