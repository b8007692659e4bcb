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
        leader.Level = 10;
        async Task<(int Code, JsonNode? Body)> Ask(string who, string call, string body) => await server.Ask("POST", "/clan/" + call, body, who);

        var clan = (await Ask(leading, "create/", """{"p":"","n":"The Oak Shield","lg":["EN"]}""")).Body!;
        var id = (string)clan["_id"]!;
        Assert.Equal((leader.Id, 450), ((string)clan["a"]!, leader.Stock.Sapphires));
        Assert.Equal(409, (await Ask(leading, "create/", """{"p":"","n":"Another"}""")).Code);

        // A closed clan keeps the request until the leader takes it.
        var join = $$"""{"p":"{{guest.Id}}","c":"{{id}}"}""";
        Assert.Equal(200, (await Ask(token, "join/", join)).Code);
        Assert.Null(guest.ClanId);
        Assert.Single((await server.Ask("GET", $"/clan/{id}/pendingPlayers", token: leading)).Body!.AsArray());
        Assert.Empty((await server.Ask("GET", $"/clan/{id}/pendingPlayers", token: token)).Body!.AsArray());
        Assert.Equal(409, (await Ask(token, "validateJoinRequest/", join)).Code);
        Assert.Equal(200, (await Ask(leading, "validateJoinRequest/", join)).Code);
        Assert.Equal(id, guest.ClanId);

        // Only the leader rules, and refusals of these two must not reach the screen.
        Assert.Equal(400, (await Ask(token, "kick/", $$"""{"a":"{{leader.Id}}","p":"{{leader.Id}}","c":"{{id}}"}""")).Code);
        Assert.Equal(409, (await Ask(token, "updateDesc", $$"""{"c":"{{id}}","d":"Mine"}""")).Code);
        Assert.Equal(200, (await Ask(leading, "updateDesc", $$"""{"c":"{{id}}","d":"<b>Ours"}""")).Code);
        Assert.Equal("b>Ours", (string?)(await server.Ask("GET", $"/clan/sheet/{id}", token: token)).Body!["d"]);

        Assert.Equal(200, (await Ask(leading, "giftMembers", $$"""{"c":"{{id}}"}""")).Code);
        Assert.Equal(409, (await Ask(leading, "giftMembers", $$"""{"c":"{{id}}"}""")).Code);
        Assert.Single((await server.Ask("GET", "/clan/giftMembers/claim", token: token)).Body!.AsArray());
        Assert.Equal(613, (await server.Ask("GET", "/clan/giftMembers/claim", token: token)).Code);

        Assert.Equal(409, (await Ask(leading, "leave/", join)).Code);
        Assert.Equal(200, (await Ask(token, "leave/", join)).Code);
        Assert.Equal(409, (await Ask(token, "join/", join)).Code); // back too soon
        server.Pass(TimeSpan.FromHours(1));
        Assert.Equal(200, (await Ask(token, "join/", join)).Code);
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
        Assert.Null(me.ClanId);
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(closed.Id, me.ClanId);

        var (other, guest) = server.Join("Borin");
        other.Level = 8;
        other.Experience = 1000;
        await server.Ask("GET", "/player/applyRewards/", token: guest);
        Assert.Single((await server.Ask("GET", "/player/invitations", token: guest)).Body!.AsArray());
    }
}
