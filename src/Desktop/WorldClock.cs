namespace Vardholm.Desktop;

/// <summary>The time of day for the game and its local server alike. A script may let it run faster than on the wall.</summary>
sealed class WorldClock : TimeProvider
{
    readonly Lock turn = new();
    DateTimeOffset wall = DateTimeOffset.UtcNow,
        now = DateTimeOffset.UtcNow;

    public double Speed { get; set; } = 1;
    public DateTime Now => GetUtcNow().UtcDateTime;

    /// <summary>Leaps ahead, as the clock does over a machine's sleep.</summary>
    public void Skip(TimeSpan time)
    {
        lock (turn)
            now += time;
    }

    /// <summary>Goes on from a later time.</summary>
    public void CatchUp(DateTime time)
    {
        lock (turn)
            if (time > now)
                now = time;
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (turn)
        {
            var passed = DateTimeOffset.UtcNow - wall;
            wall += passed;
            return now += passed * Speed;
        }
    }
}
