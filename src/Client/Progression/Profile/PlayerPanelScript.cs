namespace Vardholm.Client;

/// <summary>The own player's screen: its parts stand on the rail, the editors of portrait and banner are reached from the profile.</summary>
public sealed partial class PlayerPanelScript : Component
{
    const string Profile = "PlayerInfo";

    void Head(string panel)
    {
        window.TitleKey = titles[panel];
        window.Back = tabs.subPanels.Exists(page => page.panelName == panel) ? () => tabs.SelectPanel(Profile) : null;
    }

    static void Leave() => GameManager.instance!.fsmController.SetTrigger(Triggers.ExitClick);
}
