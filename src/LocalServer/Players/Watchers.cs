namespace Vardholm.LocalServer;

/// <summary>The watcher shields all cities of a player for some hours each day.</summary>
sealed class Watchers(Game game)
{
    public bool Protects(Player player) =>
        player.Watcher is { Hour: >= 0 } plan
        && game.Now > plan.OffUntil
        && IsBetween(game.Now.Hour, plan.Hour, game.Settings.WatcherProtectTime)
        && IsOnDuty(player, plan);

    /// <summary>New hours count at once, but never within a day of the last watch: nobody gets more than one a day by changing them.</summary>
    public void SetHour(Player player, int hour)
    {
        Settle(player);
        player.Watcher.Hour = hour;
        Rest(player.Watcher, player.Watcher.LastWatch.AddDays(1));
    }

    /// <summary>Off for the rest of a watch, until shortly before the next.</summary>
    public void Stop(Player player)
    {
        Settle(player);
        Rest(player.Watcher, LastStart(player.Watcher).AddHours(game.Settings.WatcherCooldownDuration));
    }

    /// <summary>Notes the watch that is under way or was the last one. To be called before anything changes the plan or the hire.</summary>
    public void Settle(Player player)
    {
        var plan = player.Watcher;
        if (plan.Hour >= 0 && player.Advisors.TryGetValue(Advisor.Watcher, out var hiredUntil))
        {
            var start = LastStart(plan);
            var began = new[] { start, plan.Since, plan.OffUntil }.Max();
            if (began < game.Now && began < start.AddHours(game.Settings.WatcherProtectTime) && began < hiredUntil)
                plan.LastWatch = began;
        }
        plan.Since = game.Now;
    }

    static void Rest(WatcherPlan plan, DateTime until) => plan.OffUntil = until > plan.OffUntil ? until : plan.OffUntil;

    DateTime LastStart(WatcherPlan plan)
    {
        var today = game.Now.Date.AddHours(plan.Hour);
        return today > game.Now ? today.AddDays(-1) : today;
    }

    /// <summary>Hired, or ending a watch that began during the hire. Clients judge by the same rule.</summary>
    bool IsOnDuty(Player player, WatcherPlan plan) =>
        player.Advisors.TryGetValue(Advisor.Watcher, out var end) && (game.Now <= end || LastStart(plan) < end && plan.OffUntil < end);

    static bool IsBetween(int hour, int start, int length) => (hour - start + 24) % 24 < length;
}
