/*
 * Keeps the two quests of the day and tells the badge and the screens when they change.
 * RefreshDailyQuests overwrites them with the player's record; in between, AddQuest counts locally
 * and announces a quest just finished, and ClaimQuestReward pays one out. The quest objects are
 * changed in place, so whoever changes one must also call RefreshNotification and trigger
 * Events.RefreshAchievementPanel, or badge and screens keep the old state.
 */
namespace Vardholm.Client;

/// <summary>The two daily quests. The server counts; the client runs ahead until the next look at the player's record.</summary>
public sealed class DailyQuestManager : Component
{
    /// <summary>
    /// The order counts: RefreshDailyQuests fills the first entry from q1 of the record and the
    /// second from q2, without looking at their ids.
    /// </summary>
    public readonly DailyQuest[] quests = Json.Read<DailyQuest[]>(Assets.Bytes("DailyQuests"));

    /// <summary>Takes what the record says. A new day shows itself here, also on an open screen.</summary>
    public void RefreshDailyQuests()
    {
        // ToList takes the states down now. Left as a query, it would run only at the comparison,
        // after both quests had changed, and would find no difference.
        var before = quests.Select(State).ToList();
        var record = me.dQ;
        Take(quests[0], record.q1, GameSettings.q1TargetValue, GameSettings.q1reward);
        Take(quests[1], record.q2, GameSettings.q2TargetValue, GameSettings.q2reward);
        RefreshNotification();
        // Screens are told only of a real change, so reading the same record again does not
        // disturb them.
        if (!before.SequenceEqual(quests.Select(State)))
            UIEventManager.TriggerEvent(Events.RefreshAchievementPanel);

        static (long, long, bool) State(DailyQuest quest) => (quest.value, quest.targetValue, quest.rewarded);
    }

    static void Take(DailyQuest quest, JsonDailyQuest.JsonQuest known, long target, int reward)
    {
        (quest.targetValue, quest.reward, quest.value) = (target, reward, Math.Min(known.v, target));
        // Has to follow the line above, since done is worked out from the new value and target.
        // The record's mark counts only together with a full count: with 3 of 5 the quest is not
        // paid, whatever the mark says.
        quest.rewarded = quest.done && known.rW;
    }

    /// <summary>The player has just done something that counts.</summary>
    public void AddQuest(string id, long value)
    {
        // An id that belongs to neither quest is ignored.
        if (GetQuest(id) is not { } quest)
            return;
        // Remembered so that only the step across the target is announced. With a target of 5,
        // going from 4 to 6 announces the quest; going on to 7 does not.
        bool wasDone = quest.done;
        quest.value += value;
        if (quest.done && !wasDone)
            Announce(quest);
        UIEventManager.TriggerEvent(Events.RefreshAchievementPanel);
        RefreshNotification();
    }

    /// <summary>
    /// The event carries its data as JSON text, so the listener has to read it back as an AchNotif.
    /// </summary>
    static void Announce(DailyQuest quest) =>
        UIEventManager.TriggerEvent(
            Events.AchievementNotification,
            Json.Write(
                new NotificationPanel.AchNotif
                {
                    id = quest.id,
                    achName = quest.Title,
                    achSprite = quest.iconType,
                    achColor = quest.color,
                    isQuest = true,
                }
            )
        );

    public DailyQuest? GetQuest(string id) => Array.Find(quests, quest => quest.id == id);

    /// <summary>For the mission on the map; none when all are done.</summary>
    public QuickShowMission.QuickShowMissionData? GetNextDailyQuest() =>
        Array.Find(quests, quest => !quest.done) is { } next
            ? new()
            {
                id = next.id,
                quickTitle = "VH_DAILY_NAME_" + next.id,
                title = "VH_DAILY_NAME_" + next.id,
                desc = "VH_DAILY_DESC_" + next.id,
                icon = next.iconType,
                color = next.color,
                value = next.value,
                targetvalue = next.targetValue,
                reward = next.reward,
                priority = next.priority,
            }
            : null;

    public async Task ClaimQuestReward(DailyQuest quest)
    {
        // The paid test stands first, so no order is sent for a quest already paid. Without an
        // answer the quest stays as it was.
        if (quest.rewarded || await Orders.Give(VHApi.ClaimDailyQuest(quest.id)) is not { } answer)
            return;
        // The answer's text is the number of sapphires, and this number is handed out, not
        // quest.reward. Nothing is marked or given if it cannot be read.
        if (!int.TryParse(answer.dataAsText, out int sapphires))
            return;
        // Marked before the reward is shown, so that badge and screens no longer offer the quest
        // by then.
        CompleteQuest(quest);
        var reward = new RewardData { saphirs = sapphires };
        hub.vhTracking.RecordSoftTransaction("dailyQuest" + quest.id, reward);
        hub.rewardList.SetupReward(reward);
    }

    void CompleteQuest(DailyQuest quest)
    {
        quest.rewarded = true;
        RefreshNotification();
        UIEventManager.TriggerEvent(Events.RefreshAchievementPanel);
    }

    /// <summary>
    /// Counts the quests that are done but unpaid, so the badge gets 0, 1 or 2.
    /// </summary>
    void RefreshNotification() => hub.notifUI.SetNotification(Badges.DailyQuest, quests.Count(quest => quest.done && !quest.rewarded));
}
