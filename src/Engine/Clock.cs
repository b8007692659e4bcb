namespace Vardholm.Engine;

/// <summary>The time of the running frame. Only the frame loop, or a test, moves it.</summary>
public sealed class Clock(DateTime utc = default)
{
    /// <summary>Real seconds since the start.</summary>
    public double Now { get; private set; }

    /// <summary>The same, slowed or stopped by <see cref="Scale"/>.</summary>
    public double Game { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; }

    public double Scale { get; set; } = 1;
    public long Frame { get; private set; }

    /// <summary>The device's UTC time.</summary>
    public DateTime Utc { get; private set; } = DateTime.SpecifyKind(utc, DateTimeKind.Utc);

    public void Advance(double seconds, DateTime? utcNow = null)
    {
        Frame++;
        Now += seconds;
        Delta = (float)(seconds * Scale);
        Game += seconds * Scale;
        Utc = utcNow ?? Utc.AddSeconds(seconds);
    }
}
