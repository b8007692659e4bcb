using System.Globalization;

namespace Vardholm.Client;

/// <summary>Dates as the server and the local files write them.</summary>
public static class WireDate
{
    /// <summary>In UTC. What is no date is the earliest date there is, so that every "until" has passed.</summary>
    public static DateTime Read(string? text) => TryRead(text, out var date) ? date : default;

    public static bool TryRead(string? text, out DateTime date) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out date);
}
