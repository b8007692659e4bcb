using System.Text.Json;

namespace Vardholm.Client;

/// <summary>Places a new player on one of the three server locations, by the country of the device's address.</summary>
public sealed class GeoInfo(GameManager hub)
{
    /// <summary>Nearer to Europe than to the servers of their continent.</summary>
    static readonly HashSet<string> ArabiaCoutryCode =
    [
        "TUR",
        "SYR",
        "LBN",
        "PSE",
        "ISR",
        "JOR",
        "EGY",
        "IRQ",
        "IRN",
        "SAU",
        "KWT",
        "BHR",
        "QAT",
        "ARE",
        "OMN",
        "YEM",
    ];

    /// <summary>"EU", "US" or "AS". Without an answer loading ends with its code.</summary>
    public async Task<string> GetVHServLocTask()
    {
        hub.mainScreen.SetLoadingErrorCode("PA_2_03_S");
        var service = hub.NetworkSettings.geoUrl is { Length: > 0 } own ? own : await hub.accounts;
        var answer = await hub.transport.Send(new() { Method = HttpVerb.Get, Address = new(service + "/json") });
        try
        {
            return Place(Json.Read<GeoData>(answer.Text));
        }
        catch (JsonException e)
        {
            hub.mainScreen.ThrowLoadingError("PA_2_04_D", e.Message);
            throw;
        }
    }

    public static string Place(GeoData where) =>
        IsArabiaCountry(where.country_code_iso3) ? "EU"
        : where.continent_code is "NA" or "SA" ? "US"
        : where.continent_code is "AS" or "OC" ? "AS"
        : "EU";

    public static bool IsArabiaCountry(string? country) => ArabiaCoutryCode.Contains(country?.ToUpperInvariant() ?? "");
}
