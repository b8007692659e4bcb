namespace Vardholm.LocalServer;

/// <summary>The watcher shields all cities of a player for some hours each day.</summary>
sealed class Watchers(Game game)
{
    public bool Protects(Player player) =>
        player.Watcher is { Hour: >= 0 } plan
        && game.Now > plan.OffUntil
        && IsBetween(game.Now.Hour, plan.Hour, game.Settings.WatcherProtectTime)
        && IsOnDuty(player, plan);

    /// <summary>Hired, or in the last watch after the hire. Clients judge by the same rule.</summary>
    bool IsOnDuty(Player player, WatcherPlan plan)
    {
        int hours = game.Settings.WatcherProtectTime;
        return player.Advisors.TryGetValue(Advisor.Watcher, out var end)
            && (game.Now <= end || game.Now <= end.AddHours(hours) && IsBetween(plan.Hour, end.Hour, hours));
    }

    static bool IsBetween(int hour, int start, int length) => (hour - start + 24) % 24 < length;
}
