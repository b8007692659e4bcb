namespace Vardholm.Client;

/// <summary>
/// The back key closes what lies on top; on the open map it asks whether to leave the game. Enter and the space bar go on where there is one
/// way only, other keys press the buttons that are marked for them, and arrows move a slider.
/// </summary>
public sealed class InputControllerNew : Component
{
    /// <summary>The one on top. Those of the loading picture want an answer.</summary>
    static Window? Open => hub.uiManager.Node.Parent!.Below().OfType<Window>().LastOrDefault(window => window.Above<SplashScreen>() == null);

    /// <summary>The player reads or watches something. It may lie over the plain map, and the states of the interface know nothing of it.</summary>
    public static bool IsSomethingOpen => Open != null || hub.uiManager.Node.Parent!.All<IBack>().Any();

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
        bool goesOn = keys.Contains(Key.Enter) || keys.Contains(Key.Space);
        if (hub.popup.PopupIsActive || Open is Dialog)
        {
            if (goesOn)
                Answer();
        }
        else if (goesOn && hub.tutorialFSM.GoOn() || hub.gameInfo.IsInOnboardingTutorial)
            return;
        else if (hub.uiManager.Node.Parent!.All<Shortcut>().LastOrDefault(way => keys.Contains(way.Key)) is { } way)
            way.Press();
        else if (keys.Contains(Key.Left) || keys.Contains(Key.Right))
            Slide(keys.Contains(Key.Left) ? -1 : 1);
    }

    /// <summary>The one under the pointer, or the only one on the screen. The map below stays where it is.</summary>
    void Slide(int step)
    {
        var all = hub.uiManager.Node.Parent!.Below().OfType<Slider>().Where(slider => slider.Answers).ToList();
        if ((all.Find(slider => slider.Hovered) ?? (all.Count == 1 ? all[0] : null)) is not { } slider)
            return;
        slider.Wheel(step);
        Scene.Input.Keys.Clear();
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
        if (hub.popup.PopupIsActive)
        {
            hub.popup.Back();
            return;
        }
        hub.tutorialFSM.SetPause();
        hub.popup.Ask(
            new(Utils.Text("VH_ASKQUIT"), VHPopUpType.WARNING)
            {
                title = Utils.Text("VH_CONFIRMATION"),
                btnYesText = Utils.Text("VH_SEASON_LEAVE"),
                btnNoText = Utils.Text("VH_STAY"),
                yesCallBack = Scene.Device.Quit,
                mustBeMeant = true,
            }
        );
    }
}
