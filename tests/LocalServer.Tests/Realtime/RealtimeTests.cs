/*
 * Connects real Socket.IO clients to a test server and checks what they are sent: pushes, chat,
 * warnings, reports and the order to leave. A test makes its clients with Client, starts to listen
 * with Next and only then calls Connect or causes the event, since an event that comes before its
 * listener is lost. The server's clock is moved by hand, but messages travel in real time, so
 * waiting is bounded by Patience. Two tests use Connections alone, and one a bare web socket that
 * never reads.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Vardholm.LocalServer.Tests;

/// <summary>The realtime channel as an independent client of the protocol sees it.</summary>
public class RealtimeTests
{
    /// <summary>
    /// Real time, not the server's clock: a message that never comes fails the test instead of
    /// hanging it.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// The client may neither change its transport nor reconnect by itself, so each line that the
    /// server sees is one that the test opened. The token travels in a header, and the space is
    /// part of the address.
    /// </summary>
    static SocketIO Client(TestServer server, string token, string space = Listeners.ServerId) =>
        new(
            new Uri(server.Game.Addresses[(int)Service.Base] + "/" + space),
            new()
            {
                Transport = TransportProtocol.WebSocket,
                AutoUpgrade = false,
                Reconnection = false,
                EIO = 4,
                ExtraHeaders = new() { ["Authorization"] = "Bearer " + token },
            }
        );

    /// <summary>
    /// Waits for the event as well as for the call, so that the server has accepted the client when
    /// this returns. The handler is set first, or the event could be missed.
    /// </summary>
    static async Task Connect(SocketIO client)
    {
        // Without this option the rest of the test could run on the client's own thread and hold
        // up the messages it waits for.
        var connected = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        client.OnConnected += (_, _) => connected.TrySetResult();
        await client.ConnectAsync();
        await connected.Task.WaitAsync(Patience);
    }

    /// <summary>
    /// Listens from the moment of the call, not of the await, and Patience counts from then too.
    /// Only the first event completes the task; later ones change nothing. An event without content
    /// gives an empty text.
    /// </summary>
    static Task<string> Next(SocketIO client, string name)
    {
        var heard = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        client.On(name, answer => heard.TrySetResult(answer.Count == 0 ? "" : answer.GetValue<string>()));
        return heard.Task.WaitAsync(Patience);
    }

    [Fact]
    public async Task A_push_reaches_the_player_as_one_text()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        using var client = Client(server, token);
        await Connect(client);

        var report = Next(client, "report:emit");
        server.Game.Run(() => server.Game.Push(player.Id, "report:emit", new { mvt = "é\"<" }));
        // The content arrives as a text that holds JSON, not as an object, and only the quotation
        // mark is escaped in it.
        Assert.Equal("""{"mvt":"é\"<"}""", await report);
    }

    [Fact]
    public async Task A_pass_that_renews_itself_tells_the_player()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        using var client = Client(server, token);
        await Connect(client);
        server.Game.Run(() => server.Game.Subscriptions.Begin(player, "seasonbundlerog"));

        var renewed = Next(client, "subscription:renewed");
        server.Pass(TimeSpan.FromDays(7));
        // The first term ends after 7 days, and the renewal sets the next end 30 days from then.
        Assert.Equal(Json.Date(server.Game.Now.AddDays(30)), (string?)JsonNode.Parse(await renewed)!["coD"]);
    }

    [Fact]
    public async Task A_second_session_sends_the_first_away_but_a_reconnection_neither_ends_nor_silences_it()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        using var first = Client(server, token);
        using var again = Client(server, token);
        // A second must lie between the two tokens, because the server tells a new session from a
        // reconnection by its token: again shares the token of first, other has a later one.
        server.Pass(TimeSpan.FromSeconds(1));
        using var other = Client(server, server.Token(player.Id));
        var kicked = Next(first, "kicked");
        var heard = Next(first, "report:emit");

        await Connect(first);
        await Connect(again);
        server.Game.Run(() => server.Game.Push(player.Id, "report:emit"));
        await heard; // an attempt that the client has given up may arrive after the one that it keeps
        // The push came after the second connection on the same line, so an order to leave would
        // have arrived before it.
        Assert.False(kicked.IsCompleted);

        await Connect(other);
        await kicked;
    }

    [Fact]
    public async Task A_session_that_has_slept_does_not_send_a_later_one_away()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        server.Pass(TimeSpan.FromSeconds(1));
        using var later = Client(server, server.Token(player.Id));
        using var woken = Client(server, token);
        var (sentAway, stays) = (Next(woken, "kicked"), Next(later, "report:emit"));
        await Connect(later);
        // The older token connects last and still has to go: the age of the token decides, not the
        // order of connecting.
        await Connect(woken);
        await sentAway;
        server.Game.Run(() => server.Game.Push(player.Id, "report:emit"));
        await stays;
    }

    [Fact]
    public void Who_joins_again_and_again_on_one_channel_hears_everything_once_and_is_gone_when_it_closes()
    {
        // Nothing is sent here, so the connection needs no socket.
        var (connections, channel) = (new Connections(), new Connection(null!, "", ""));
        for (int i = 0; i < 3; i++)
            connections.Open("p1", channel);
        Assert.Single(connections.Of("p1"));
        connections.Close("p1", channel);
        // One Close is enough after three times Open, and a player without a line is no longer
        // listed.
        Assert.Empty(connections.Players);
    }

    [Fact]
    public void Hundreds_of_lines_of_one_guest_hear_no_more_than_a_few()
    {
        var connections = new Connections();
        var lines = Enumerable.Range(0, 400).Select(_ => new Connection(null!, "", "")).ToList();
        // Every new line is accepted; room is made by dropping others.
        Assert.All(lines, line => Assert.True(connections.Open("p1", line)));
        Assert.InRange(connections.Of("p1").Count(), 1, 10);
        // The newest line must be among those kept, or a player who comes back would hear nothing.
        Assert.Contains(lines[^1], connections.Of("p1"));
    }

    /// <summary>What waited for him grew until the host had no memory left.</summary>
    [Fact]
    public async Task Who_never_reads_loses_his_line()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        // The usual client reads all the time, so a bare socket is used, on which the test never
        // receives.
        using var mute = new ClientWebSocket();
        mute.Options.SetRequestHeader("Authorization", "Bearer " + token);
        var address = server.Game.Addresses[(int)Service.Base].Replace("http", "ws") + "/socket.io?EIO=4&transport=websocket";
        await mute.ConnectAsync(new(address), default);
        // The bare socket has to join the space itself, with the protocol's connect packet; before
        // that the player has no line here.
        await mute.SendAsync(Encoding.UTF8.GetBytes("40" + Connection.Space), WebSocketMessageType.Text, true, default);
        await Until(() => IsHere());
        var news = new string('x', 100_000);
        // Up to 300 texts of 100,000 characters make 30 million, far more than the network's own
        // buffers are likely to take. The loop ends as soon as the line is gone.
        for (int i = 0; i < 300 && IsHere(); i++)
            server.Game.Run(() => server.Game.Push(player.Id, "report:emit", news));
        // The line may be cut only after the last push has returned, so this waits once more.
        await Until(() => !IsHere());

        bool IsHere() => server.Game.Run(() => server.Game.Connections.Of(player.Id).Any());

        static async Task Until(Func<bool> done)
        {
            // The end is set once, before the first look. After that it looks every 20
            // milliseconds and fails when Patience is used up.
            for (var end = DateTime.UtcNow + Patience; !done(); await Task.Delay(20))
                Assert.True(DateTime.UtcNow < end);
        }
    }

    [Fact]
    public async Task A_wrong_token_or_server_is_refused()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        // One client has a spoilt token, the other a good token but a space that this server does
        // not have.
        foreach (var client in new[] { Client(server, token + "0"), Client(server, token, "elsewhere") })
        {
            var refused = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
            client.OnError += (_, message) => refused.TrySetResult(message);
            // The attempt may fail or never end when it is refused, so it is not awaited, and its
            // exception is swallowed. The refusal is taken from OnError instead.
            _ = client.ConnectAsync().ContinueWith(_ => { }, TaskScheduler.Default);
            await refused.Task.WaitAsync(Patience);
            // A refused client must not be listed as present, not even for the owner of the good
            // token.
            Assert.Empty(server.Game.Connections.Players);
            client.Dispose();
        }
    }

    [Fact]
    public async Task Two_players_meet_in_one_world()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var (other, guest) = server.Join("Borin");
        using var mine = Client(server, token);
        using var theirs = Client(server, guest);
        var heard = Next(theirs, "global:chat:message:emit");
        var echo = Next(mine, "global:chat:message:emit");
        await Connect(mine);
        await Connect(theirs);

        server.Pass(TimeSpan.FromSeconds(1));
        // Cleared so that the chat line alone can set it again.
        server.Game.Run(() => server.Game.Touched = false);
        // If this line were passed on, it would be the first that both hear, and the comparison of
        // the text below would fail.
        await mine.EmitAsync("global:chat:message:post", "\u200B \u3164"); // nothing to be seen
        await mine.EmitAsync("global:chat:message:post", "Well met, <b>neighbour");
        var line = JsonNode.Parse(await heard)!;
        // What was said is saved, or about to be.
        Assert.True(server.Game.Run(() => server.Game.Touched || server.Game.World.SavedAt == server.Game.Now));
        Assert.Equal((me.Id, "Well met, <b>neighbour", 6), ((string)line["p"]!, (string)line["m"]!, (int)line["t"]!));
        // The speaker hears his own line just as the other does.
        Assert.Equal(line.ToJsonString(), JsonNode.Parse(await echo)!.ToJsonString());

        // Who comes later hears the end of the talk.
        var late = Next(mine, "global:chat:message:emit");
        // The listener is set before he leaves, because the old talk is sent as soon as he is
        // back.
        await mine.DisconnectAsync();
        await Connect(mine);
        await late;

        // Each sees the other's city, but not its soldiers.
        var place = server.Game.World.HomeOf(other).Loc;
        // Both corners of the box are the same tile, so the answer holds just the other player's
        // home.
        var seen = (await server.Ask("POST", "/tile/city/by-box/", $"[[{place.X},{place.Y}],[{place.X},{place.Y}]]", token, Service.Tile)).Body![0]!;
        Assert.Equal(other.Id, (string?)seen["c"]!["p"]);
        Assert.Null(seen["c"]!["a"]);
    }

    /// <summary>A line that arrived just before a cut was said again when many others had spoken since.</summary>
    [Fact]
    public async Task Whoever_comes_back_hears_his_own_line_however_much_was_said_since()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        // His line comes first and 30 of another speaker follow, so it is the oldest of 31.
        foreach (var speaker in Enumerable.Repeat("rolf", 30).Prepend(me.Id))
            server.Game.Run(() =>
                server.Game.Chat.Post(
                    new()
                    {
                        Type = ChatEntry.Chat,
                        PlayerId = speaker,
                        PlayerName = speaker,
                    }
                )
            );
        using var mine = Client(server, token);
        var first = Next(mine, "global:chat:message:emit");
        await Connect(mine);
        // The talk is told from the oldest line on, so the first event must be his.
        Assert.Equal(me.Id, (string?)JsonNode.Parse(await first)!["p"]);
    }

    [Fact]
    public async Task What_was_said_in_a_gap_of_the_line_comes_at_once_but_nobody_speaks_without_end()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        server.Game.Run(() => server.Game.Clans.Found(me, "Order of Ash"));
        using var mine = Client(server, token);
        await Connect(mine);
        // All 60 are sent while the server's clock stands still, so no allowance can grow back
        // between them.
        for (int i = 0; i < 60; i++)
            await mine.EmitAsync("global:chat:message:post", $"{i}");
        var last = Next(mine, "clan:chat:feed:emit");
        await mine.EmitAsync("clan:chat:feed:pull", """{"t":1,"d":"1899-12-30T00:00:00.000Z"}""");
        // The answer to the pull shows that the lines sent before it on the same connection have
        // been dealt with, so they can be counted now.
        await last;
        // At least 15 of the 60 must get through, as after a short cut, and no more than 30.
        Assert.InRange(server.Game.Run(() => server.Game.World.Chat.Count(entry => entry.PlayerId == me.Id)), 15, 30);
    }

    [Fact]
    public async Task An_attack_is_announced_and_both_sides_get_its_report_just_after_the_arrival()
    {
        await using var server = await TestServer.Start();
        var game = server.Game;
        var (me, token) = server.Join("Aelis");
        var (other, guest) = server.Join("Borin");
        using var mine = Client(server, token);
        using var theirs = Client(server, guest);
        Task<string> warning = Next(theirs, "attack:defender"),
            won = Next(mine, "report:emit"),
            lost = Next(theirs, "report:emit");
        await Connect(mine);
        await Connect(theirs);

        Loc home = game.World.HomeOf(me).Loc;
        // A city kept free for the attacker's home is handed to the other player with 5 soldiers,
        // so 150 are sure to win and the way is short.
        var target = game.World.Cities.Values.First(c => c.ReservedFor == home);
        game.Run(() =>
        {
            target.Type = TileTypes.OwnedCity;
            game.Settlement.Give(target, other, 5);
        });
        // The order carries the way itself, in the reduced form, from home to target.
        Loc[] path = HexPath.Reduce(game.Atlas.FindPath(home, target.Loc)!);
        var order = new
        {
            fC = me.MainCity,
            tC = target.Id,
            fA = 150,
            path,
        };
        var movement = (await server.Ask("POST", "/movement/", Json.Text(order), token)).Body!;
        var seen = JsonNode.Parse(await warning)!;
        // The defender is warned while the army is on its way, and the movement's id links the
        // warning to it.
        Assert.Equal((string?)movement["_id"], (string?)seen["_id"]);
        Assert.Equal(150, (int)seen["fRA"]![0]!);

        // Passes exactly the time between the movement's two dates. The city changes hands at that
        // moment, but the reports are still held back and go out within the next half second.
        server.Pass((DateTime)movement["tD"]! - (DateTime)movement["fD"]!);
        Assert.Equal(me.Id, target.Owner);
        Assert.False(won.IsCompleted);
        server.Pass(TimeSpan.FromSeconds(0.5));
        foreach (var told in new[] { await won, await lost })
        {
            var push = JsonNode.Parse(told)!;
            // Both sides get the same movement and the same outcome: fW is true for the loser too,
            // so it speaks of the attacker and not of the reader.
            Assert.Equal(((string?)movement["_id"], -1, true), ((string?)push["mvt"]!["_id"], (int)push["mvt"]!["t"]!, (bool)push["report"]!["fW"]!));
        }
    }
}
