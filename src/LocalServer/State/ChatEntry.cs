using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>A chat line, a shared place or an event of a clan's feed; saved and sent in the same form.</summary>
sealed record ChatEntry
{
    public const int Kicked = 0,
        NewLeader = 1,
        Joined = 2,
        Left = 3,
        TempleWon = 4,
        TempleLost = 5,
        Chat = 6,
        SharedPlace = 7;

    [JsonPropertyName("t")]
    public required int Type { get; init; }

    [JsonPropertyName("p")]
    public required string PlayerId { get; init; }

    [JsonPropertyName("u")]
    public required string PlayerName { get; init; }

    /// <summary>Clients know an entry by its date, so no two in a list share one.</summary>
    [JsonPropertyName("d")]
    public DateTime Date { get; init; }

    /// <summary>What was said, or the name of the city.</summary>
    [JsonPropertyName("m")]
    public string Text { get; init; } = "";

    [JsonPropertyName("l")]
    public int CityLevel { get; init; }

    [JsonPropertyName("ty")]
    public int CityType { get; init; }

    [JsonPropertyName("loc")]
    public Loc Place { get; init; }
}
