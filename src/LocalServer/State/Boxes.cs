/*
 * Counts held boxes by kind, both as properties and through an indexer that takes the code as
 * text. The codes in the attributes and in the indexer have to agree, and changing one in an
 * attribute would leave counts in existing saves unread.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>Held boxes. In saves and answers each kind stands under its code.</summary>
sealed class Boxes
{
    [JsonPropertyName("c")]
    public int Chests { get; set; }

    [JsonPropertyName("bC")]
    public int BigChests { get; set; }

    [JsonPropertyName("b")]
    public int JewelBoxes { get; set; }

    [JsonPropertyName("bB")]
    public int BigJewelBoxes { get; set; }

    [JsonPropertyName("lc")]
    public int LootCases { get; set; }

    [JsonPropertyName("bLc")]
    public int BigLootCases { get; set; }

    [JsonPropertyName("s")]
    public int SeasonChests { get; set; }

    /// <summary>By the code of the kind.</summary>
    public int this[string code]
    {
        // Case matters, as "b" and "bB" are different kinds. An unlisted code reads as 0.
        get =>
            code switch
            {
                "c" => Chests,
                "bC" => BigChests,
                "b" => JewelBoxes,
                "bB" => BigJewelBoxes,
                "lc" => LootCases,
                "bLc" => BigLootCases,
                _ => 0,
            };
        // The discard lets a switch expression do the assigning. An unlisted code stores nothing
        // and does not throw.
        set =>
            _ = code switch
            {
                "c" => Chests = value,
                "bC" => BigChests = value,
                "b" => JewelBoxes = value,
                "bB" => BigJewelBoxes = value,
                "lc" => LootCases = value,
                "bLc" => BigLootCases = value,
                _ => 0,
            };
    }
}
