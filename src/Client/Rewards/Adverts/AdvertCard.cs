namespace Vardholm.Client;

/// <summary>Adverts from the game's own world: a notice board to look at for a few seconds. Nobody outside is asked, and nothing leads there.</summary>
public sealed partial class AdvertCard : Component, IAdverts, IBack
{
    const float seconds = 5;

    TaskCompletionSource<AdvertEnd>? shown;
    double start;
    int showing;

    public bool Ready => true;

    public Task<bool> Load(string placement) => Task.FromResult(true);

    public Task<AdvertEnd> Show(string placement)
    {
        if (shown != null)
            return Task.FromResult(AdvertEnd.Failed);
        (shown, start) = (new(), Scene.Clock.Now);
        Hang(showing++, placement);
        Node.Active = true;
        return shown.Task;
    }

    protected override void OnUpdate() => ShowTime(Left);

    float Left => Math.Max(0, seconds - (float)(Scene.Clock.Now - start));

    public void Back() => Leave();

    void Leave() => End(Left > 0 ? AdvertEnd.Skipped : AdvertEnd.Watched);

    void End(AdvertEnd how)
    {
        var waiting = shown;
        shown = null;
        Node.Active = false;
        waiting?.SetResult(how);
    }
}
