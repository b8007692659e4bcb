/*
 * Lays out the confirmation dialog for leaving the game; its Door shows and hides it on the
 * interface's events, and only the quit button ends the game, through the device.
 */
namespace Vardholm.Client;

/// <summary>Asks before the game is left.</summary>
public sealed class ExitPanelScript : Component
{
    /// <summary>
    /// Inactive until OpenExitPopUpPanel arrives. The Door's AtOnce is left unset, so it goes
    /// through the widget's Opens and Closes.
    /// </summary>
    public Widget Layout() =>
        new Dialog
        {
            Name = "ExitPanel",
            Active = false,
            Components = [this, new Door(FSMEvents.EventsName.OpenExitPopUpPanel, FSMEvents.EventsName.CloseExitPopUpPanel)],
            Kind = { Icon = "door", Face = Theme.Walnut },
            Heading = { Key = "VH_CONFIRMATION" },
            Text = { Key = "VH_ASKQUIT" },
            Buttons =
            [
                new PlainButton
                {
                    Name = "StayButton",
                    Key = "VH_STAY",
                    Clicked = Ways.Close,
                },
                new DangerButton
                {
                    Name = "QuitButton",
                    Key = "VH_SEASON_LEAVE",
                    Clicked = QuitButton,
                },
            ],
        };

    public void QuitButton() => Scene.Device.Quit();
}
