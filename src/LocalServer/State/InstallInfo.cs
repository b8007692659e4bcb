using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>What a client tells of its installation; it gets the same back at each sync.</summary>
sealed record InstallInfo(
    [property: JsonPropertyName("country")] string Country = "",
    [property: JsonPropertyName("campaign")] string Campaign = "",
    [property: JsonPropertyName("device")] string Device = "",
    [property: JsonPropertyName("platform")] string Platform = "",
    [property: JsonPropertyName("version")] string Version = "",
    [property: JsonPropertyName("adid")] string AdId = ""
)
{
    public InstallInfo Shortened() => new(Cut(Country), Cut(Campaign), Cut(Device), Cut(Platform), Cut(Version), Cut(AdId));

    static string Cut(string text) => text.Length <= 200 ? text : text[..200];
}
