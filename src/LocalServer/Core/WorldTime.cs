namespace Vardholm.LocalServer;

/// <summary>
/// The world's time. It never goes back: when the device's clock was set back, the world goes on from where it was until the clock has
/// caught up, or marches and harvests would stand still for as long. Nor does it follow a clock that leaps months ahead: what would fall
/// due could never be undone.
/// </summary>
/// <param name="reached">Where the world stood when it was last seen.</param>
/// <param name="doubted">The date that the clock told then, if it was not believed. A clock that still goes on from there is right.</param>
sealed class WorldTime(TimeProvider clock, DateTime reached, DateTime? doubted = null)
{
    /// <summary>The clock has as good as caught up.</summary>
    static readonly TimeSpan Near = TimeSpan.FromSeconds(10);

    /// <summary>Nobody is away for so long without noticing.</summary>
    static readonly TimeSpan Leap = TimeSpan.FromDays(120);
    DateTime device = clock.GetUtcNow().UtcDateTime,
        now = doubted is { } told && IsNext(told, clock.GetUtcNow().UtcDateTime) ? told : reached;

    /// <summary>What the clock tells while it is not believed.</summary>
    public DateTime? Doubted { get; private set; }

    public DateTime Read()
    {
        var before = device;
        device = clock.GetUtcNow().UtcDateTime;
        Doubted = device > now + Leap ? device : null;
        if (IsNext(now, device))
            return now = device > now ? device : now;
        return now += IsNext(before, device) && device > before ? device - before : TimeSpan.Zero;
    }

    static bool IsNext(DateTime before, DateTime date) => date > before - Near && date <= before + Leap;
}
