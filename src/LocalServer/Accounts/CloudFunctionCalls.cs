/*
 * Runs the functions that clients call by name through the one operation ExecuteCloudScript. The
 * desk supplies the account of the session ticket, FunctionName chooses the function, and Result
 * wraps what it returns. Unreadable JSON in the body or the parameter ends as BadRequest in the
 * desk.
 */
using System.Text;
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The functions that clients run in the account backend.</summary>
sealed class CloudFunctionCalls(Game game, AccountDesk desk, ServerRecord server) : ICalls
{
    const int MaxAchievements = 500,
        LongestId = 40;

    public void Declare(Routes routes) =>
        desk.Declare(
            routes,
            "ExecuteCloudScript",
            (account, call) =>
            {
                var body = call.Read<ScriptBody>();
                return body.FunctionName switch
                {
                    "getMyServer" => Result(server.For(desk.PlayerOf(account), call.Host)),
                    "getPlayerRestorationInfo" => Result(
                        RestorationInfo(account, body.FunctionParameter?.Deserialize<UserId>(Json.Options) ?? new())
                    ),
                    "saveMyAchievement" => Result(SaveAchievements(account, body.FunctionParameter?.Deserialize<string>() ?? "[]")),
                    _ => BackendAnswer.UnknownFunction,
                };
            }
        );

    static Answer Result(object? result) => BackendAnswer.Ok(new { FunctionResult = result });

    object? RestorationInfo(Account own, UserId user)
    {
        // No id means the caller's own account. An unknown id, or an account without a player,
        // leads to a null result, not an error.
        var account = string.IsNullOrEmpty(user._id) ? own : game.World.Accounts.GetValueOrDefault(user._id);
        return desk.PlayerOf(account) is { } player
            ? new
            {
                playerName = player.Name,
                leagueId = Listeners.ServerId,
                leagueIndex = player.League,
            }
            : null;
    }

    /// <summary>Counters only grow: a client that was away may send older ones.</summary>
    static object? SaveAchievements(Account account, string changes)
    {
        // The parameter is a string that holds JSON, so it is parsed a second time here. Changes
        // with too long an id are dropped and the rest still count.
        var grown = (Json.ReadCall<AchievementChange[]>(Encoding.UTF8.GetBytes(changes)) ?? []).Where(change => change.K.Length <= LongestId);
        foreach (var (id, value) in grown)
        {
            var known = account.Achievements.GetValueOrDefault(id, new(0, false));
            // With 5 stored, 3 is ignored and 7 replaces it, keeping Rewarded. At 500 counters
            // known ones still grow, but new ones are skipped.
            if (known.Value < value && (account.Achievements.ContainsKey(id) || account.Achievements.Count < MaxAchievements))
                account.Achievements[id] = known with { Value = value };
        }
        return null;
    }

    record ScriptBody(string FunctionName, JsonElement? FunctionParameter = null);

    record UserId(string? _id = null);

    record AchievementChange(string K, long V);
}
