/*
 * A table of HTTP calls is sent, row by row, to one test server as one newly joined player, and
 * each code and, where given, each JSON body is compared with the expected one. The rows share
 * that player's state, so they form one long story rather than separate cases. Mismatches are
 * gathered and reported together at the end.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>What a fresh player gets for each call: the code, and the body where it is the same for everybody.</summary>
public class CallTableTests
{
    /// <summary>
    /// The order of the rows is part of the test. Renaming to Borin gives 200, the same again 603,
    /// and BORIN 200, because each row finds the name that the last one left; likewise a reward
    /// that was claimed once is refused in the next row. A null body sends none, and a null answer
    /// leaves the reply unchecked. The last row expects an exact time, which holds only while no
    /// row moves the test clock. A new row therefore belongs where it does not disturb those below
    /// it.
    /// </summary>
    public static readonly (string Call, string? Body, int Code, string? Answer)[] Calls =
    [
        ("GET /player/refresh", null, 200, null),
        ("POST /player/multi/", """{"p":["nobody"]}""", 200, "[]"),
        ("POST /player/avatar/", """{"p":"x","t":["head-1","banner_2"]}""", 200, null),
        ("POST /player/avatar/", """{"p":"x","t":["<b>"]}""", 400, null),
        ("POST /player/rename", """{"u":"x"}""", 409, null),
        ("POST /player/rename", """{"u":"Borin"}""", 200, null),
        ("POST /player/rename", """{"u":"Borin"}""", 603, null),
        ("POST /player/rename", """{"u":"BORIN"}""", 200, null),
        ("POST /player/rename", """{"u":"Dorin"}""", 681, null),
        ("POST /player/reset", null, 681, null),
        ("POST /player/updateInfo", """{"device":"PC"}""", 200, null),
        ("POST /player/skillTree/", """{"p":"x","t":[{"k":2,"v":1}]}""", 731, null),
        ("GET /player/skillTree/reset", null, 200, """{"items":[],"gems":[]}"""),
        ("GET /player/idlearmy/get", null, 200, "0"),
        ("POST /player/IdleArmy/claim", null, 409, null),
        ("POST /player/claimTreasure", null, 200, null),
        ("POST /player/claimTreasure", null, 687, null),
        ("POST /player/achievement/claimAchievement", """["LVL_3","none"]""", 200, "[]"),
        ("POST /player/achievement/claimDailyQuest", """{"k":"q1"}""", 409, null),
        ("POST /player/achievement/claimClanQuest", null, 734, null),
        ("POST /player/claimGamePlayEvent", null, 409, null),
        ("POST /player/claimDailyReward", null, 686, null),
        ("POST /player/adReward/", null, 200, null),
        ("POST /player/adReward/", null, 686, null),
        ("POST /player/claimReward", """{"k":"redeemYourReward"}""", 200, """{"saphirs":100,"items":[],"gems":[]}"""),
        ("POST /player/claimReward", """{"k":"redeemYourReward"}""", 733, null),
        ("POST /player/ratingprompt/later", """{"level":"7"}""", 200, null),
        ("POST /player/inventory/openLoot/", """{"p":"s"}""", 409, null),
        ("POST /player/inventory/openLoot/", """{"p":"b"}""", 409, null),
        ("POST /player/inventory/equip/", """{"p":"x","k":[12]}""", 409, null),
        ("POST /player/inventory/craft/", """{"k":12}""", 409, null),
        ("POST /player/inventory/uncraft/", """{"k":[12],"s":1}""", 409, null),
        ("POST /player/inventory/equipGem", """{"k":12,"ge":{"l":1,"r":0,"b":3}}""", 724, null),
        ("POST /player/inventory/unequipGem", """{"k":12,"ge":{"l":1,"r":0,"b":3}}""", 409, null),
        ("POST /player/inventory/craftGem", """{"ge":{"l":1,"r":0,"b":3}}""", 409, null),
        ("POST /player/inventory/uncraftGem", """{"ge":{"l":1,"r":0,"b":3}}""", 409, null),
        ("POST /player/inventory/swapGem", """{"ge":{"l":1,"r":0,"b":3}}""", 409, null),
        ("POST /player/advisor/weaponMaster/hire/", """{"pack":3}""", 400, null),
        ("POST /player/advisor/commander/hire/", """{"pack":9}""", 681, null),
        ("POST /player/advisor/watcher/set/", """{"hour":5}""", 641, null),
        ("POST /player/advisor/watcher/disable/", "", 641, null),
        ("POST /player/ex/resume", null, 409, null),
        ("POST /player/ex/end", null, 409, null),
        ("POST /player/ex/resurrection", null, 409, null),
        ("POST /player/ex/claim", """{"forceAccel":true}""", 409, null),
        ("GET /player/invitations", null, 200, "[]"),
        ("GET /player/requests", null, 200, "[]"),
        ("POST /clan/myClan", """{"c":"x"}""", 200, null),
        ("POST /clan/create/", """{"p":"x","n":"The Oak"}""", 409, null),
        ("POST /clan/join/", """{"p":"x","c":"none"}""", 409, null),
        ("POST /clan/kick/", """{"a":"x","p":"y","c":"z"}""", 400, null),
        ("POST /clan/changeAdmin/", """{"a":"x","p":"y","c":"z"}""", 400, null),
        ("POST /clan/leave/", """{"p":"x","c":"z"}""", 409, null),
        ("POST /clan/giftMembers", """{"c":"z"}""", 409, null),
        ("GET /clan/giftMembers/claim", null, 613, null),
        ("GET /clan/sheet/none", null, 404, null),
        ("GET /clan/none/pendingPlayers", null, 200, "[]"),
        ("POST /player/sheet", """{"id":"none"}""", 404, null),
        ("GET /message/claim/none", null, 613, null),
        ("GET /message/claim", null, 200, """[{"saphirs":50,"fAcc":2,"items":[],"gems":[]}]"""),
        ("GET /message/claim", null, 613, null),
        ("GET /message/clear", null, 200, null),
        ("POST /message/", """{"d":"1999-01-01T00:00:00.000Z"}""", 200, "[]"),
        ("DELETE /message/none", null, 200, null),
        ("GET /dateNow/", null, 200, "1741176000000"),
    ];

    [Fact]
    public async Task Each_call_has_its_code_and_answer()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        // This purse serves the whole table and is never refilled between rows, though some rows
        // pay into it, such as the reward of 100. Another amount here can change the codes of rows
        // that cost sapphires.
        player.Stock.Sapphires = 600;

        // Failures are collected instead of asserted at once, so one run shows them all. As rows
        // build on each other, the first one listed is the one to look at; the rest may only
        // follow from it.
        var wrong = new List<string>();
        foreach (var (call, body, code, answer) in Calls)
        {
            // Method and path are parted at the space, so a call must hold exactly one and its
            // path none.
            var parts = call.Split(' ');
            var got = await server.Ask(parts[0], parts[1], body, token);
            // The && binds before the ||: a wrong code always counts, a wrong body only where an
            // answer is given. DeepEquals compares the JSON by structure, so spacing and the order
            // of properties in the table do not matter.
            if (got.Code != code || answer != null && !JsonNode.DeepEquals(got.Body, JsonNode.Parse(answer)))
                wrong.Add($"{call} {body}: {got.Code} {got.Body?.ToJsonString()}");
        }
        Assert.Empty(wrong);
        // Refusals are ordinary answers: even the rows with 400 or 409 must leave nothing in the
        // server's log.
        Assert.Empty(server.Log);
    }
}
