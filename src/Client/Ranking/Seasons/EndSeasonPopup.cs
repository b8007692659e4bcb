namespace Vardholm.Client;

/// <summary>The curtain that falls when the season ends. Nothing is sent any more; the next start opens the new season.</summary>
public sealed partial class EndSeasonPopup : Component
{
    const double Falls = 7.5;

    public void Init()
    {
        Node.Active = false;
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.EndSeason), OnEndSeason, Life);
    }

    public void OnEndSeason(string _)
    {
        Node.Active = true;
        Mover.Of(Node).Play(Falls, Ease.InOutSine, OnUpdateEndSeason);
        hub.httpService.AbortAllRequest();
        hub.httpService.Lock = true;
    }

    /// <summary>First the velvet, then the herald, then his words.</summary>
    void OnUpdateEndSeason(float way)
    {
        curtain.Closed = dusk.Opacity = Math.Clamp(2 * way, .01f, 1);
        float herald = Math.Clamp((way - .4f) / .6f, 0, 1);
        (almatyIMG.Opacity, almatyIMG.Move) = (herald, new((herald - 1) * 100, 0));
        text.Opacity = Math.Clamp((way - .6f) / .4f, 0, 1);
    }

    void Leave() => Scene.Device.Quit();
}
