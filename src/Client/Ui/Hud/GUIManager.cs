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
        settingsButton = null!;

    // What he has, and the main screens.
    public Node gold = null!,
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

    (string, Action)[] Listeners =>
        [
            (Events.GUI_ACTIVE_ALL, () => ActiveAll(true)),
            (Events.GUI_DISACTIVE_ALL, () => ActiveAll(false)),
            (Events.GUI_ACTIVE_PLAYER_PROFILE, () => Set(true, Profile)),
            (Events.GUI_ACTIVE_CITY_ATTACK, () => Set(true, cityAttackBtn)),
            (Events.GUI_ACTIVE_CITY_INFO, () => Set(true, cityInfoBtn)),
            (Events.GUI_ACTIVE_CITY_LEVELUP, () => Set(true, cityLevelUpBtn)),
            (Events.GUI_ACTIVE_REPORT, () => Set(true, rapportBtn)),
            (Events.GUI_ACTIVE_ATTACKS, () => Set(true, attackBtn)),
            (Events.GUI_ACTIVE_GOLD_UI, () => Set(true, gold)),
            (Events.GUI_ACTIVE_Settings_Button, () => Set(true, settingsButton)),
            (Events.GUI_ACTIVE_TOP_RIGHT_BUTTONS, () => Set(true, topRightButtons)),
            (Events.GUI_Desactive_QuickShowMission_Button, () => Set(false, QuickShowMissionButton)),
        ];

    readonly List<(string Event, Action<string> Listener)> listening = [];

    public void Init()
    {
        foreach (var (name, act) in Listeners)
        {
            listening.Add((name, _ => act()));
            UIEventManager.StartListening(name, listening[^1].Listener);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var (name, listener) in listening)
            UIEventManager.StopListening(name, listener);
    }

    public void ActiveAll(bool value)
    {
        Set(value, Profile);
        Set(value, leaderBoardBtn, achBtn, idleRecruiterBtn, gameGuideBtn, calendarRewardBtn, gold, sapphir, topRightButtons);
        Set(value, buttons);
        Set(value, QuickShowMissionButton, cityWidget, attackBtn, clanBtn, citiesListBtn, inventory, rapportBtn, chatBtn);
        clanBtn.Get<ClanButtonUIG>()?.CheckButton("");
        Set(value, cityAttackBtn, cityLevelUpBtn, cityPowerScootBtn, cityRegroupBtn, cityInfoBtn, settingsButton);
    }

    static void Set(bool active, params ReadOnlySpan<Node?> parts)
    {
        foreach (var part in parts)
            part?.Active = active;
    }
}
