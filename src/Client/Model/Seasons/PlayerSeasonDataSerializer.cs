/*
 * Turns an object keyed by season number into the list that PlayerSeasonData holds. Read has the
 * serializer fill a dictionary of Values, drops the entries with too few values and lets ToSeason
 * build the rest. Writing is not supported and throws.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>Reads the older form of the season history: an object with a member for each season, named by its number.</summary>
sealed class PlayerSeasonDataSerializer : JsonConverter<PlayerSeasonData>
{
    public override PlayerSeasonData Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var numbered = JsonSerializer.Deserialize<Dictionary<int, Values>>(ref reader, options) ?? [];
        return new([.. numbered.Where(season => season.Value.IsComplete).Select(season => season.Value.ToSeason(season.Key))]);
    }

    public override void Write(Utf8JsonWriter writer, PlayerSeasonData value, JsonSerializerOptions options) => throw new NotSupportedException();

    sealed class Values
    {
        /// <summary>
        /// Nullable, so that IsComplete can tell a missing value from a real 0.
        /// </summary>
        public float? percent { get; set; }
        public int? rank { get; set; }
        public int? badge { get; set; }
        public int? l { get; set; }
        public long? lB { get; set; }
        public int? prestige { get; set; }

        /// <summary>One value may be missing.</summary>
        public bool IsComplete => new object?[] { percent, rank, badge, l, lB, prestige }.Count(value => value != null) >= 5;

        /// <summary>
        /// The key becomes the id and a missing value becomes 0: a season without only its rank is
        /// kept with r = 0.
        /// </summary>
        public PlayerSeason ToSeason(int number) =>
            new()
            {
                id = number,
                p = percent ?? 0,
                r = rank ?? 0,
                b = badge ?? 0,
                l = l ?? 0,
                lB = lB ?? 0,
                pr = prestige ?? 0,
            };
    }
}
