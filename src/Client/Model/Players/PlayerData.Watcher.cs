namespace Vardholm.Client;

/// <summary>The watcher protects a player's cities for some hours of each day, in UTC.</summary>
public partial class PlayerData
{
    public int endHourWatcher => (startHourWatcher + GameSettings.watcherProtectTime) % 24;

    /// <summary>Hired, or in the one watch that begins soon after the hire has ended. The server judges by the same rule.</summary>
    public bool IsWatcherOn
    {
        get
        {
            var lastEnd = dateWatcher.AddHours(GameSettings.watcherProtectTime);
            return Utils.dateNow <= dateWatcher || Utils.dateNow <= lastEnd && Utils.HourIsBetween(startHourWatcher, dateWatcher.Hour, lastEnd.Hour);
        }
    }

    public bool IsWatcherDisable => Utils.dateNow <= watcherCooldown;

    public bool IsWatcherActive =>
        startHourWatcher != -1 && Utils.HourIsBetween(Utils.dateNow.Hour, startHourWatcher, endHourWatcher) && !IsWatcherDisable && IsWatcherOn;

    public bool isWatcherCooldownNull() => watcherCooldown == default;

    /// <summary>After a pause that ends within his hours, he begins late.</summary>
    public DateTime GetNextActivationDate()
    {
        if (IsWatcherDisable && Utils.HourIsBetween(watcherCooldown.Hour, startHourWatcher, endHourWatcher))
            return watcherCooldown;
        var next = NextAt(startHourWatcher);
        if (next >= watcherCooldown)
            return next;
        var day = watcherCooldown.Date.AddHours(startHourWatcher);
        return startHourWatcher < watcherCooldown.Hour ? day.AddDays(1) : day;
    }

    public DateTime GetNextDesactivationDate() => NextAt(endHourWatcher);

    static DateTime NextAt(int hour) => Utils.dateNow.Date.AddDays(Utils.dateNow.Hour < hour ? 0 : 1).AddHours(hour);
}
