/*
 * Remembers for one player whether a vote was given, and the last level and rating, both -1 until
 * set.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed class RatingState
{
    [JsonPropertyName("alreadyVoted")]
    public bool Voted { get; set; }

    [JsonPropertyName("lastLevel")]
    public int LastLevel { get; set; } = -1;

    [JsonPropertyName("lastRating")]
    public int LastRating { get; set; } = -1;
}
