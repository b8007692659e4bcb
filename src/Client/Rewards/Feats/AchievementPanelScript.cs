namespace Vardholm.Client;

/// <summary>All achievements: what can be taken, what is under way, what is done.</summary>
public sealed partial class AchievementPanelScript : Component
{
    static AchievementManager manager => hub.achievementManager;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.RefreshAchievementPanel, _ => FillAchivements(), WhileShown);
        ShowFromTop();
    }

    /// <summary>On a new visit, and for other kinds of feats.</summary>
    void ShowFromTop()
    {
        scroll.Position = 0;
        (unrewardedGroup.IsOpen, todoGroup.IsOpen, doneGroup.IsOpen) = (true, true, false);
        foreach (var row in Rows)
            row.IsOpen = false;
        FillAchivements();
    }

    /// <summary>The list stays as the player has it: its place, its folds and its tips.</summary>
    void FillAchivements()
    {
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

    static void Claim(string[] ids) => manager.ClaimReward(ids).Alone();
}
