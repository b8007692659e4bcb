/*
 * Clans are put through their whole life on a test server: founding, requests, invitations, gifts,
 * a change of leader and the end. Some steps go over HTTP with a player's token, others straight
 * into the game through Run, and time moves on by Pass, which gives the computer lords their
 * chance to act. After a restart the world holds new objects, so players and clans have to be
 * looked up again by id.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

public class ClanTests
{
    [Fact]
    public async Task A_clan_is_founded_joined_led_and_left()
    {
        await using var server = await TestServer.Start();
        var (leader, leading) = server.Join("Aelis");
        var (guest, token) = server.Join("Borin");
        // Set directly, as a fresh player's request to found a clan is refused.
        leader.Level = 10;
        // The first argument is the token of the one who asks, not a player's id; the rights
        // checked below hang on it, even where the body names somebody else.
        async Task<(int Code, JsonNode? Body)> Ask(string who, string call, string body) => await server.Ask("POST", "/clan/" + call, body, who);

        var clan = (await Ask(leading, "create/", """{"p":"","n":"The Oak Shield","lg":["EN"]}""")).Body!;
        var id = (string)clan["_id"]!;
        Assert.Equal((leader.Id, 450), ((string)clan["a"]!, leader.Stock.Sapphires));
        Assert.Equal(409, (await Ask(leading, "create/", """{"p":"","n":"Another"}""")).Code);

        // A closed clan keeps the request until the leader takes it.
        var join = $$"""{"p":"{{guest.Id}}","c":"{{id}}"}""";
        // The 200 means only that the request was taken; the guest has no clan until the leader
        // validates it.
        Assert.Equal(200, (await Ask(token, "join/", join)).Code);
        Assert.Null(guest.ClanId);
        Assert.Single((await server.Ask("GET", $"/clan/{id}/pendingPlayers", token: leading)).Body!.AsArray());
        // A stranger gets an empty list rather than a refusal, although his own request is waiting
        // there.
        Assert.Empty((await server.Ask("GET", $"/clan/{id}/pendingPlayers", token: token)).Body!.AsArray());
        // Both send the same body, so only the token decides: the guest cannot let himself in, the
        // leader can.
        Assert.Equal(409, (await Ask(token, "validateJoinRequest/", join)).Code);
        Assert.Equal(200, (await Ask(leading, "validateJoinRequest/", join)).Code);
        Assert.Equal(id, guest.ClanId);
        Assert.Equal(409, (await Ask(leading, "delete/", join)).Code); // the leader was asked before the guest came

        // Only the leader rules, and refusals of these two must not reach the screen.
        Assert.Equal(400, (await Ask(token, "kick/", $$"""{"a":"{{leader.Id}}","p":"{{leader.Id}}","c":"{{id}}"}""")).Code);
        Assert.Equal(409, (await Ask(token, "updateDesc", $$"""{"c":"{{id}}","d":"Mine"}""")).Code);
        Assert.Equal(200, (await Ask(leading, "updateDesc", $$"""{"c":"{{id}}","d":"We <3 gold"}""")).Code);
        Assert.Equal("We <3 gold", (string?)(await server.Ask("GET", $"/clan/sheet/{id}", token: token)).Body!["d"]);

        // The leader can give once, and the member can collect that gift once; the second try of
        // each is refused.
        Assert.Equal(200, (await Ask(leading, "giftMembers", $$"""{"c":"{{id}}"}""")).Code);
        Assert.Equal(409, (await Ask(leading, "giftMembers", $$"""{"c":"{{id}}"}""")).Code);
        Assert.Single((await server.Ask("GET", "/clan/giftMembers/claim", token: token)).Body!.AsArray());
        Assert.Equal(613, (await server.Ask("GET", "/clan/giftMembers/claim", token: token)).Code);

        foreach (int code in (int[])[200, 409]) // nobody floods the clan's talk
            Assert.Equal(code, (await Ask(token, "addBookmark", """{"t":7,"l":3,"loc":[1,1],"cn":"Here"}""")).Code);

        Assert.Equal(409, (await Ask(leading, "leave/", join)).Code);
        Assert.Equal(200, (await Ask(token, "leave/", join)).Code);
        Assert.Equal(409, (await Ask(token, "join/", join)).Code); // back too soon
        server.Pass(TimeSpan.FromHours(1));
        Assert.Equal(200, (await Ask(token, "join/", join)).Code);
        // The clan is closed, so the join just above left only a request. The leader is alone
        // again and may delete, which failed with 409 while the guest was a member, and the open
        // request must vanish with the clan.
        Assert.Equal(200, (await Ask(leading, "delete/", join)).Code);
        Assert.Null(leader.ClanId);
        Assert.Empty((await server.Ask("GET", "/player/requests", token: token)).Body!.AsArray());
    }

    [Fact]
    public async Task Computer_clans_answer_requests_and_invite_the_grown()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var closed = server.Game.World.Clans.Values.First(clan => !clan.IsOpen);
        await server.Ask("POST", "/clan/join/", $$"""{"p":"","c":"{{closed.Id}}"}""", token);
        // A computer clan does not answer within the call; its leader takes the request when time
        // passes.
        Assert.Null(me.ClanId);
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(closed.Id, me.ClanId);

        var (other, guest) = server.Join("Borin");
        other.Level = 8;
        other.Experience = 1000;
        // The answer is not looked at: the invitation is expected to be there once this call has
        // been made with the higher level.
        await server.Ask("GET", "/player/applyRewards/", token: guest);
        Assert.Single((await server.Ask("GET", "/player/invitations", token: guest)).Body!.AsArray());
    }

    [Fact]
    public async Task Nobody_follows_an_invitation_to_a_clan_that_is_gone()
    {
        await using var server = await TestServer.Start();
        var (leader, _) = server.Join("Aelis");
        // A strong home makes the lord willing to follow, so that he stays away below because the
        // clan is gone and not because the leader is too weak.
        server.Game.World.HomeOf(leader).Level = 80;
        var lord = server.Game.World.Rivals.First(rival => rival.ClanId == null);
        // All in one go, so no time passes in which the lord could answer before the clan is
        // disbanded.
        server.Game.Run(() =>
        {
            var clan = server.Game.Clans.Found(leader, "The Oak Shield");
            server.Game.Clans.Invite(lord, clan);
            server.Game.Clans.Disband(clan);
        });
        server.Pass(TimeSpan.FromMinutes(10));
        Assert.Null(lord.ClanId);
    }

    [Fact]
    public async Task A_leader_who_can_never_return_makes_way_for_a_friend_at_once()
    {
        await using var server = await TestServer.Start();
        var (leader, _) = server.Join("Aelis");
        var (friend, _) = server.Join("Borin");
        var clan = server.Game.Run(() =>
        {
            var founded = server.Game.Clans.Found(leader, "The Oak Shield");
            // The computer lord enters before the friend, so that the lead cannot pass to the
            // friend merely for being the longest member.
            server.Game.Clans.Enter(server.Game.World.Rivals.First(lord => lord.ClanId == null), founded);
            server.Game.Clans.Enter(friend, founded);
            return founded;
        });
        var ticket = server.Game.Run(() => new Tokens(server.Game).Issue(Tokens.Account, leader.AccountId!));
        // With Google linked, the account can still be reached after its custom ID is gone, and
        // the leader keeps his place. Only unlinking Google too takes away the last way in.
        await server.Backend("LinkGoogleAccount", """{"ServerAuthCode":"Ann"}""", ticket);
        await server.Backend("UnlinkCustomID", "{}", ticket);
        Assert.Equal(leader.Id, clan.Leader);
        await server.Backend("UnlinkGoogleAccount", "{}", ticket);
        Assert.Equal((friend.Id, null, 2), (clan.Leader, leader.ClanId, clan.Members.Count));
    }

    [Fact]
    public async Task A_clan_founded_alone_grows_by_invited_lords_and_once_it_is_open_by_itself()
    {
        await using var server = await TestServer.Start();
        var (leader, token) = server.Join("Aelis");
        leader.Level = 10;
        var clan = server.Game.Run(() => server.Game.Clans.Found(leader, "The Oak Shield"));
        // Three days in which nobody comes by himself: the clan is still closed, and the count of
        // one below covers this time as well.
        server.Pass(TimeSpan.FromDays(3));
        var lord = server.Game.World.Players.Values.First(player => player is { Rival: not null, ClanId: null });
        await server.Ask("POST", "/clan/addClanInvit", $$"""{"p":"{{lord.Id}}"}""", token);
        server.Pass(TimeSpan.FromMinutes(10));
        Assert.Single(clan.Members); // he follows nobody so weak

        server.Game.World.HomeOf(leader).Level = 80;
        await server.Restart(); // which forgets nobody's invitation
        // The restart has loaded a new world; the old clan object would no longer change.
        clan = server.Game.World.Clans[clan.Id];
        server.Pass(TimeSpan.FromMinutes(10));
        Assert.Equal([leader.Id, lord.Id], clan.Members);
        server.Pass(TimeSpan.FromDays(2));
        Assert.Equal(2, clan.Members.Count); // closed

        clan.IsOpen = true;
        server.Game.Run(() => server.Game.Clans.Leave(server.Game.World.Players[lord.Id], clan, ChatEntry.Kicked));
        server.Pass(TimeSpan.FromDays(3));
        // Open, the clan gains one lord a day: the leader and three newcomers make 4, and the one
        // who was kicked is not among them.
        Assert.Equal((4, false), (clan.Members.Count, clan.Members.Contains(lord.Id)));
    }
}
