namespace Vardholm.Client;

/// <summary>Where the device's address belongs, as far as the client asks.</summary>
public sealed class GeoData
{
    public string? continent_code;
    public string? country_code_iso3;
}
