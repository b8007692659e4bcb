/*
 * Sets TZ for the whole process and drops the cached zone, so that local time follows at once,
 * until disposal restores the former value.
 */
namespace Vardholm.Client.Tests;

/// <summary>The player's clock stands in another zone.</summary>
sealed class Abroad : IDisposable
{
    readonly string? home = Environment.GetEnvironmentVariable("TZ");

    public Abroad(string zone) => Go(zone);

    public void Dispose() => Go(home);

    static void Go(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        TimeZoneInfo.ClearCachedData();
    }
}
