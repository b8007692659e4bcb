/*
 * Builds the board with the quests of the day on one side and a countdown to the end of the day on
 * the other. Layout hangs this component on the board and puts dailyContent into the tree while it
 * is still empty. The quests come in later: OnEnable and the refresh event both run Fill, which
 * reads them from the manager. The column with the countdown does not depend on Fill, since its
 * ticker asks for the remaining time itself.
 */
namespace Vardholm.Client;

/// <summary>The notice board with the two quests of the day.</summary>
public sealed class DailyQuestPanel : Component
{
    readonly Row dailyContent = new() { Gap = 44, Grow = 1 };

    static DailyQuestManager manager => hub.dailyQuestManager;

    public Widget Layout() =>
        new Board
        {
            Components = [this],
            Children =
            [
                new Row
                {
                    Margin = 40,
                    Gap = 44,
                    Children = [dailyContent, Time()],
                },
            ],
        };

    static Column Time() =>
        new()
        {
            Width = 280,
            Align = .5f,
            Gap = 10,
            Children =
            [
                new Icon("speed-up", 170) { Anchor = Anchor.Top },
                new Label
                {
                    Style = Theme.Display.At(50),
                    Align = .5f,
                    Components = [new Ticker(() => Utils.FormatDate2Infos(Utils.TodayRemainingTime()))],
                },
                new Label
                {
                    Key = "VH_DAILY_NEXT",
                    Style = Theme.OnMap.At(28),
                    Align = .5f,
                    Lines = 3,
                },
                new Stack { Height = 40 },
                Treasures(),
            ],
        };

    /// <summary>They too are new every day.</summary>
    static Row Treasures() =>
        new()
        {
            Name = "Treasures",
            Gap = 12,
            Children =
            [
                new Icon("chest", 64),
                new ProgressBar
                {
                    Grow = 1,
                    Face = Theme.Yellow,
                    Anchor = Anchor.Left,
                    Components = [new HarvestAchievementItem()],
                },
            ],
            Components = [new Hint { Key = "VH_LOADING_TIP_26" }],
        };

    protected override void OnEnable()
    {
        // The event only tells of later changes, so Fill also runs once directly; without that
        // call the board would stay empty until the next refresh.
        UIEventManager.StartListening(Events.RefreshAchievementPanel, _ => Fill(), WhileShown);
        Fill();
    }

    /// <summary>
    /// Rebuilds the items instead of updating them. The clearing has to come first, or each refresh
    /// would append the same quests again. No reference to a DailyQuestItem may be kept across a
    /// call.
    /// </summary>
    void Fill()
    {
        dailyContent.DestroyChildren();
        foreach (var quest in manager.quests)
            dailyContent.Add(new DailyQuestItem(quest));
    }
}
