namespace Vardholm.LocalServer.Tests;

/// <summary>Stands still until it is moved. It starts on a Wednesday at noon.</summary>
sealed class TestClock : TimeProvider
{
    DateTimeOffset now = new(2025, 3, 5, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => now;

    public void Advance(TimeSpan time) => now += time;
}
