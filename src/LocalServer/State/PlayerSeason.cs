using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>How a player ended a season.</summary>
sealed record PlayerSeason(
    [property: JsonPropertyName("id")] int Number,
    [property: JsonPropertyName("start")] DateTime Start,
    [property: JsonPropertyName("end")] DateTime End,
    [property: JsonPropertyName("li")] int League,
    [property: JsonPropertyName("r")] int Rank,
    [property: JsonPropertyName("p")] double Percent,
    [property: JsonPropertyName("b")] int Band,
    [property: JsonPropertyName("l")] int Level,
    [property: JsonPropertyName("lB")] long Power,
    [property: JsonPropertyName("pr")] int Prestige,
    [property: JsonPropertyName("loc")] string Location = "EU"
)
{
    /// <summary>Each league exists once here, so its index is its id. Clients find the best league of a career by it.</summary>
    [JsonPropertyName("sId")]
    public int LeagueId => League;
}
