using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>How long a visitor has played, and what the computer's players have made of it so far.</summary>
sealed class Attention
{
    const int FirstRaid = 27;

    /// <summary>When the visitor last touched the game.</summary>
    [JsonIgnore]
    public DateTime LastTouch { get; set; }

    public int Minutes { get; set; }
    public int Raids { get; set; }

    /// <summary>The played minute from which the next scout may come.</summary>
    public int NextRaid { get; set; } = FirstRaid;

    /// <summary>Who begins again is left in peace as long as at first. The minutes stand: the season was played.</summary>
    public void Rest() => (Raids, NextRaid) = (0, Minutes + FirstRaid);
}
