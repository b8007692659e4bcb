namespace Vardholm.Client;

/// <summary>All achievements: what can be taken, what is under way, what is done.</summary>
public sealed partial class AchievementPanelScript : Component
{
    static AchievementManager manager => hub.achievementManager;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.RefreshAchievementPanel, _ => FillAchivements(), WhileShown);
        FillAchivements();
    }

    void FillAchivements()
    {
        scroll.Position = 0;
        var claimable = Filtered(manager.GetUnRewardedAchievement());
        var todo = Filtered(manager.GetUndoneVisibleAchievement())
            .OrderByDescending(achievement => achievement.weight)
            .ThenByDescending(achievement => achievement.Look.priority)
            .ToList();
        Show(claimable, todo, Filtered(manager.GetFinishedAchievement()));
        claimAllBtn.Active = claimable.Count > 1;
    }

    List<Achievement> Filtered(List<Achievement> all) => [.. all.Where(achievement => filters[achievement.Look.category].On)];

    void ClaimAllReward() => Claim([.. manager.GetUnRewardedAchievement().Select(achievement => achievement.id)]);

    static void Claim(string[] ids) => _ = manager.ClaimReward(ids);
}
