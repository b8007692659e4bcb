namespace Vardholm.Client;

/// <summary>The back key closes what lies on top; on the open map it asks whether to leave the game.</summary>
public sealed class InputControllerNew : Component
{
    const string openMap = "NeutralState",
        firstTab = "PlayerInfo";

    static GameManager hub => GameManager.instance!;

    /// <summary>Called once a frame.</summary>
    public void BackButton()
    {
        if (!Scene.Input.Back)
            return;
        if (hub.gameInfo.IsInOnboardingTutorial)
            AskToQuit();
        else if (!CloseTopmost())
            hub.fsmController.SetTrigger(hub.fsmController.IsInState(openMap) ? Triggers.OpenExitPopUp : Triggers.ExitClick);
    }

    /// <summary>What the state machine of the interface knows nothing of.</summary>
    static bool CloseTopmost()
    {
        var screens = hub.uiManager;
        if (hub.popup.guiPopup is { Node.Shown: true } dialog)
            dialog.noBtn.Click();
        else if (screens.popUpPromo is { Node.Shown: true } offer)
            offer.Node.Active = false;
        else if (screens.playerPanelSelector is { Node.Shown: true, onSubPanel: true } profile)
            profile.SelectPanel(firstTab);
        else if (screens.reportPanel?.cbr is { Node.Shown: true } report)
            report.QuitBattleReport();
        else if (screens.parameterPanel?.brPopup is { Shown: true } form)
            form.Active = false;
        else
            return false;
        return true;
    }

    void AskToQuit()
    {
        if (hub.popup.guiPopup.Node.Shown)
            return;
        var tutorial = hub.tutorialFSM;
        tutorial.SetPause();
        hub.popup.Set(
            Utils.Text("VH_ASKQUIT"),
            Utils.Text("VH_YES"),
            Utils.Text("VH_NO"),
            Scene.Device.Quit,
            tutorial.SetPause,
            VHPopUpType.WARNING,
            Utils.Text("VH_INFORMATION")
        );
    }
}
