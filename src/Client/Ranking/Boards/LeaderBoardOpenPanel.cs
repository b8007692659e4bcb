namespace Vardholm.Client;

/// <summary>The season's screen: boards of players, clans, prestige and marauders, and the league.</summary>
public sealed partial class LeaderBoardOpenPanel : Component
{
    public readonly PanelSelectorController tabs = new() { defaultPanel = "Season" };

    /// <summary>Each opening of the screen wants fresh boards.</summary>
    internal int Opening { get; private set; }

    /// <summary>In the first league nobody has any prestige yet.</summary>
    protected override void OnEnable() => tabs.SetOngletBtnActive("Prestige", !hub.seasonController.IsBronze);

    protected override void OnDisable() => Opening++;

    static void OpenPrestigeProgression()
    {
        Ways.Open(Screen.Player);
        hub.uiManager.playerPanelSelector.ForceSelectPanel("Prestige");
    }
}
