/*
 * Builds request bodies as JSON text, with a small method for each kind of request. These go
 * through Object, which writes what it is given, or through Complete, which first returns null if
 * a value is null or an empty string, or they serialize a value directly with Json.Write. Callers
 * of the nullable methods must expect null. Raw turns foreign JSON text into a node that can be
 * embedded in a body.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Writes the JSON bodies of requests. No body at all when something that it needs is missing.</summary>
public static class BodyHelper
{
    /// <summary>One object, its keys in the given order.</summary>
    public static string Object(params ReadOnlySpan<(string Key, object? Value)> members)
    {
        var body = new JsonObject();
        // A JsonNode goes in as it is; anything else is serialized by its runtime type. A repeated
        // key overwrites the earlier value, and a node that already has a parent throws, so a node
        // from Raw fits into one body only.
        foreach (var (key, value) in members)
            body[key] = value as JsonNode ?? JsonSerializer.SerializeToNode(value, Json.Options);
        return body.ToJsonString(Json.Options);
    }

    /// <summary>The same, but nothing when one of the texts is missing.</summary>
    public static string? Complete(params ReadOnlySpan<(string Key, object? Value)> members)
    {
        foreach (var (_, value) in members)
        {
            // Only null and the empty string count as missing: 0, an empty array and a text of
            // blanks pass.
            if (value is null or "")
                return null;
        }
        return Object(members);
    }

    /// <summary>JSON that somebody else wrote, to stand inside a body; none when it is no JSON, so that it cannot change the rest.</summary>
    public static JsonNode? Raw(string? json)
    {
        try
        {
            // The JSON text null parses to a null node too, so Complete treats it as missing.
            return string.IsNullOrEmpty(json) ? null : JsonNode.Parse(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// True when at least one text is null or empty; an empty sequence gives false.
    /// </summary>
    public static bool IsEmptyOrNull(IEnumerable<string?> texts) => texts.Any(string.IsNullOrEmpty);

    /// <summary>
    /// A missing ticket is sent as an empty text, where Complete would give no body.
    /// </summary>
    public static string GetToken(string? ticket) => Object(("t", ticket ?? ""));

    public static string CreatePlayer(string? userName, string? ticket, InfoLoading info) =>
        Object(
            ("u", userName ?? ""),
            ("t", ticket ?? ""),
            ("country", info.country),
            ("campaign", info.campaign),
            ("device", info.device),
            ("platform", info.platform),
            ("version", info.version)
        );

    public static string? CheckIfPlayerExist(string? userName) => Complete(("u", userName));

    public static string GetPlayerByIds(IEnumerable<string> ids) => Object(("p", ids.ToArray()));

    public static string CitiesByIds(IEnumerable<string>? ids) => Object(("c", ids?.ToArray() ?? []));

    public static string? CompleteTutorial(string? first, string? second) => Complete(("c1", first), ("c2", second));

    public static string? SelectiveReport(string? playerId, string? date) => Complete(("p", playerId), ("d", date));

    public static string GetRating(int rating) => Object(("rating", rating));

    public static string SetWatcher(int hour) => Object(("hour", hour));

    public static string GetRegion(Loc centre) => Json.Write(centre);

    public static string CityByBox(Loc first, Loc second) => Json.Write(new[] { first, second });

    /// <summary>One box around each centre.</summary>
    public static string TilesMultiBox(int halfSize, IEnumerable<Loc> centres)
    {
        // Each box is a pair of opposite corners: half size 5 around (20, 30) gives (15, 25) and
        // (25, 35).
        var reach = new Loc(halfSize, halfSize);
        return Json.Write(centres.Select(centre => new[] { centre - reach, centre + reach }).ToArray());
    }

    /// <summary>
    /// The receipt is embedded as JSON, not as a quoted string; one that does not parse gives no
    /// body.
    /// </summary>
    public static string? Receipt(string? receipt) => Complete(("receipt", Raw(receipt)));

    public static string GetSalt(string? playerId) => Object(("p", playerId ?? ""));

    public static string? AddSapphir(string? playerId, string? amount) => Complete(("p", playerId), ("n", amount));

    /// <summary>
    /// One empty language drops the whole key lg, as null does: ["en", ""] sends only p and n. An
    /// empty array passes both checks and is sent as an empty lg.
    /// </summary>
    public static string? CreateClan(string? playerId, string? name, string[]? languages) =>
        languages == null || IsEmptyOrNull(languages)
            ? Complete(("p", playerId), ("n", name))
            : Complete(("p", playerId), ("n", name), ("lg", languages));

    public static string? UpdateClanLanguage(string? clanId, string[]? languages) =>
        languages == null || IsEmptyOrNull(languages) ? Complete(("c", clanId)) : Complete(("c", clanId), ("lg", languages));

    public static string? JoinClan(string? playerId, string? clanId) => Complete(("p", playerId), ("c", clanId));

    public static string? AddInvitePlayerToJoinClan(string? adminId, string? playerId, string? clanId) =>
        Complete(("a", adminId), ("p", playerId), ("c", clanId));

    public static string? DeleteClan(string? adminId, string? clanId) => Complete(("a", adminId), ("c", clanId));

    public static string SearchClan(Loc place, int distance) => Object(("l", place), ("d", distance));

    public static string? SearchClanByName(string? name) => Complete(("n", name));

    public static string? GetMessage(string? date, string? clanId) => Complete(("d", date), ("c", clanId));

    /// <summary>
    /// The player id only decides whether there is a body; it is not written into it.
    /// </summary>
    public static string? AddMessage(string? playerId, string? message) => string.IsNullOrEmpty(playerId) ? null : Complete(("m", message));

    public static string? ShareBookMark(BookMarkSharedData mark) =>
        mark.t == -1 || mark.l == -1 || mark.loc == null || string.IsNullOrEmpty(mark.cn) ? null : Json.Write(mark);

    public static string EquipItem(string? playerId, int[] items) => Object(("p", playerId ?? ""), ("k", items));

    public static string CraftItem(int item) => Object(("k", item));

    public static string Gem(GemDataJson gem) => Json.Write(gem);

    /// <summary>
    /// A type or count of 0 passes, but a reward that is empty or no JSON gives null.
    /// </summary>
    public static string? CheatMessage(int type, string? reward, int count, string? playerId) =>
        Complete(("type", type), ("gain", Raw(reward)), ("qty", count), ("idPlayer", playerId));

    public static string? CheatMessageNoReward(int type, int count, string? playerId) =>
        Complete(("type", type), ("qty", count), ("idPlayer", playerId));
}
