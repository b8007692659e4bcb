namespace Vardholm.Client;

/// <summary>What the player is told to do next: the achievement that is nearest to its goal, or a daily quest.</summary>
sealed class Mission
{
    /// <summary>Only the end of a season brings prestige and another season.</summary>
    static readonly string[] distant = ["PRE", "SAI"];

    QuickShowMission.QuickShowMissionData? last;
    string lastJson = "";

    public static List<Achievement> Open(IReadOnlyList<Achievement> achievements)
    {
        var done = achievements.Where(a => a.done).Select(a => a.id).ToHashSet();
        return [.. achievements.Where(a => !a.done && (a.require == "" || done.Contains(a.require)))];
    }

    /// <param name="present">What the player has now, by tag, where the counter keeps the best he ever had.</param>
    /// <param name="quest">The next daily quest; none when all are done.</param>
    public void Propose(
        IReadOnlyList<Achievement> achievements,
        IReadOnlyDictionary<string, long> present,
        QuickShowMission.QuickShowMissionData? quest
    )
    {
        var nearest = Open(achievements).Where(a => !distant.Contains(a.tag)).MaxBy(a => (float)Value(a) / a.targetValue);
        var next = nearest == null || quest?.priority < nearest.Look.priority ? quest : Of(nearest, Value(nearest));
        if (lastJson != "" && (next?.id, next?.value, next?.targetvalue) == (last?.id, last?.value, last?.targetvalue))
            return;
        last = next;
        lastJson = next == null ? "null" : Json.Write(next);
        Repeat();

        long Value(Achievement a) => Math.Min(a.value, present.GetValueOrDefault(a.tag, a.value));
    }

    public void Repeat()
    {
        if (lastJson != "")
            UIEventManager.TriggerEvent(Events.RefreshQuickShowMission, lastJson);
    }

    static QuickShowMission.QuickShowMissionData Of(Achievement achievement, long value) =>
        new()
        {
            id = achievement.id,
            quickTitle = "VH_ACH_NAME_" + achievement.tag,
            title = "VH_ACH_NAME_" + achievement.tag,
            desc = "VH_ACH_DESC_" + achievement.tag,
            icon = achievement.Look.iconType,
            color = achievement.Look.achColor,
            value = value,
            targetvalue = achievement.targetValue,
            reward = achievement.reward,
            priority = achievement.Look.priority,
        };
}
