/*
 * Sends a local test server broken, forged, random and oversized input, and checks that it is
 * refused or at least leaves no exception in the log, no growth in the world and no needless save.
 * Each test starts a server of its own, joins players directly in it, and then goes through its
 * HTTP calls or its account backend. State turns the whole world into text, so that two moments
 * can be compared by equality or by length. Mess supplies nearly right calls, which it spoils
 * itself at random or which Spoil changes one place at a time.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>What no honest client sends changes nothing and breaks nothing.</summary>
public class AbuseTests
{
    [Fact]
    public async Task Broken_bodies_tokens_and_foreign_ids_are_refused()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var (other, _) = server.Join("Borin");
        var before = State(server);

        // The token is good here, so only the body can be the reason for the 400. The list runs
        // from text that is not JSON, through JSON of the wrong shape, to an object whose "u" is
        // null or absent; the last is 5000 arrays deep and never closed.
        foreach (var body in new[] { "{", "null", "[]", "1", """{"u":null}""", "{}", new string('[', 5000) })
            Assert.Equal(400, (await server.Ask("POST", "/player/rename", body, token)).Code);
        // The wrapping adds eight characters to MaxBody, so this body is well formed and only its
        // length is wrong.
        Assert.Equal(400, (await server.Ask("POST", "/player/rename", $$"""{"u":"{{new string('x', Routes.MaxBody)}}"}""", token)).Code);
        // Here the body is good and only the token is bad: empty, meaningless, one character
        // short, with another player's id, or with another kind. The two replacements work only
        // because id and kind stand readable in the token; otherwise Replace would return the good
        // token and the call would not give 503.
        foreach (var bad in new[] { "", "x", token[..^1], token.Replace(me.Id, other.Id), token.Replace("player", "account") })
            Assert.Equal(503, (await server.Ask("POST", "/player/rename", """{"u":"Thief"}""", bad)).Code);

        // A good token with a city of another player: the two routes refuse with codes of their
        // own, 646 and 409.
        Assert.Equal(646, (await server.Ask("POST", "/city/levelUp/", $$"""{"idCity":"{{other.MainCity}}","l":"5"}""", token)).Code);
        Assert.Equal(409, (await server.Ask("POST", "/city/rename", $$"""{"c":"{{other.MainCity}}","n":"Mine"}""", token)).Code);
        // Compares the whole world, so a refused call that still wrote a single field would be
        // noticed.
        Assert.Equal(before, State(server));
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task Ten_thousand_random_calls_break_nothing()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var mess = new Mess(seed: 7, server, me);
        int broken = 0;
        // ToList makes all calls before the first is sent. Random must not be used by several
        // threads at once, and this way the seed gives the same calls in each run, though eight
        // senders still vary the order of arrival.
        await Parallel.ForEachAsync(
            Enumerable.Range(0, 10_000).Select(_ => mess.Call()).ToList(),
            new ParallelOptions { MaxDegreeOfParallelism = 8 },
            async (call, _) =>
            {
                var (code, _) = await server.Send(call.Method, call.Path, call.Body, token, call.Service);
                // Refusals are expected from spoiled calls; only 500 counts as broken. The senders
                // share the counter, hence the Interlocked.
                if (code == 500)
                    Interlocked.Increment(ref broken);
            }
        );
        Assert.Empty(server.Log);
        Assert.Equal(0, broken);
        Assert.True(me.Stock.Sapphires >= 0 && me.Stock.Gold >= 0 && me.Stock.Skydust >= 0);
        // What the random calls left behind must also survive a restart, after which the same
        // token still has to open the player.
        await server.Restart();
        Assert.Equal(200, (await server.Ask("GET", "/player/", token: token)).Code);
    }

    /// <summary>Each number and list item of each good call in turn becomes the smallest number, then null.</summary>
    [Fact]
    public async Task The_smallest_number_and_a_null_in_a_list_break_nothing()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        // Spoil changes the tree that it is given, so the body is parsed anew for each place, and
        // the loop ends when Spoil returns null. For example {"l":[0,0],"d":400} has three places,
        // the two zeros and the 400, which makes six calls with the two bad values. The answers
        // are not looked at, only the log.
        foreach (var (call, body) in new Mess(seed: 7, server, me).Good)
        foreach (var bad in new[] { "-2147483648", "null" })
            for (int place = 0; Spoil(JsonNode.Parse(body)!, place, bad) is { } spoiled; place++)
                await server.Send(call.Split(' ')[0], call.Split(' ')[1], spoiled, token, Service.Base);
        Assert.Empty(server.Log);
    }

    /// <summary>One guest could fill it until nothing was saved any more, for nobody.</summary>
    [Fact]
    public async Task The_world_that_all_are_saved_in_keeps_nothing_without_measure()
    {
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("Aelis");
        var ticket = server.Game.Run(() => new Tokens(server.Game).Issue(Tokens.Account, me.AccountId!));
        int before = State(server).Length;
        var flood = new string('k', 20_000);
        // The first 2500 keys are short and test a limit on number; the other 2500 have 20,004
        // characters each, about 50 million in all, and test a limit on size.
        server.Game.Run(() =>
        {
            var replays = new Replays(server.Game);
            for (int i = 0; i < 5000; i++)
                replays.Keep(me, i < 2500 ? $"{i}" : i + flood, (200, null));
        });
        await server.Backend(
            "ExecuteCloudScript",
            $$"""{"FunctionName":"saveMyAchievement","FunctionParameter":"[{\"K\":\"{{flood}}\",\"V\":9}]"}""",
            ticket
        );
        await Refused(server, "UpdateUserData", $$"""{"Data":{"{{flood}}":"" } }""", ticket);
        await Refused(server, "LinkCustomID", $$"""{"CustomId":"{{flood}}"}""", ticket);
        // The long text has 20,000 characters, so the bound leaves room for fewer than ten copies
        // of it. The lower end demands that the world has not become smaller either.
        Assert.InRange(State(server).Length - before, 0, 200_000);
    }

    /// <summary>A stranger without a token could keep the world busy with saving.</summary>
    [Fact]
    public async Task Refused_purchases_save_nothing()
    {
        await using var server = await TestServer.Start();
        var (_, token) = server.Join("Aelis");
        int saves = 0;
        // Puts a counter in place of saving. It returns true each time, as the count is already
        // raised when it is compared.
        server.Game.Save = () => ++saves > 0;
        foreach (var who in new[] { null, token })
        foreach (var path in new[] { "/teststore/sell", "/iap/buy" })
            await server.Send("POST", path, "{}", who, Service.Base);
        // The refused sale and the good one below carry the same transaction, so a refusal must
        // not use its number up.
        Assert.Equal(738, await Sell("""{"product":"firstpack","transaction":"1","shown":"more"}"""));
        Assert.Equal(0, saves);
        Assert.Equal(200, await Sell("""{"product":"firstpack","transaction":"1"}"""));
        // The count runs since the start of the test: four empty calls and one refused sale added
        // nothing, the completed sale exactly one.
        Assert.Equal(1, saves);

        async Task<int> Sell(string sale) => (await server.Send("POST", "/teststore/sell", sale, token, Service.Base)).Code;
    }

    /// <summary>Each wrote an exception with its whole way into the host's log.</summary>
    [Theory]
    [InlineData("ExecuteCloudScript", """{"FunctionName":"saveMyAchievement","FunctionParameter":1}""")]
    [InlineData("ExecuteCloudScript", """{"FunctionName":"saveMyAchievement","FunctionParameter":"[null]"}""")]
    [InlineData("ExecuteCloudScript", """{"FunctionName":"getPlayerRestorationInfo","FunctionParameter":"x"}""")]
    [InlineData("LinkCustomID", """{"CustomId":"\ud800"}""")]
    public async Task What_the_account_backend_cannot_read_is_refused(string operation, string body)
    {
        // The bodies are readable JSON with content that does not fit: a number or a null where
        // something else is needed, plain text as a parameter, and half of a surrogate pair, which
        // is no valid text.
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("Aelis");
        await Refused(server, operation, body, server.Game.Run(() => new Tokens(server.Game).Issue(Tokens.Account, me.AccountId!)));
        Assert.Empty(server.Log);
    }

    [Fact]
    public async Task Strangers_leave_friends_room_and_the_host_may_always_sign_up()
    {
        await using var server = await TestServer.Start();
        var signUps = new SignUps(server.Game);
        var desk = new AccountDesk(server.Game, new Tokens(server.Game));
        // The name is new on each call, so a refusal can't come from a name already in use.
        bool Take(string? guest) => signUps.Take(guest, () => desk.Create(Identity.CustomId, $"{Guid.NewGuid()}")) != null;
        Assert.Equal(30, Enumerable.Range(0, 50).Count(_ => Take("192.168.1.7")));
        // With one of the 30 accounts gone, exactly one more is granted. The limit therefore
        // follows the accounts that exist, not the attempts made.
        server.Game.World.Accounts.Remove(server.Game.World.Accounts.Keys.Last());
        Assert.Equal((true, false), (Take("192.168.1.7"), Take("192.168.1.7")));
        Assert.True(Take("192.168.1.8"));
        // Fills the world to 100 accounts. The next guest is refused although that address has
        // taken none so far, while null, which stands for the host, still gets one.
        while (server.Game.World.Accounts.Count < 100)
            server.Join($"Lord {server.Game.World.Accounts.Count}");
        Assert.Equal((false, true), (Take("192.168.1.9"), Take(null)));
    }

    /// <summary>Another user of the machine finds its port, and guesses the name that the owner signs in with.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Only_a_shared_world_lets_others_in(bool friends)
    {
        await using var server = await TestServer.Start(friends);
        server.Owner = new("own", "known");
        await server.Restart();
        Task<JsonNode> Login(string id) => server.Backend("LoginWithCustomID", $$"""{"CustomId":"{{id}}","CreateAccount":true}""");
        Task<JsonNode> SignIn(string? ticket) => server.Backend("LoginWithGoogleAccount", """{"ServerAuthCode":"ann"}""", ticket);
        var ticket = (string)(await Login("own"))["SessionTicket"]!;
        await server.Backend("LinkGoogleAccount", """{"ServerAuthCode":"ann"}""", ticket);
        await SignIn(ticket);
        // Both ways in are tried without the owner's ticket: a new name, and the linked account
        // "ann". An exception must come exactly when the world is not shared.
        foreach (var other in (Func<Task>[])[() => Login("other"), () => SignIn(null)])
            Assert.Equal(friends, await Record.ExceptionAsync(other) == null);
    }

    /// <summary>
    /// ThrowsAnyAsync accepts every type of exception, so the message must show that the reason was
    /// the input and not, say, a lost connection.
    /// </summary>
    static async Task Refused(TestServer server, string operation, string body, string ticket) =>
        Assert.Contains("InvalidParams", (await Assert.ThrowsAnyAsync<Exception>(() => server.Backend(operation, body, ticket))).Message);

    /// <summary>
    /// Counts only numbers and the plain items of lists, strings among them; a string that is a
    /// member of an object is passed over. Returns null once place lies behind the last one.
    /// </summary>
    static string? Spoil(JsonNode body, int place, string value)
    {
        if (
            Below(body)
                .Where(node => node is JsonValue && (node.Parent is JsonArray || node.GetValueKind() == JsonValueKind.Number))
                .ElementAtOrDefault(place)
            is not { } spot
        )
            return null;
        // Parsing "null" gives a null reference, which ReplaceWith writes as a JSON null.
        spot.ReplaceWith(JsonNode.Parse(value));
        return body.ToJsonString();
    }

    /// <summary>
    /// Lists a node before what lies below it, in document order, so the same place means the same
    /// spot in each fresh parse. OfType drops nulls, which have no node.
    /// </summary>
    static IEnumerable<JsonNode> Below(JsonNode node) =>
        (node as JsonArray ?? (node as JsonObject)?.Select(member => member.Value) ?? []).OfType<JsonNode>().SelectMany(Below).Prepend(node);

    static string State(TestServer server) => server.Game.Run(() => Json.Text(server.Game.World));

    /// <summary>Makes calls that are nearly right, and calls that are not.</summary>
    sealed class Mess(int seed, TestServer server, Player me)
    {
        readonly Random random = new(seed);
        readonly (string Method, string Path, Service Service)[] calls = [.. server.Calls()];
        /// <summary>
        /// Each entry is JSON text. The player's own id and city are among them, so that some
        /// spoiled calls get past the first checks.
        /// </summary>
        readonly string[] values =
        [
            "null",
            "-1",
            "0",
            "3",
            "2147483647",
            "-2147483648",
            "1e300",
            "\"\"",
            "\"x\"",
            "[]",
            "[0,0]",
            "[[0,0],[1,1]]",
            "[{}]",
            "[null]",
            "[-2147483648,-2147483648]",
            "{}",
            "true",
            $"\"{me.Id}\"",
            $"\"{me.MainCity}\"",
        ];
        /// <summary>
        /// Only bodies that are objects are taken over from the call table, because Spoiled
        /// replaces a member by its name.
        /// </summary>
        public readonly (string Call, string Body)[] Good =
        [
            .. CallTableTests.Calls.Where(call => call.Body?.StartsWith('{') == true).Select(call => (call.Call, call.Body!)),
            ("POST /movement/", $$"""{"fC":"{{me.MainCity}}","fA":5,"tC":"x","path":[[0,0],[1,0]],"length":2,"iA":false}"""),
            ("POST /movement/", $$"""{"fC":"{{me.MainCity}}","fA":5,"tL":[3,3],"mrd":1,"path":[[0,0],[1,0]],"length":2}"""),
            ("POST /movement/scout/", $$"""{"fC":"{{me.MainCity}}","mvt":[{"tC":"x","length":2,"path":[[0,0],[1,0]]}]}"""),
            ("POST /movement/regroup/", $$"""{"tC":"{{me.MainCity}}","mvt":[{"fC":"y","length":2,"path":[[0,0],[1,0]]}]}"""),
            ("POST /movement/accel", """{"mvt":["x"],"free":true}"""),
            ("POST /city/levelUp/", $$"""{"idCity":"{{me.MainCity}}","l":"2"}"""),
            ("POST /city/moveMainCity", $$"""{"c":"{{me.MainCity}}"}"""),
            ("POST /report/", """{"p":"x","d":"1899-12-30T00:00:00.000Z"}"""),
            ("POST /clan/search/", """{"l":[0,0],"d":400}"""),
            ("POST /clan/addBookmark/", """{"t":7,"l":3,"loc":[1,1],"cn":"Here"}"""),
            ("POST /iap/buy/", """{"receipt":{"Store":"TestStore"},"gowPayload":"","idProduct":"cpclassic","idTransaction":"1","data":[0,0]}"""),
            ("POST /player/loadData/", StartTests.Sync(me.Id)),
        ];

        public (string Method, string Path, string Body, Service Service) Call()
        {
            // One call in three goes to any route with a bare value as its whole body; the others
            // keep a good body but for one member.
            if (random.Next(3) == 0)
            {
                var (method, path, service) = Pick(calls);
                return (method, path, Pick(values), service);
            }
            var (call, body) = Pick(Good);
            return (call.Split(' ')[0], call.Split(' ')[1], Spoiled(body), Service.Base);
        }

        /// <summary>A good body with one member spoiled.</summary>
        string Spoiled(string body)
        {
            var members = JsonNode.Parse(body)!.AsObject();
            // The body needs at least one member, since Pick fails on an empty array. With "d" and
            // "-1" picked, {"l":[0,0],"d":400} becomes {"l":[0,0],"d":-1}.
            members[Pick([.. members.Select(member => member.Key)])] = JsonNode.Parse(Pick(values));
            return members.ToJsonString();
        }

        T Pick<T>(T[] from) => from[random.Next(from.Length)];
    }
}
