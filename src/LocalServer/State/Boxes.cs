using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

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
}
