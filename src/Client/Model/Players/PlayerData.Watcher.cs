namespace Vardholm.Client;

/// <summary>The watcher protects a player's cities for some hours of each day, in UTC.</summary>
public partial class PlayerData
{
    public int endHourWatcher => (startHourWatcher + GameSettings.watcherProtectTime) % 24;

    /// <summary>Hired, or ending a watch that began during the hire. The server judges by the same rule.</summary>
    public bool IsWatcherOn =>
        Utils.dateNow <= dateWatcher
        || startHourWatcher >= 0
            && Watch(startHourWatcher).Start is var start
            && start <= Utils.dateNow
            && start < dateWatcher
            && watcherCooldown < dateWatcher;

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

    /// <summary>The watch from that hour on which is under way or comes next.</summary>
    public static (DateTime Start, DateTime End) Watch(int startHour)
    {
        var end = NextAt((startHour + GameSettings.watcherProtectTime) % 24);
        return (end.AddHours(-GameSettings.watcherProtectTime), end);
    }

    static DateTime NextAt(int hour) => Utils.dateNow.Date.AddDays(Utils.dateNow.Hour < hour ? 0 : 1).AddHours(hour);
}
