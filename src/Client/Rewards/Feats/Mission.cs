namespace Vardholm.Client;

/// <summary>What the player is told to do next: the achievement that is nearest to its goal, or a daily quest.</summary>
sealed class Mission
{
    QuickShowMission.QuickShowMissionData? last;
    string lastJson = "";

    public static List<Achievement> Open(IReadOnlyList<Achievement> achievements)
    {
        var done = achievements.Where(a => a.done).Select(a => a.id).ToHashSet();
        return [.. achievements.Where(a => !a.done && (a.require == "" || done.Contains(a.require)))];
    }

    /// <param name="quest">The next daily quest; none when all are done.</param>
    public void Propose(IReadOnlyList<Achievement> achievements, QuickShowMission.QuickShowMissionData? quest)
    {
        var nearest = Open(achievements).MaxBy(a => a.weight);
        var next = nearest == null || quest?.priority < nearest.Look.priority ? quest : Of(nearest);
        if (lastJson != "" && (next?.id, next?.value, next?.targetvalue) == (last?.id, last?.value, last?.targetvalue))
            return;
        last = next;
        lastJson = next == null ? "null" : Json.Write(next);
        Repeat();
    }

    public void Repeat()
    {
        if (lastJson != "")
            UIEventManager.TriggerEvent(Events.RefreshQuickShowMission, lastJson);
    }

    static QuickShowMission.QuickShowMissionData Of(Achievement achievement) =>
        new()
        {
            id = achievement.id,
            quickTitle = "VH_ACH_NAME_" + achievement.tag,
            title = "VH_ACH_NAME_" + achievement.tag,
            desc = "VH_ACH_DESC_" + achievement.tag,
            icon = achievement.Look.iconType,
            color = achievement.Look.achColor,
            value = achievement.value,
            targetvalue = achievement.targetValue,
            reward = achievement.reward,
            priority = achievement.Look.priority,
        };
}
