/*
 * Checks how a client gets from a device id to a player, and who may still play that player later.
 * Each test has its own TestServer: Backend logs a device in and returns a session ticket, Ask
 * creates the player with it and trades it for the token that later calls carry. Where no first
 * start is needed, Join makes account, player and token at once, with the name as device id. Some
 * tests reach into the world or work through an AccountDesk to set up their states. Time moves
 * only through the test clock, and Restart opens the same folder again.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>The calls of a first start in their order, as a client makes them.</summary>
public class StartTests
{
    const string Login = """{"TitleId":"T","CustomId":"device-1","CreateAccount":true}""";

    /// <summary>A client says of a name that is refused here that another lord has it.</summary>
    [Theory]
    [InlineData("Aaaron", true)]
    [InlineData("Baaaron", false)]
    public async Task A_first_name_repeats_a_letter_only_in_the_same_case(string name, bool allowed)
    {
        await using var server = await TestServer.Start();
        var ticket = (string)(await server.Backend("LoginWithCustomID", Login))["SessionTicket"]!;
        var asked = $$"""{"u":"{{name}}","t":"{{ticket}}"}""";
        // Three equal letters in a row are refused, and case counts: "Aaaron" has one A and then
        // two a, "Baaaron" has three a. The check and the creation must give the same verdict.
        Assert.Equal(allowed, (bool)(await server.Ask("POST", "/player/usernameIsAvailable/", asked)).Body!);
        Assert.Equal(allowed, (await server.Ask("POST", "/player/", asked)).Code == 200);
    }

    /// <summary>Clients that are newer than the server go by the title's record of it.</summary>
    [Fact]
    public async Task A_player_keeps_his_league_on_a_server_older_than_his_game()
    {
        await using var server = await TestServer.Start();
        server.Join("Aelis").Player.League = 2;
        // Without CreateAccount the login has to find the account that Join made under this id.
        var ticket = (string)(await server.Backend("LoginWithCustomID", """{"CustomId":"Aelis"}"""))["SessionTicket"]!;
        var title = await server.Backend("GetTitleData", """{"Keys":["VA"]}""", ticket);
        Assert.Contains("\"league_index\":2", (string)title["VA"]!);
    }

    /// <summary>Whoever had the owner as a guest knows the id by which older worlds know him.</summary>
    [Fact]
    public async Task The_owner_of_an_older_world_keeps_his_realm_and_nobody_else_has_its_key()
    {
        await using var server = await TestServer.Start();
        var (me, old) = server.Join("seen");
        var tokens = new Tokens(server.Game);
        var (desk, ticket) = (new AccountDesk(server.Game, tokens), tokens.Issue(Tokens.Account, me.AccountId!));
        Account? Find(string id) => desk.Find(Identity.CustomId, id);
        // Token and ticket are now a day older than the change of owner below, which must end
        // both, while a token issued after it still leads to the player.
        server.Pass(TimeSpan.FromDays(1));
        desk.KnowOwner(new("own", "seen"));
        Assert.Equal((me.AccountId, null), (Find("own")?.Id, Find("seen")));
        Assert.Equal((null, null, me), (tokens.Find("Bearer " + old), desk.Of(ticket), tokens.Find("Bearer " + server.Token(me.Id))));

        // Later the owner plays from elsewhere, and somebody leaves a realm here for him to find.
        Find("own")!.Unlink(Identity.CustomId, server.Game.Now);
        // The id "seen" belongs to another account now. Naming the owner again must not move that
        // account to "own", or he would be handed a stranger's realm.
        desk.Create(Identity.CustomId, "seen");
        desk.KnowOwner(new("own", "seen"));
        Assert.Null(Find("own"));
        (server.Game.World.Owner, server.Game.World.HasOwnersId) = (null, true); // as worlds were saved in between
        // Owner is empty this time, and HasOwnersId alone has to prevent the move.
        desk.KnowOwner(new("own", "seen"));
        Assert.Null(Find("own"));
    }

    /// <summary>Given to a friend or to a server that stays on, and back: the world finds each of its players.</summary>
    [Fact]
    public async Task Whoever_keeps_the_world_from_now_on_and_whoever_kept_it_both_find_their_realms()
    {
        await using var server = await TestServer.Start();
        var (host, friend) = (server.Join("host").Player, server.Join("friend").Player);
        var desk = new AccountDesk(server.Game, new Tokens(server.Game));
        (string?, string?) Realms(string host, string friend) =>
            (desk.Find(Identity.CustomId, host)?.PlayerId, desk.Find(Identity.CustomId, friend)?.PlayerId);
        desk.KnowOwner(new("host's own", "host"));
        // The rows build on each other, so their order counts. The current owner is found by his
        // own id, and the one before him by his seen id again: in the first row the host goes back
        // from "host's own" to "host" while the friend moves to "friend's own". With null nobody
        // owns the world, and in the last row the host has a new own id.
        foreach (
            var (owner, hostsId, friendsId) in new (WorldOwner?, string, string)[]
            {
                (new("friend's own", "friend"), "host", "friend's own"),
                (null, "host", "friend"),
                (new("host's own", "host"), "host's own", "friend"),
                (new("after a loss", "host"), "after a loss", "friend"),
            }
        )
        {
            desk.KnowOwner(owner);
            Assert.Equal((host.Id, friend.Id), Realms(hostsId, friendsId));
        }
    }

    /// <summary>A friends' world takes in few. Each change of the device counted as one more newcomer, until he was locked out.</summary>
    [Fact]
    public async Task Who_plays_on_two_devices_in_turns_leaves_no_accounts_behind()
    {
        await using var server = await TestServer.Start();
        async Task<string> Start(string device) =>
            (string)(await server.Backend("LoginWithCustomID", $$"""{"CustomId":"{{device}}","CreateAccount":true}"""))["SessionTicket"]!;
        var realm = await Start("desk");
        await server.Backend("LinkFacebook", """{"AccessToken":"me"}""", realm);
        // Taken after the first login, so the realm's own account is included.
        int before = server.Game.World.Accounts.Count;
        foreach (var device in new[] { "laptop", "desk", "laptop" })
        {
            await Start(device);
            // The login before has made an account for an unknown device. ForceLink takes the
            // device away from it and gives it to the realm, and the emptied account must go: if
            // it stayed, the first laptop login alone would make before + 1.
            await server.Backend("LinkCustomID", $$"""{"CustomId":"{{device}}","ForceLink":true}""", realm);
        }
        Assert.Equal(before, server.Game.World.Accounts.Count);

        // Older worlds are full of them.
        new AccountDesk(server.Game, new Tokens(server.Game))
            .Create(Identity.CustomId, "left")
            .Unlink(Identity.CustomId, server.Game.Now);
        // An account without any identity is cleared away when time passes, whereas the realm's
        // account stays in the count.
        server.Pass(TimeSpan.FromDays(1));
        Assert.Equal(before, server.Game.World.Accounts.Count);
    }

    /// <summary>The host lost power before the world was saved with him, and his id was given to the next.</summary>
    [Fact]
    public async Task Whom_the_world_has_lost_does_not_play_the_realm_of_his_successor()
    {
        await using var server = await TestServer.Start();
        int before = server.Game.World.LastId;
        var (lost, old) = server.Join("Aelis");
        server.Game.World.Players.Remove(lost.Id);
        // Setting the counter back makes the next Join hand out the lost player's id again.
        server.Game.World.LastId = before;
        // Moves the clock between the two tokens, which name the same id and so must be told apart
        // by something else.
        server.Pass(TimeSpan.FromSeconds(1));
        var (next, token) = server.Join("Borin");
        // Without the same id the answers below would prove nothing.
        Assert.Equal(lost.Id, next.Id);
        Assert.Equal((503, 200), ((await server.Ask("GET", "/player/", token: old)).Code, (await server.Ask("GET", "/player/", token: token)).Code));
    }

    [Fact]
    public async Task A_device_becomes_a_player_on_the_map()
    {
        await using var server = await TestServer.Start();

        var login = await server.Backend("LoginWithCustomID", Login);
        Assert.True((bool)login["NewlyCreated"]!);
        var ticket = (string)login["SessionTicket"]!;
        Assert.Equal("EU", (string?)(await server.Backend("GetUserData", "{}", ticket))["SERV_LOC"]);
        Assert.NotNull((await server.Backend("GetTitleData", """{"Keys":["GLOBAL_SETTINGS"]}""", ticket))["GLOBAL_SETTINGS"]);

        var record = (await server.Backend("ExecuteCloudScript", """{"FunctionName":"getMyServer"}""", ticket))["FunctionResult"]!;
        Assert.Equal(server.Game.Addresses[(int)Service.Base], (string?)record["urlApi"]);
        Assert.Equal(typeof(GameServer).Assembly.GetName().Version!.ToString(3), (string?)record["versions"]!["android"]!["versions"]![0]);

        var asked = $$"""{"t":"{{ticket}}"}""";
        // The ticket is good but the account has no player yet, hence 624; the same body yields a
        // token once the player is created.
        Assert.Equal(624, (await server.Ask("POST", "/auth/getToken/", asked)).Code);
        var name = (string)(await server.Ask("POST", "/player/genName/")).Body!["n"]!;
        Assert.True((bool)(await server.Ask("POST", "/player/usernameIsAvailable/", $$"""{"u":"{{name}}"}""")).Body!);
        var create = $$"""{"u":"{{name}}","t":"{{ticket}}","country":"","campaign":"","device":"PC","platform":"Linux","version":"2.1.0"}""";
        Assert.Equal(200, (await server.Ask("POST", "/player/", create)).Code);
        // A repeated creation with the same ticket succeeds as well, and the single city found
        // below shows that it founded no second one.
        Assert.Equal(200, (await server.Ask("POST", "/player/", create)).Code);
        // Names are compared without regard to case: the capital form of a taken name is taken
        // too.
        Assert.False((bool)(await server.Ask("POST", "/player/usernameIsAvailable/", $$"""{"u":"{{name.ToUpperInvariant()}}"}""")).Body!);
        var token = (string)(await server.Ask("POST", "/auth/getToken/", asked)).Body!["token"]!;

        var player = (await server.Ask("GET", "/player/", token: token)).Body!;
        Assert.Equal(name, (string?)player["u"]);
        Assert.Equal(12, player["sT"]!.AsArray().Count);
        Assert.Equal(500, (int)player["iv"]!["sa"]!);

        var sync = (await server.Ask("POST", "/player/loadData/", Sync((string)player["_id"]!), token)).Body!;
        var main = Assert.Single(sync["cities"]!.AsArray())!;
        Assert.Equal(7, (int)main["t"]!);
        Assert.Equal((string?)player["m"], (string?)main["c"]!["_id"]);
        Assert.InRange((double)main["c"]!["a"]!, 150, 151);
        Assert.Single(sync["messages"]!.AsArray());
        Assert.Equal("PC", (string?)sync["info"]!["device"]);

        // The same device comes back to the same player.
        await server.Restart();
        var again = await server.Backend("LoginWithCustomID", Login);
        Assert.Equal((string?)login["PlayFabId"], (string?)again["PlayFabId"]);
        Assert.False((bool)again["NewlyCreated"]!);
    }

    [Fact]
    public async Task A_world_obeys_its_first_player_once_it_is_opened_for_developers()
    {
        await using var server = await TestServer.Start();
        var (me, myToken) = server.Join("mine");
        server.Clock.Advance(TimeSpan.FromHours(1));
        var (friend, friendsToken) = server.Join("friend");
        Task<(int Code, JsonNode?)> Take(string token, Player other) =>
            server.Ask("POST", "/cheat/GetGodQvzToken/", $$"""{"p":"{{other.Id}}"}""", token);
        Assert.Equal(404, (await Take(myToken, friend)).Code);

        // Developer is read when the server opens, so it takes effect through the restart.
        server.Developer = true;
        await server.Restart();
        // The friend is the last to log in, which must not make him the first player.
        await server.Backend("LoginWithCustomID", Login.Replace("device-1", "friend"));
        Assert.Equal((200, 404), ((await Take(myToken, friend)).Code, (await Take(friendsToken, me)).Code));
    }

    /// <summary>Another address of the same machine stands for another machine.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Others_in_the_network_join_only_if_they_are_invited(bool friends)
    {
        const string mine = "127.0.0.1",
            theirs = "127.0.0.2";
        await using var server = await TestServer.Start(friends);
        using var friend = new HttpClient();
        async Task<HttpResponseMessage> Ask(string operation, string body, string ticket = "")
        {
            // The request goes to the second loopback address, where the server should answer only
            // when friends are invited.
            var address = $"{server.Game.Addresses[0]}/Client/{operation}".Replace(mine, theirs);
            using var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = new StringContent(body) };
            request.Headers.Add("X-Authorization", ticket);
            return await friend.SendAsync(request);
        }
        if (!friends)
        {
            // Nothing listens there, so the connection itself fails and no status code comes back.
            await Assert.ThrowsAsync<HttpRequestException>(() => Ask("LoginWithCustomID", Login));
            return;
        }
        var login = JsonNode.Parse(await (await Ask("LoginWithCustomID", Login)).Content.ReadAsStringAsync())!;
        var record = await Ask("ExecuteCloudScript", """{"FunctionName":"getMyServer"}""", (string)login["data"]!["SessionTicket"]!);
        Assert.Contains(server.Game.Addresses[(int)Service.Tile].Replace(mine, theirs), await record.Content.ReadAsStringAsync());
    }

    [Fact]
    public async Task A_deleted_account_lets_the_device_begin_anew_and_its_cities_turn_neutral_later()
    {
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("device-1");
        var old = me.MainCity;
        var ticket = (string)(await server.Backend("LoginWithCustomID", Login))["SessionTicket"]!;
        await server.Backend("UnlinkCustomID", "{}", ticket);
        Assert.True((bool)(await server.Backend("LoginWithCustomID", Login))["NewlyCreated"]!);
        Assert.Equal(me.Id, server.Game.World.Cities[old].Owner);

        // The season ends after 40 days and the absence lasts 32, so its end cannot be what frees
        // the city.
        server.Game.World.Season = new() { End = server.Game.Now.AddDays(40) };
        await server.Restart(away: TimeSpan.FromDays(32));
        // Moves no time, but enters Game.Run once, where what fell due during the absence is
        // carried out.
        server.Pass(TimeSpan.Zero);
        Assert.Null(server.Game.World.Cities[old].Owner);
        Assert.False(server.Game.World.Players.ContainsKey(me.Id));
        Assert.Empty(server.Log);
    }

    /// <summary>
    /// Both dates lie long before the start of the test clock, so nothing that happens in a test is
    /// older than them.
    /// </summary>
    public static string Sync(string id) => $$"""{"p":"{{id}}","dateReport":"1899-12-30T00:00:00.000Z","dateMessage":"1999-01-01T00:00:00.000Z"}""";

    [Fact]
    public async Task Every_setting_is_a_pair_of_texts_that_clients_can_cut()
    {
        await using var server = await TestServer.Start();
        var (_, token) = server.Join("Aelis");
        // ToDictionary throws on a repeated name, so this also checks that names are unique.
        var settings = (await server.Ask("GET", "/setting/", token: token))
            .Body!.AsArray()
            .ToDictionary(s => (string)s!["name"]!, s => (string)s!["value"]!);

        Assert.Equal("120", settings["goldPerHour"]);
        Assert.Equal("true", settings["useSocket"]);
        // The blank at the end belongs to the name; without it the lookup throws.
        Assert.Equal("50", settings["saphirForCreateClan "]);
        Assert.True(DateTime.Parse(settings["dateFinSaison"]).ToUniversalTime() > server.Clock.GetUtcNow());
        // Cut at the commas outside braces: so objects only, and no blank between members.
        foreach (var key in new[] { "rewards", "weeklyClanQuest", "serversParameters", "shopOffers", "sapphiresPacks", "bundles" })
        {
            Assert.NotEmpty(JsonNode.Parse(settings[key])!.AsArray());
            Assert.All(JsonNode.Parse(settings[key])!.AsArray(), entry => Assert.Equal(JsonValueKind.Object, entry!.GetValueKind()));
            Assert.DoesNotContain(", ", settings[key]);
        }
        var events = JsonNode.Parse(settings["gamePlayEvents"])!.AsArray();
        var weeks = JsonNode.Parse(settings["gamePlayEventsDates"])!.AsArray().Select(week => DateTimeOffset.Parse((string)week![0]!)).ToList();
        Assert.Equal(events.Count, weeks.Count);
        // Exactly one week may hold the present. Its start counts and its end does not, so where
        // one week ends as the next begins, that moment belongs to the later one.
        Assert.Single(weeks, start => start <= server.Clock.GetUtcNow() && server.Clock.GetUtcNow() < start.AddDays(7));
    }
}
