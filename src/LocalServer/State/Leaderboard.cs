using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>A board, or a part of it. Places count from 0.</summary>
sealed record Leaderboard(
    [property: JsonPropertyName("c")] int Count,
    [property: JsonPropertyName("rank")] int OwnRank,
    [property: JsonPropertyName("lB")] LeaderboardEntry[] Entries
)
{
    /// <summary>Of who is on no board. Clients take -1 for the best place.</summary>
    public const int Unranked = -2;
}

/// <summary>One line; the members after the banner are those of players.</summary>
sealed record LeaderboardEntry(
    [property: JsonPropertyName("_id")] string Id,
    [property: JsonPropertyName("u")] string Name,
    [property: JsonPropertyName("r")] int Rank,
    [property: JsonPropertyName("lB")] double Score,
    [property: JsonPropertyName("e")] List<string> Banner,
    [property: JsonPropertyName("a")] List<string>? Look = null,
    [property: JsonPropertyName("m")] Loc? Home = null,
    [property: JsonPropertyName("pr")] int? Prestige = null
);
