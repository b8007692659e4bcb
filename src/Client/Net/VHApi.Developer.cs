/*
 * Builds requests to the server's /cheat/ addresses, which need a session token because they go
 * through Get and Post. Typed amounts pass through BodyHelper.Raw, so they enter the body as JSON
 * and not as quoted text. Cheat assembles the body and then checks it, while other builders check
 * the typed argument itself or nothing. A failed check is recorded in invalidBody.
 */
using static Vardholm.Client.VHParamsValidator;

namespace Vardholm.Client;

/// <summary>What only a server in developer mode answers. Amounts are typed by hand: one that is no JSON value is not sent.</summary>
partial class VHApi
{
    public static VHRequestInfo CheatAddRegion() => Get("/cheat/generateTiles/");

    /// <summary>
    /// The check looks at the typed amount, not at the built body as Cheat does.
    /// </summary>
    public static VHRequestInfo CheatAddSapphir(string playerId, string? amount) =>
        Post("/cheat/addSaphir/", BodyHelper.AddSapphir(playerId, amount), IsValidBody(amount));

    public static VHRequestInfo CheatAddGold(string playerId, string? amount) =>
        Cheat("/cheat/updateGold/", ("idPlayer", playerId), ("goldAmount", BodyHelper.Raw(amount)));

    public static VHRequestInfo CheatFillItem(string playerId) => Cheat("/cheat/fillInventory/", ("idPlayer", playerId));

    public static VHRequestInfo CheatSkillPoints(string playerId, string? points) =>
        Cheat("/cheat/updateSkillPoint/", ("idPlayer", playerId), ("skillPoint", BodyHelper.Raw(points)));

    public static VHRequestInfo CheatArmyForCity(string? army, string cityId) =>
        Cheat("/cheat/updateArmy/", ("idCity", cityId), ("armyAmount", BodyHelper.Raw(army)));

    public static VHRequestInfo CheatLevel(string playerId, string? level) =>
        Cheat("/cheat/updateLevel/", ("idPlayer", playerId), ("level", BodyHelper.Raw(level)));

    /// <summary>
    /// The body must come as finished JSON, since it goes on unchecked. GetReward without an
    /// argument is another request, a GET to /player/applyRewards/.
    /// </summary>
    public static VHRequestInfo GetReward(string body) => Post("/cheat/addReward", body);

    public static VHRequestInfo GetPlayerByUserName(string? userName) =>
        Post("/cheat/getPlayerByUsername/", BodyHelper.CheckIfPlayerExist(userName), IsValidBody(userName));

    /// <summary>The session of a test account.</summary>
    public static VHRequestInfo GetCheatToken(string? playerId) =>
        Post("/cheat/GetGodQvzToken/", BodyHelper.GetSalt(playerId), IsValidBody(playerId)) with
        {
            Secret = true,
        };

    public static VHRequestInfo GetCheatMessage(int type, string reward, int count, string playerId) =>
        Post("/cheat/message/", BodyHelper.CheatMessage(type, reward, count, playerId));

    public static VHRequestInfo GetCheatMessageNoReward(int type, int count, string playerId) =>
        Post("/cheat/message/", BodyHelper.CheatMessageNoReward(type, count, playerId));

    /// <summary>
    /// Checks the completed body once, so callers such as CheatAddGold can hand over a null member
    /// without a test of their own.
    /// </summary>
    static VHRequestInfo Cheat(string endPoint, params ReadOnlySpan<(string, object?)> members)
    {
        var body = BodyHelper.Complete(members);
        return Post(endPoint, body, IsValidBody(body));
    }
}
