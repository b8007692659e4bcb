namespace Vardholm.Client;

/// <summary>The moment of a new level: celebrates it, and reveals its gifts when it closes.</summary>
public sealed partial class LevelUpPanel : Component
{
    /// <summary>Steps of the onboarding that open the panel themselves.</summary>
    static readonly string[] opensBySteps = ["OnBoarding10", "OnBoarding26", "OnBoarding35"];

    /// <summary>Reveal what the player has got for the levels that were reached since the panel was last open.</summary>
    readonly List<Action> gifts = [];
    int oldLevel;
    bool isReached,
        isQuitting;

    /// <summary>The player has the level and its gifts at once, whenever the panel opens: the server has booked them, too.</summary>
    public void SetReward(XPController.LevelUpReward reward)
    {
        if (gifts.Count == 0)
            oldLevel = me.level;
        if (hub.seasonController.IsBronze)
            LevelOpening.Mark(reward.g, me.level, reward.l);
        (me.xp, me.level) = (reward.xp, reward.l);
        hub.xpController.SetXPToLevelUp();
        gifts.Add(hub.rewardList.Grant(reward.g));
        isReached = true;
        if (!opensBySteps.Contains(hub.tutorialFSM.CurrentStateId))
            hub.battleStage.Then(() => hub.fsmController.SetTrigger(Triggers.Level));
    }

    protected override void OnEnable()
    {
        if (!isReached)
            return;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.PlayerLevelUp);
        UIEventManager.TriggerEvent(Events.SetLevel, $"{me.level}");
        UIEventManager.TriggerEvent(Events.RefreshCustomPackUIGButton);
        UIEventManager.TriggerEvent(Events.UpdateXpUI);
        Show(hub.seasonController.IsBronze ? LevelOpening.Between(oldLevel, me.level) : []);
        Animate();
    }

    protected override void OnUpdate() => Pose(seconds += Scene.Clock.Delta);

    protected override void OnQuit() => isQuitting = true;

    protected override void OnDisable()
    {
        if (isQuitting || gifts.Count == 0)
            return;
        QuitLevelUpPanel();
        Action[] won = [.. gifts];
        gifts.Clear();
        foreach (var reveal in won)
            reveal();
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
