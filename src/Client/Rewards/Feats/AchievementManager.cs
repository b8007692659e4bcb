namespace Vardholm.Client;

/// <summary>
/// Counts what the player does. Every part of the game reports by tag; several achievements may count the same tag.
/// </summary>
public sealed partial class AchievementManager : Component
{
    const double timeBetweenSend = 2;

    readonly Mission mission = new();

    /// <summary>In the order of the definitions.</summary>
    readonly List<Achievement> achievements =
    [
        .. Achievements.All.Select(rule => new Achievement(rule, AchievementDefinition.ByTag[rule.Tag])).Where(a => a.Look.CanBeDone),
    ];
    double nextSend;

    /// <summary>From the end of loading on.</summary>
    bool checkAchievements;

    public IReadOnlyList<Achievement> All => achievements;

    public void Init()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), _ => checkAchievements = true, Life);
        UIEventManager.StartListening(Events.NotAutoLanguageChangeTrigger, _ => mission.Repeat(), Life);
    }

    protected override void OnUpdate()
    {
        if (!checkAchievements || Scene.Clock.Now < nextSend)
            return;
        var present = CheckKingdom();
        nextSend = Scene.Clock.Now + timeBetweenSend;
        ShowBadge();
        mission.Propose(achievements, present, hub.dailyQuestManager.GetNextDailyQuest());
    }

    /// <summary>What can be seen at any time needs no report. Gives what the player has now of what a new season takes, by tag.</summary>
    Dictionary<string, long> CheckKingdom()
    {
        if (GameManager.Data is not { player: var me } data)
            return [];
        var present = new Dictionary<string, long>
        {
            ["CIT"] = me.cities.Select(data.GetCity).Where(city => city?.isTemple == false).Max(city => city?.level) ?? 0,
            ["CON"] = me.cities.Count,
            ["PP"] = (long)me.valorPoint,
        };
        foreach (var (tag, value) in present)
            SetAchievement(tag, value);
        if (me.IsInClan)
            SetAchievement("CLN_IN", 1);
        present["LVL"] = me.level; // reported once its reward has been shown
        return present;
    }

    public void AddAchievement(string tag, long value) => Report(tag, achievement => achievement.value + value);

    public void SetAchievement(string tag, long value) => Report(tag, _ => value);

    void Report(string tag, Func<Achievement, long> value)
    {
        foreach (var achievement in achievements.Where(a => a.tag == tag))
        {
            if (!achievement.Raise(value(achievement)))
                continue;
            nextSend = Scene.Clock.Now + timeBetweenSend;
            achievementToSend[achievement.id] = achievement.value;
            if (achievement.done)
                Announce(achievement);
        }
    }

    void Announce(Achievement achievement)
    {
        var toast = new NotificationPanel.AchNotif
        {
            id = achievement.id,
            achName = achievement.Title,
            achSprite = achievement.Look.iconType,
            achColor = achievement.Look.achColor,
        };
        UIEventManager.TriggerEvent(Events.AchievementNotification, Json.Write(toast));
        ShowBadge();
    }

    void ShowBadge() => hub.notifUI.SetNotification(Badges.Achievement, GetUnRewardedAchievement().Count);

    /// <summary>What the account knows. Progress that is not saved yet stays, unless the server counts it, too.</summary>
    /// <param name="isNews">What was not done before is announced.</param>
    public void UpdateAchievements(AT[] list, bool isNews = false)
    {
        foreach (var known in list)
        {
            if (achievements.Find(achievement => achievement.id == known.k) is not { } achievement)
                continue;
            bool wasDone = achievement.done;
            if (Achievements.CountedByServers.Contains(achievement.tag))
                achievement.Set(known.v);
            else
                achievement.Raise(known.v);
            achievement.rewarded |= known.rW && achievement.done;
            if (isNews && achievement is { done: true, rewarded: false } && !wasDone)
                Announce(achievement);
        }
    }

    public List<Achievement> GetUnRewardedAchievement() => ByPriority(a => a.done && !a.rewarded);

    public List<Achievement> GetFinishedAchievement() => ByPriority(a => a.rewarded);

    List<Achievement> ByPriority(Func<Achievement, bool> fits) => [.. achievements.Where(fits).OrderBy(a => a.Look.priority)];

    /// <summary>Those that can be worked on now.</summary>
    public List<Achievement> GetUndoneVisibleAchievement() => Mission.Open(achievements);

    /// <summary>The farthest of the tag.</summary>
    public long GetCurrentAchievementValueFromTag(string tag) => achievements.Where(a => a.tag == tag).Select(a => a.value).DefaultIfEmpty().Max();

    public List<string> GetAllTags() => [.. achievements.Select(a => a.tag).Distinct()];
}
