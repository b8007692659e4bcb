/*
 * Gems with equal numbers compare equal, whether loose in Stock or set in an OwnedItem.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed record Gem(
    [property: JsonPropertyName("l")] int Level,
    [property: JsonPropertyName("r")] int Rarity,
    [property: JsonPropertyName("b")] int Skill
);
