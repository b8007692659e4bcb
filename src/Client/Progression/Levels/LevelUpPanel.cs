namespace Vardholm.Client;

/// <summary>The moment of a new level: takes the level over, celebrates it, and hands its gifts on when it closes.</summary>
public sealed partial class LevelUpPanel : Component
{
    /// <summary>Steps of the onboarding that open the panel themselves.</summary>
    static readonly string[] opensBySteps = ["OnBoarding10", "OnBoarding26", "OnBoarding35"];

    /// <summary>Of all levels that were reached since the panel was last open.</summary>
    readonly List<RewardData> gifts = [];
    XPController.LevelUpReward? rewards;
    int oldLevel;
    bool isQuitting;

    public void SetReward(XPController.LevelUpReward reward)
    {
        if (gifts.Count == 0)
            oldLevel = me.level;
        rewards = reward;
        gifts.Add(reward.g);
        if (!opensBySteps.Contains(hub.tutorialFSM.CurrentStateId))
            hub.battleStage.Then(() => hub.fsmController.SetTrigger(Triggers.Level));
    }

    protected override void OnEnable()
    {
        if (rewards == null)
            return;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.PlayerLevelUp);
        (me.xp, me.level) = (rewards.xp, rewards.l);
        hub.xpController.SetXPToLevelUp();
        UIEventManager.TriggerEvent(Events.SetLevel, $"{me.level}");
        UIEventManager.TriggerEvent(Events.RefreshCustomPackUIGButton);
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
        LevelOpening[] openings = [];
        if (hub.seasonController.IsBronze)
        {
            openings = LevelOpening.Between(oldLevel, me.level);
            LevelOpening.Mark(rewards.g, oldLevel, me.level);
        }
        Show(openings);
        Animate();
    }

    protected override void OnUpdate() => Pose(seconds += Scene.Clock.Delta);

    protected override void OnQuit() => isQuitting = true;

    protected override void OnDisable()
    {
        if (isQuitting || gifts.Count == 0)
            return;
        QuitLevelUpPanel();
        RewardData[] won = [.. gifts];
        gifts.Clear();
        foreach (var gift in won)
            hub.rewardList.SetupReward(gift);
        hub.xpController.CheckLevelUpAchievement();
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    /// <summary>To the skill tree, once the rewards have been seen.</summary>
    static void Learn()
    {
        Ways.Open(Screen.Player);
        hub.uiManager.playerPanelSelector.ForceSelectPanel(PlayerPanelScript.SkillTree);
    }

    public static void QuitLevelUpPanel() => Ways.Close();
}
