namespace Vardholm.Client;

/// <summary>Brings back the account of a sign-in. A desktop has one way to sign in; the phones' own services are not offered on it.</summary>
public sealed class VHSocialConnectionButtons : Component
{
    public Widget Layout() =>
        new Column
        {
            Name = "VHSocialConnectionButtons",
            Gap = 18,
            Components = [this],
            Children =
            [
                new PlainButton
                {
                    Name = "ConnectFB",
                    Key = "VH_RESTORE_SIGNIN",
                    Icon = "key",
                    Size = ButtonSize.Large,
                    Width = 420,
                    Anchor = Anchor.Top,
                    Clicked = OnClicConnectFB,
                },
                new Prose("VH_RESTORE_WORLD") { Style = Theme.Small },
            ],
        };

    public void OnClicConnectFB()
    {
        hub.vhTracking.SendTrackOnboarding("TUTORESTO");
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        hub.authService.LoginWithFacebook();
    }
}
