namespace Vardholm.LocalServer;

/// <summary>What quests and events count.</summary>
sealed class Deeds
{
    public long LevelsToday { get; set; }
    public long WinsToday { get; set; }

    /// <summary>Neutral and abandoned cities taken today.</summary>
    public int ConquestsToday { get; set; }

    /// <summary>Counters of the weekly event.</summary>
    public EventCounters Event { get; set; } = new();
}
