using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>Counted during one weekly event, whichever of them it rewards.</summary>
sealed class EventCounters
{
    [JsonPropertyName("cqst")]
    public long Conquests { get; set; }

    /// <summary>Attackers killed in defence.</summary>
    [JsonPropertyName("rstc")]
    public long Resistance { get; set; }

    [JsonPropertyName("arch")]
    public long CityLevels { get; set; }

    /// <summary>Soldiers taken from the idle recruiter.</summary>
    [JsonPropertyName("rctr")]
    public long Recruits { get; set; }

    public long Of(string field) =>
        field switch
        {
            "cqst" => Conquests,
            "rstc" => Resistance,
            "arch" => CityLevels,
            "rctr" => Recruits,
            _ => 0,
        };
}
