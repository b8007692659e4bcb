namespace Vardholm.Client;

/// <summary>Looks once a second what the right edge of the map offers.</summary>
public sealed class HideOrShowTopRightButtons(Widget messagerieButton, AdvertisementButton adsButton) : Component
{
    double next;

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now < next || GameManager.instance is not { gameInfo.GameIsLoaded: true })
            return;
        next = Scene.Clock.Now + 1;
        adsButton.Refresh();
        messagerieButton.Active = hub.notifUI.GetNotification(Badges.Mail) > 0 || GameManager.Data?.internalMessages.Count > 0;
    }
}
