using System.Globalization;

namespace Vardholm.Client;

/// <summary>Dates as the server and the local files write them.</summary>
public static class WireDate
{
    /// <summary>"For ever" is often written as the last date there is, to which nothing can be added.</summary>
    static readonly DateTime Latest = new(9000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>In UTC. What is no date is the earliest date there is, so that every "until" has passed.</summary>
    public static DateTime Read(string? text) => TryRead(text, out var date) ? date : default;

    public static bool TryRead(string? text, out DateTime date)
    {
        const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        bool read = DateTime.TryParse(text, CultureInfo.InvariantCulture, Utc, out date);
        if (date > Latest)
            date = Latest;
        return read;
    }
}
