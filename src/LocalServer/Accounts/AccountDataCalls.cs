/*
 * Answers the operations that read and change the data of an account, and those that read data of
 * the title. The desk finds the account from the session ticket before a handler runs, and turns a
 * JsonException from an unreadable body into BadRequest. UpdateUserData checks and stores what
 * clients send, and GetUserData returns all of it. The read-only and title data are built anew for
 * each request and cut down by Pick to the keys asked for.
 */
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The data kept with an account, and that of the title.</summary>
sealed class AccountDataCalls(Game game, AccountDesk desk, ServerRecord server) : ICalls
{
    /// <summary>Switches that the backend alone may set.</summary>
    static readonly string[] ReadOnlyKeys = ["TEST_ACCEESS", "FORCE_CLEAN_CACHE", "VERBOSE", "SHOWCITYSPOT", "TEST_ADJUST"];
    /// <summary>
    /// Lengths count UTF-16 units, not bytes. Each limit itself is still allowed.
    /// </summary>
    const int MaxKeys = 50,
        LongestKey = 100,
        MaxValue = 20_000;

    public void Declare(Routes routes)
    {
        desk.Declare(routes, "GetUserData", (account, _) => BackendAnswer.Ok(account.Data));
        desk.Declare(routes, "UpdateUserData", UpdateUserData);
        desk.Declare(routes, "GetUserReadOnlyData", (account, call) => BackendAnswer.Ok(Pick(ReadOnlyData(account), call)));
        desk.Declare(routes, "GetTitleData", (account, call) => BackendAnswer.Ok(Pick(TitleData(account, call.Host), call)));
        desk.Declare(routes, "GetAccountInfo", AccountInfo);
        // The language is what the client saved under USER_LANG, or null if it has saved none.
        desk.Declare(routes, "GetTitleNews", (account, _) => BackendAnswer.Ok(News.For(account.Data.GetValueOrDefault("USER_LANG"), game.Now)));
        desk.Declare(routes, "GetPlayFabIDsFromGenericIDs", FindAccounts);
        // As the stand-in for the search by address says.
        desk.Declare(
            routes,
            "GetPlayerProfile",
            (_, _) => BackendAnswer.Ok(new { PlayerProfile = new { Locations = new[] { new { CountryCode = "FR" } } } })
        );
        // Written by clients, read by nobody here.
        foreach (var operation in new[] { "UpdateUserTitleDisplayName", "SetProfileLanguage", "UpdatePlayerStatistics" })
            desk.Declare(routes, operation, (_, _) => BackendAnswer.Ok());
        desk.Declare(
            routes,
            "GetEntityToken",
            (account, _) => BackendAnswer.Ok(new { EntityToken = account.Id, Entity = new { account.Id, Type = "title_player_account" } })
        );
    }

    /// <summary>
    /// All checks come before the first write, so one bad entry refuses the whole request and
    /// leaves the stored data as it was.
    /// </summary>
    Answer UpdateUserData(Account account, Call call)
    {
        var data = call.Read<DataBody>().Data;
        if (data.Any(entry => ReadOnlyKeys.Contains(entry.Key) || IsTooLong(entry) || !IsReadable(entry.Key, entry.Value)))
            return BackendAnswer.BadRequest;
        // Counts stored and sent keys together, each once: with 49 stored, overwriting one and
        // adding one makes 50 and passes, adding two makes 51 and fails. Keys sent for removal
        // count as well, so at 50 a key must be removed in an earlier request than the one that
        // adds another.
        if (account.Data.Keys.Union(data.Keys).Count() > MaxKeys)
            return BackendAnswer.BadRequest;
        // A null value deletes its key, and deleting an absent key does nothing. An empty string
        // is stored like any other text.
        foreach (var (key, value) in data)
            if (value == null)
                account.Data.Remove(key);
            else
                account.Data[key] = value;
        return BackendAnswer.Ok();
    }

    /// <summary>
    /// For a null value the length comparison is false, so a deletion is held only to the key
    /// limit.
    /// </summary>
    static bool IsTooLong(KeyValuePair<string, string?> entry) => entry.Key.Length > LongestKey || entry.Value?.Length > MaxValue;

    /// <summary>Clients stop loading at these two keys when they cannot read them, at every later start.</summary>
    static bool IsReadable(string key, string? value) =>
        key switch
        {
            "TUTO_STEP" => value == null || int.TryParse(value, out _),
            "bookmark" => string.IsNullOrEmpty(value) || IsBookmarks(value),
            _ => true,
        };

    static bool IsBookmarks(string text)
    {
        try
        {
            // The JSON text "null" parses without an exception but yields no array, hence the
            // comparison.
            return JsonSerializer.Deserialize<Bookmark[]>(text, Json.Options) != null;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>
    /// Values are strings, so the list is itself serialized to JSON text within the answer.
    /// </summary>
    static Dictionary<string, string> ReadOnlyData(Account account) => new() { ["achievements"] = Json.Text(AchievementList.Of(account)) };

    /// <summary>Clients that are newer than this server find their way by the second entry.</summary>
    Dictionary<string, string> TitleData(Account account, string host) =>
        new()
        {
            ["GLOBAL_SETTINGS"] = """{"enableRating":true,"promptURL":"","enableFeaturingRating":true}""",
            ["VA"] = Json.Text(server.For(desk.PlayerOf(account), host)),
        };

    static Dictionary<string, string> Pick(Dictionary<string, string> data, Call call)
    {
        // Keys that were asked for but do not exist are left out without an error.
        var keys = call.Read<KeysBody>().Keys;
        return data.Where(entry => keys.Contains(entry.Key)).ToDictionary();
    }

    static Answer AccountInfo(Account account, Call call)
    {
        // Gives null for an identity that is not linked. The return type is object because each
        // caller builds another anonymous type.
        object? Linked(Identity identity, Func<string, object> info) => account.Links.TryGetValue(identity, out var id) ? info(id) : null;
        return BackendAnswer.Ok(
            new
            {
                AccountInfo = new
                {
                    PlayFabId = account.Id,
                    GoogleInfo = Linked(Identity.Google, id => new { GoogleId = id }),
                    FacebookInfo = Linked(Identity.Facebook, id => new { FacebookId = id }),
                    CustomIdInfo = Linked(Identity.CustomId, id => new { CustomId = id }),
                },
            }
        );
    }

    /// <summary>Of players: no other ids are known here.</summary>
    Answer FindAccounts(Account account, Call call) =>
        BackendAnswer.Ok(
            new
            {
                Data = call.Read<GenericIdsBody>()
                    .GenericIDs.Take(100)
                    .Select(id => new { GenericId = id, PlayFabId = game.World.Players.GetValueOrDefault(id.UserId)?.AccountId }),
            }
        );

    record DataBody(Dictionary<string, string?> Data);

    record KeysBody(string[] Keys);

    record GenericIdsBody(GenericId[] GenericIDs);

    record GenericId(string ServiceName, string UserId);

    /// <summary>
    /// Gives IsBookmarks a shape to parse against; the parsed values are dropped and the client's
    /// text is stored unchanged.
    /// </summary>
    record Bookmark(string BmName, Loc Pos);
}
