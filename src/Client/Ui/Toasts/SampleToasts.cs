/*
 * Maps names to sample games, each given an action meant to bring up one toast. Battle and
 * achievement go as JSON through the events that NotificationPanel listens to, and so through its
 * queue; the quest goes through the quest manager.
 */
namespace Vardholm.Client;

/// <summary>What toasts tell of.</summary>
static class SampleToasts
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["AchievementToast"] = _ => new SampleGame("", Achievement),
        ["QuestToast"] = _ => new SampleGame("", hub => hub.dailyQuestManager.AddQuest("q1", GameSettings.q1TargetValue)),
        ["BattleToast"] = _ => new SampleGame("", Battle),
    };

    /// <summary>
    /// Both flags true make a won attack, so the toast plays "victory_attack".
    /// </summary>
    public static void Battle(GameManager hub) =>
        UIEventManager.TriggerEvent(Events.BattleReportNotification, Json.Write(new NotificationPanel.VDNotif { isVictory = true, isAttack = true }));

    public static void Achievement(GameManager hub) =>
        UIEventManager.TriggerEvent(
            Events.AchievementNotification,
            Json.Write(
                new NotificationPanel.AchNotif
                {
                    achName = Utils.texts.Format("VH_ACH_NAME_CON", 3),
                    achSprite = "cities",
                    achColor = "2f7fe0",
                }
            )
        );
}
