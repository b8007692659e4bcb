namespace Vardholm.Client;

// What the rest of the client needs of achievements, quests and live events until src/Client/Rewards has it.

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

public sealed class GPEvent
{
    public string trackingKey = "";
}

public sealed class GamePlayEventLiveOpsManager : Component
{
    /// <summary>How the running event looks.</summary>
    public GPEvent? currentEventScriptable => null;

    public void AddValue(string eventName, long value) { }

    public void Init() { }
}
