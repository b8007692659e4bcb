namespace Vardholm.LocalServer.Tests;

/// <summary>The true time, and what a test has skipped.</summary>
sealed class TestClock : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
