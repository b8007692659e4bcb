namespace Vardholm.Client;

/// <summary>The own player's screen: its parts stand on the rail, the editors of portrait and banner are reached from the profile.</summary>
public sealed partial class PlayerPanelScript : Component
{
    public const string Profile = "PlayerInfo",
        SkillTree = "SkillTree",
        Inventory = "Inventory",
        Supplies = "Conso",
        Portrait = "Avatar",
        Reset = "Reset",
        WeaponMaster = "WM",
        Advisors = "Advisors",
        Seasons = "Season";

    /// <summary>Who owns nothing yet has nothing to arrange. An advisor may serve before there are any to hire.</summary>
    protected override void OnEnable()
    {
        tabs.SetOngletBtnActive(Inventory, hub.inventoryData.inventory.Count > 0);
        tabs.SetOngletBtnActive(WeaponMaster, me.IsWeaponMasterOn);
        bool isServed = me.IsWatcherOn || me.IsWeaponMasterOn || me.IsCommanderOn || me.IsRecolterOn;
        tabs.SetOngletBtnActive(Advisors, isServed || me.CheckNewPlayerAndLevel(GameSettings.advisorVisibilityLevel));
    }

    void Head(string panel)
    {
        if (panel == Portrait)
            UIEventManager.TriggerEvent(Events.OpeningAvatar);
        else if (panel == SkillTree && tabs.currentPanel != SkillTree)
            UIEventManager.TriggerEvent(Events.OpeningSkillTree);
        window.TitleKey = titles[panel];
        window.Back = tabs.subPanels.Exists(page => page.panelName == panel) ? () => tabs.SelectPanel(tabs.currentPanel) : null;
    }
}
