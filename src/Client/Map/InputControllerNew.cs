namespace Vardholm.Client;

/// <summary>
/// The back key closes what lies on top; on the open map it asks whether to leave the game. Enter answers what can be answered in one way only, and other keys press
/// the buttons that are marked for them.
/// </summary>
public sealed class InputControllerNew : Component
{
    /// <summary>The one on top. Those of the loading picture want an answer.</summary>
    static Window? Open => hub.uiManager.Node.Parent!.Below().OfType<Window>().LastOrDefault(window => window.Above<SplashScreen>() == null);

    /// <summary>Called once a frame.</summary>
    public void BackButton()
    {
        if (!Scene.Input.Back)
            return;
        if (hub.gameInfo.IsInOnboardingTutorial)
            AskToQuit();
        else if (!CloseTopmost())
            hub.fsmController.SetTrigger(hub.fsmController.IsInState(UIStateMachine.PlainMap) ? Triggers.OpenExitPopUp : Triggers.ExitClick);
    }

    /// <summary>Called once a frame. While the player writes, the keys are his.</summary>
    public void Shortcuts()
    {
        var keys = Scene.Input.Keys;
        if (keys.Count == 0 || hub.uiManager.Node is Widget { Canvas.Caret: not null })
            return;
        if (hub.popup.PopupIsActive || Open is Dialog)
        {
            if (keys.Contains(Key.Enter))
                Answer();
        }
        else if (!hub.gameInfo.IsInOnboardingTutorial)
            hub.uiManager.Node.Parent!.All<Shortcut>().LastOrDefault(way => keys.Contains(way.Key))?.Press();
    }

    /// <summary>Only what can be answered in one way.</summary>
    static void Answer()
    {
        if (hub.popup.PopupIsActive)
            hub.popup.Confirm();
        else if (Open is Dialog dialog && dialog.Buttons.Count() == 1)
            dialog.Leave?.Invoke();
    }

    /// <summary>What the state machine of the interface knows nothing of.</summary>
    static bool CloseTopmost()
    {
        var screens = hub.uiManager;
        if (hub.popup.PopupIsActive)
            hub.popup.Back();
        else if (screens.Node.Parent!.All<IBack>().LastOrDefault() is { } open)
            open.Back();
        else if (!hub.tutorialFSM.IsCurrentStateNull())
            hub.tutorialFSM.SkipTutorial();
        else if (screens.popUpPromo is { Node.Shown: true } offer)
            offer.Node.Active = false;
        else if (screens.notifTipsPanel is { IsOpen: true } tips)
            tips.ThrowAway();
        else if (screens.playerPanelSelector is { Node.Shown: true, onSubPanel: true } profile)
            profile.SelectPanel(PlayerPanelScript.Profile);
        else if (screens.reportPanel.cbr is { Node.Shown: true } report)
            report.QuitBattleReport();
        else if (Open is { Leave: { } leave })
            leave();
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
