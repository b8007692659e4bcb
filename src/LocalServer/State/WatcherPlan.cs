namespace Vardholm.LocalServer;

/// <summary>The hour at which the watcher's daily protection starts (-1: never), since when that holds, and until when it is switched off.</summary>
sealed class WatcherPlan
{
    /// <summary>Clients read anything but a real date as "off for ever".</summary>
    public static readonly DateTime NotOff = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public int Hour { get; set; } = -1;
    public DateTime Since { get; set; }
    public DateTime OffUntil { get; set; } = NotOff;

    /// <summary>When the last watch began of those before the plan was changed.</summary>
    public DateTime LastWatch { get; set; } = NotOff;
}
