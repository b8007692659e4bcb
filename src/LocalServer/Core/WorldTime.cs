namespace Vardholm.LocalServer;

/// <summary>
/// The world's time. It never goes back: when the device's clock was set back, the world goes on from where it was until the clock has
/// caught up, or marches and harvests would stand still for as long.
/// </summary>
/// <param name="reached">Where the world stood when it was last seen.</param>
sealed class WorldTime(TimeProvider clock, DateTime reached)
{
    /// <summary>The clock has as good as caught up.</summary>
    static readonly TimeSpan Near = TimeSpan.FromSeconds(10);
    DateTime device = clock.GetUtcNow().UtcDateTime,
        now = reached;

    public DateTime Read()
    {
        var before = device;
        device = clock.GetUtcNow().UtcDateTime;
        if (device > now - Near)
            return now = device > now ? device : now;
        return now += device > before ? device - before : TimeSpan.Zero;
    }
}
