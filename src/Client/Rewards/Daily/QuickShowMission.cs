/*
 * Shows one mission that arrives as JSON with the refresh event, and opens its page on a touch.
 * Refresh decodes the text, hides the button when there is no mission, and otherwise fills the
 * widgets. Refresh and Open share lastID: the first uses it to tell a new mission from progress on
 * the same one, the second to choose the page.
 */
namespace Vardholm.Client;

/// <summary>What to do next, and how far it has come: the nearest of the achievements and daily quests. A touch opens its page.</summary>
public sealed partial class QuickShowMission : Component
{
    public sealed class QuickShowMissionData
    {
        public string id = "",
            quickTitle = "",
            title = "",
            desc = "",
            icon = "";
        public long value,
            targetvalue;
        public int reward,
            priority;
        public string color = "";
    }

    string lastID = "";

    protected override void OnSetUp() => UIEventManager.StartListening(Events.RefreshQuickShowMission, Refresh, Life);

    void Refresh(string json)
    {
        // The text "null" stands for no mission. The return below leaves lastID as it was, so the
        // same mission coming back does not set the badge again.
        var mission = json == "null" ? null : Json.Read<QuickShowMissionData>(json);
        Node.Active = mission != null;
        if (mission == null)
            return;
        if (mission.id != lastID)
            hub.notifUI.SetNotification(Badges.QuickShowMission, 1);
        lastID = mission.id;
        (icon.Icon, icon.Face) = (mission.icon, FeatColour.Of(mission.color));
        descTMP.Text = Utils.texts.Format(mission.desc, NumberFormat.FormatShort(mission.targetvalue));
        reward.Text = mission.reward > 0 ? $"{mission.reward} <sprite=sapphire>" : "";
        completion.Text = $"{NumberFormat.Format(mission.value)} / {NumberFormat.Format(mission.targetvalue)}";
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0. A
        // target of 0 leaves the bar empty, and 15 of 12 stops at 1, though the text still says
        // 15.
        completion.Value = mission.targetvalue > 0 ? Math.Clamp((float)mission.value / mission.targetvalue, 0, 1) : 0;
    }

    void ClearNotif() => hub.notifUI.SetNotification(Badges.QuickShowMission, 0);

    void Open()
    {
        ClearNotif();
        // An id that the quest manager does not find is treated as an achievement.
        FeatsAndGifts.Open(hub.dailyQuestManager.GetQuest(lastID) == null ? FeatsAndGifts.Feats : FeatsAndGifts.Quests);
    }
}
