using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed class OwnedItem
{
    [JsonPropertyName("k")]
    public required int Id { get; init; }

    [JsonPropertyName("l")]
    public int Level { get; set; } = 1;

    /// <summary>Copies collected toward the next level; a new item counts as its own first copy.</summary>
    [JsonPropertyName("x")]
    public int Copies { get; set; } = 1;

    [JsonPropertyName("e")]
    public bool Worn { get; set; }

    /// <summary>The weapon master's categories that use this item.</summary>
    [JsonPropertyName("c")]
    public List<int> Categories { get; set; } = [];

    [JsonPropertyName("g")]
    public List<Gem> Gems { get; init; } = [];
}
