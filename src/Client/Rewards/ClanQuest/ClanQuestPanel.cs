namespace Vardholm.Client;

/// <summary>The clan marches along a road; at each stop waits a share for every member.</summary>
public sealed partial class ClanQuestPanel : Component
{
    static QuestManager quests => hub.questManager;

    bool active;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.RefreshQuestValue, _ => Refresh(), WhileShown);
        if (GameManager.Data != null)
            Refresh();
    }

    /// <summary>The quest may begin or end while it is looked at.</summary>
    protected override void OnUpdate()
    {
        if (GameManager.Data != null && active != quests.IsClanQuestActive())
            Refresh();
    }

    void Refresh()
    {
        hub.notifUI.SetNotification(Badges.ClanQuestActive, 0);
        active = quests.IsClanQuestActive();
        page.DestroyChildren();
        page.Add(
            !active ? Waiting()
            : me.IsInClan ? Running()
            : NoClan()
        );
    }

    static string Timer(string key) => Utils.texts.Format(key, Utils.FormatDate2Infos(quests.TimerClanQuest(key == "VH_ACTIVE_FOR")));
}
