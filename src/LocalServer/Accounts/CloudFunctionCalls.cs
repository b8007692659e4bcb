using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The functions that clients run in the account backend.</summary>
sealed class CloudFunctionCalls(Game game, AccountDesk desk, ServerRecord server) : ICalls
{
    const int MaxAchievements = 500;

    public void Declare(Routes routes) =>
        desk.Declare(
            routes,
            "ExecuteCloudScript",
            (account, call) =>
            {
                var body = call.Read<ScriptBody>();
                return body.FunctionName switch
                {
                    "getMyServer" => Result(server.For(PlayerOf(account), call.Host)),
                    "getPlayerRestorationInfo" => Result(RestorationInfo(account, body.FunctionParameter.Deserialize<UserId>(Json.Options)!)),
                    "saveMyAchievement" => Result(SaveAchievements(account, body.FunctionParameter.GetString() ?? "[]")),
                    _ => BackendAnswer.UnknownFunction,
                };
            }
        );

    static Answer Result(object? result) => BackendAnswer.Ok(new { FunctionResult = result });

    Player? PlayerOf(Account? account) => account?.PlayerId is { } id ? game.World.Players.GetValueOrDefault(id) : null;

    object? RestorationInfo(Account own, UserId user)
    {
        var account = string.IsNullOrEmpty(user._id) ? own : game.World.Accounts.GetValueOrDefault(user._id);
        return PlayerOf(account) is { } player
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
        foreach (var (id, value) in JsonSerializer.Deserialize<AchievementChange[]>(changes, Json.Options) ?? [])
        {
            var known = account.Achievements.GetValueOrDefault(id, new(0, false));
            if (known.Value < value && (account.Achievements.ContainsKey(id) || account.Achievements.Count < MaxAchievements))
                account.Achievements[id] = known with { Value = value };
        }
        return null;
    }

    record ScriptBody(string FunctionName, JsonElement FunctionParameter = default);

    record UserId(string? _id = null);

    record AchievementChange(string K, long V);
}
