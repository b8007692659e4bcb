namespace Vardholm.LocalServer;

/// <summary>What quests and events count.</summary>
sealed class Deeds
{
    public long LevelsToday { get; set; }
    public long WinsToday { get; set; }

    /// <summary>Neutral and abandoned cities taken today.</summary>
    public int ConquestsToday { get; set; }

    public int LossesToday { get; set; }

    /// <summary>Counters of the weekly event.</summary>
    public EventCounters Event { get; set; } = new();

    /// <summary>The most that was ever reached, by the tags of the achievements. None for the computer's players.</summary>
    public Dictionary<string, long>? Feats { get; set; }

    public void Reach(string tag, long value)
    {
        if (Feats != null)
            Feats[tag] = Math.Max(Feats.GetValueOrDefault(tag), value);
    }

    /// <summary>Only what was counted from the player's first day on: a sum without its beginning proves nothing.</summary>
    public void Count(string tag, long value)
    {
        if (Feats?.TryGetValue(tag, out long known) == true)
            Feats[tag] = known + value;
    }
}
