/*
 * Builds one window with a tab and a page for achievements, daily quests and the calendar, and
 * opens it on a chosen page. The page names double as ids: the selector is filled with them, and
 * Open passes one back to pick a page.
 */
namespace Vardholm.Client;

/// <summary>The screen of the achievements, the daily quests and the calendar: a page for each.</summary>
public sealed class FeatsAndGifts : Component
{
    public const string Feats = "Achievement",
        Quests = "DailyQuest",
        Calendar = "Calendar";

    /// <summary>
    /// The three pages are built along with this object, not when a tab is first chosen.
    /// </summary>
    public readonly PanelSelectorController tabs = new()
    {
        panels =
        [
            new(Feats, Tab("achievements", "VH_FEATS", Badges.Achievement), new AchievementPanelScript().Layout()),
            new(Quests, Tab("quest", "VH_DAILYQUESTS", Badges.DailyQuest), new DailyQuestPanel().Layout()),
            new(Calendar, Tab("calendar", "VH_CALENDAR", Badges.Calendar), new CalendarRewardPanel().Layout()),
        ],
    };

    public Widget Layout() =>
        new Window
        {
            Name = "AchievementPanel",
            Active = false,
            TitleKey = "VH_FEATS_TITLE",
            Close = Ways.Close,
            Components = [this, new Door(Screen.Achievement)],
            Page = tabs.Layout(),
        };

    /// <summary>Opens the screen on one of its pages, whichever was seen last.</summary>
    public static void Open(string page)
    {
        Ways.Open(Screen.Achievement);
        hub.uiManager.achievementPanelSelector.ForceSelectPanel(page);
    }

    static Tab Tab(string icon, string key, string news)
    {
        var tab = new Tab(icon) { Key = key };
        tab.Badge.Add(new NotificationUI { notificationName = news });
        return tab;
    }
}
