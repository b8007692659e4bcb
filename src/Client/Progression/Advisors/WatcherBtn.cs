namespace Vardholm.Client;

/// <summary>On its medallion, which counts down while the watcher protects the player. The map has a golden border for as long.</summary>
public sealed class WatcherBtn : Component
{
    const double refreshDuration = 5;
    double refresh;

    static MyPlayerData? me => GameManager.Data?.player;

    public void Init()
    {
        CheckWatcher();
        Run(Watch);
    }

    /// <summary>Also while the medallion is hidden.</summary>
    async Task Watch()
    {
        while (Alive)
        {
            await Scene.Until(() => Scene.Clock.Now >= refresh, Life);
            CheckWatcher();
        }
    }

    public void CheckWatcher()
    {
        refresh = Scene.Clock.Now + refreshDuration;
        Node.Active = me?.IsWatcherActive == true;
        UIEventManager.TriggerEvent(Node.Active ? Events.ActivateWatcherBordure : Events.DeactivateWactherBordure);
    }

    protected override void OnUpdate()
    {
        if (me is { startHourWatcher: >= 0 } player)
        {
            var medallion = (Medallion)Node;
            (medallion.CaptionKey, medallion.Caption) = ("", Utils.TimeUtils(player.GetNextDesactivationDate()));
        }
    }
}
