namespace Vardholm.Client;

// What the rest of the client needs of achievements, quests and live events until src/Client/Rewards has it.

public sealed class AchievementManager : Component
{
    /// <summary>Counters by tag.</summary>
    public readonly Dictionary<string, long> counters = [];

    public void Init() { }

    public void SetAchievement(string tag, long value) => counters[tag] = Math.Max(value, counters.GetValueOrDefault(tag));

    public void AddAchievement(string tag, long value) => counters[tag] = counters.GetValueOrDefault(tag) + value;

    /// <summary>Takes what the server knows.</summary>
    public void UpdateAchievements(AT[] list)
    {
        foreach (var known in list)
            if (known.k != null)
                counters[known.k] = known.v;
    }

    public void ResetAchievements() => counters.Clear();

    public void SaveLocalAchievementOnPlayfab(Action? callback = null) => callback?.Invoke();
}

public sealed class DailyQuestManager : Component
{
    public void RefreshDailyQuests() { }

    public void AddQuest(string id, long value) { }
}

public sealed class QuestManager : Component
{
    public void Refresh() { }

    public bool IsClanQuestActive() => false;

    /// <summary>Until the quest ends, or until the next one begins.</summary>
    public TimeSpan TimerClanQuest(bool active) => default;

    public void Init() { }
}

/// <summary>A page of the clan's screen.</summary>
public sealed class ClanQuestPanel : Component
{
    public Widget Layout() =>
        new Column
        {
            Components = [this],
            Gap = 16,
            Align = .5f,
            Children =
            [
                new Icon("quest", 120) { Anchor = Anchor.Centre },
                new Label
                {
                    Key = "VH_NOT_OPEN_YET",
                    Style = Theme.Body,
                    Align = .5f,
                    Lines = 0,
                },
            ],
        };
}

/// <summary>On its button.</summary>
public sealed class CalendarReward : Component
{
    public void Init() => Node.Active = GameManager.Data!.player.CheckNewPlayerAndLevel(GameSettings.calendarRewardLevel);
}

public sealed class GamePlayEventLiveOpsManager : Component
{
    public void AddValue(string eventName, long value) { }

    public void Init() { }
}

public sealed class AchievementPanelScript : Component
{
    public void CreatePool() { }
}
