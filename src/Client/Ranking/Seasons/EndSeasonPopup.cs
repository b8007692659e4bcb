namespace Vardholm.Client;

/// <summary>
/// The curtain that falls when the season ends. Behind it the game starts anew, waits for the heralds, and loads the new land; then it opens.
/// </summary>
public sealed partial class EndSeasonPopup : Component
{
    const double Falls = 5,
        Rises = 1.2;

    /// <summary>Seconds of loading. After them the loading screen says more than a curtain.</summary>
    const double Patience = 20;

    public void Init()
    {
        Node.Active = false;
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.EndSeason), OnEndSeason, Life);
    }

    public void OnEndSeason(string _)
    {
        Node.Active = true;
        Mover.Of(Node).Play(Falls, Ease.InOutSine, OnUpdateEndSeason, then: hub.RestartByItself);
        hub.httpService.AbortAllRequest();
        hub.httpService.Lock = true; // the old land takes no more orders
    }

    /// <summary>In the game that begins behind it.</summary>
    public void StayClosed()
    {
        Node.Active = true;
        OnUpdateEndSeason(1);
        Run(Open);
    }

    async Task Open()
    {
        double end = Scene.Clock.Now + Patience;
        await Until(() => !hub.mainScreen.Node.Shown || hub.mainScreen.hasThrownError || hub.popup.PopupIsActive || Scene.Clock.Now >= end);
        Mover.Of(Node).Play(Rises, Ease.InOutSine, way => OnUpdateEndSeason(1 - way), then: () => Node.Active = false);
    }

    /// <summary>First the velvet, then the herald, then his words.</summary>
    void OnUpdateEndSeason(float way)
    {
        curtain.Closed = dusk.Opacity = Math.Clamp(2 * way, .01f, 1);
        float herald = Math.Clamp((way - .4f) / .6f, 0, 1);
        (almatyIMG.Opacity, almatyIMG.Move) = (herald, new((herald - 1) * 100, 0));
        text.Opacity = Math.Clamp((way - .6f) / .4f, 0, 1);
    }
}
