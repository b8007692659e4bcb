using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>One of the best of a season, as the podium shows them. Places count from 1.</summary>
sealed record SeasonLeader(
    [property: JsonPropertyName("rank")] int Rank,
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("clan")] string Clan,
    [property: JsonPropertyName("level")] int Level,
    [property: JsonPropertyName("power")] long Power,
    [property: JsonPropertyName("pr")] int Prestige,
    [property: JsonPropertyName("avatar")] List<string> Look
);
