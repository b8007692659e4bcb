namespace Vardholm.Client;

/// <summary>Shows and hides the HUD in parts, on events of the bus: the onboarding reveals it step by step.</summary>
public sealed partial class GUIManager : Component
{
    // Who the player is.
    public Node avatarFrame = null!,
        avatarImg = null!,
        xp = null!,
        level = null!,
        playerName = null!,
        etendard = null!,
        notifPlayer = null!;

    // The buttons along the edges.
    public Node leaderBoardBtn = null!,
        achBtn = null!,
        idleRecruiterBtn = null!,
        calendarRewardBtn = null!,
        gameGuideBtn = null!,
        topRightButtons = null!,
        QuickShowMissionButton = null!,
        bundleButtons = null!,
        settingsButton = null!;

    // What he has, and the main screens.
    public Node gold = null!,
        soldiers = null!,
        sapphir = null!,
        attackBtn = null!,
        clanBtn = null!,
        citiesListBtn = null!,
        inventory = null!,
        rapportBtn = null!,
        chatBtn = null!;

    /// <summary>The plate of the main screens, and those that have no event of their own.</summary>
    public Node[] buttons = [];

    /// <summary>The city in focus.</summary>
    public Node cityWidget = null!;

    /// <summary>The buttons of the ring around an own city. The ring sets them.</summary>
    public Node? cityAttackBtn,
        cityLevelUpBtn,
        cityPowerScootBtn,
        cityRegroupBtn,
        cityInfoBtn;

    Node[] Profile => [avatarFrame, avatarImg, xp, level, playerName, etendard, notifPlayer];

    (string, Action<string>)[] listeners = [];

    public void Init()
    {
        listeners =
        [
            (Events.RefreshIconsOnInitGame, _ => all.Opacity = 1), // before that it would be seen while the loading picture is still being painted
            (Events.GUI_ACTIVE_ALL, _ => ActiveAll(true)),
            (Events.GUI_DISACTIVE_ALL, _ => ActiveAll(false)),
            (Events.GUI_ACTIVE_PLAYER_PROFILE, _ => Set(true, Profile)),
            (Events.GUI_ACTIVE_CITY_ATTACK, _ => Set(true, cityAttackBtn)),
            (Events.GUI_ACTIVE_CITY_INFO, _ => Set(true, cityInfoBtn)),
            (Events.GUI_ACTIVE_CITY_LEVELUP, _ => Set(true, cityLevelUpBtn)),
            (Events.GUI_ACTIVE_REPORT, _ => ShowReports()),
            (Events.GUI_ACTIVE_ATTACKS, _ => Set(true, attackBtn)),
            (Events.GUI_ACTIVE_GOLD_UI, _ => Set(true, gold)),
            (Events.GUI_ACTIVE_Settings_Button, _ => Set(true, settingsButton)),
            (Events.GUI_ACTIVE_TOP_RIGHT_BUTTONS, _ => Set(true, topRightButtons)),
            (Events.GUI_Desactive_QuickShowMission_Button, _ => Set(false, QuickShowMissionButton)),
        ];
        UIEventManager.StartListening(listeners, Life);
    }

    public void ActiveAll(bool value)
    {
        Set(value, Profile);
        Set(value, left, leaderBoardBtn, achBtn, idleRecruiterBtn, gameGuideBtn, calendarRewardBtn, gold, soldiers, sapphir, topRightButtons);
        Set(value, buttons);
        Set(value, QuickShowMissionButton, bundleButtons, cityWidget, attackBtn, clanBtn, citiesListBtn, inventory, rapportBtn, chatBtn);
        Set(value, cityAttackBtn, cityLevelUpBtn, cityPowerScootBtn, cityRegroupBtn, cityInfoBtn, settingsButton);
    }

    /// <summary>The onboarding leads to the first report before the list knows of it.</summary>
    void ShowReports()
    {
        Set(true, rapportBtn);
        rapportBtn.Active = true;
    }

    /// <summary>What has nothing to show stays away by itself: a badge without news, a mission that is done.</summary>
    static void Set(bool shown, params ReadOnlySpan<Node?> parts)
    {
        foreach (var part in parts)
            part?.Withheld = !shown;
    }
}
