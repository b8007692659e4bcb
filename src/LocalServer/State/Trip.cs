using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>An expedition computed to its end, saved and sent in the same form. Clients play its steps by the clock.</summary>
sealed record Trip
{
    [JsonPropertyName("type")]
    public required int Type { get; init; }

    /// <summary>Life after the last step.</summary>
    [JsonPropertyName("life")]
    public int Life { get; init; }

    [JsonPropertyName("steps")]
    public List<TripStep> Steps { get; init; } = [];

    [JsonPropertyName("start")]
    public required DateTime Start { get; init; }

    /// <summary>Went on after the pause.</summary>
    [JsonPropertyName("resume")]
    public bool Resumed { get; init; }

    [JsonPropertyName("resurrect")]
    public string Revival { get; init; } = "";

    /// <summary>First step counted from the revival; 0 without one.</summary>
    [JsonPropertyName("resurrectStep")]
    public int RevivalStep { get; init; }

    /// <summary>Counts revivals; the next costs this many times the price.</summary>
    [JsonPropertyName("res")]
    public int Revivals { get; init; } = 1;

    /// <summary>Last step whose loot counts, once the hero has turned back.</summary>
    [JsonPropertyName("endStep")]
    public int EndStep { get; init; }

    /// <summary>The next offer, told with the return.</summary>
    [JsonPropertyName("types")]
    public int[]? NextOffer { get; init; }
}

sealed record TripStep([property: JsonPropertyName("damage")] int Damage, [property: JsonPropertyName("gain")] RewardData? Gain = null);
