namespace Vardholm.Client;

/// <summary>The badge on the map that counts achievements and daily quests together.</summary>
public sealed class DailyQuestAchNotif : Component
{
    protected override void OnSetUp() => After(0, () => hub.notifUI.onNotifChange += Add);

    static void Add(string name, int value)
    {
        if (name is not (Badges.Achievement or Badges.DailyQuest))
            return;
        var badges = hub.notifUI;
        badges.SetNotification(Badges.QuestAndAchievement, badges.GetNotification(Badges.Achievement) + badges.GetNotification(Badges.DailyQuest));
    }
}
