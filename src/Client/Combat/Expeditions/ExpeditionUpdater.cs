namespace Vardholm.Client;

/// <summary>Wakes the expedition when its next step is due, and when the hero is home.</summary>
public sealed class ExpeditionUpdater : Component
{
    /// <summary>0 for none.</summary>
    double refreshStateTimer;

    public ExpeditionUpdater() => expeditionManager = new(this);

    public ExpeditionManager expeditionManager { get; }

    /// <summary>When the next step is due, and when the one before was asked for, on the scene's clock; 0 for none.</summary>
    public double nextStep { get; private set; }
    public double lastStep { get; private set; }

    public void InitFromLoadPlayer(MyPlayer.PlayerExpedition? pex)
    {
        ClearRefresh();
        expeditionManager.InitFromLoadPlayer(pex);
    }

    public void SetNextStepDate(TimeSpan timer) => (lastStep, nextStep) = (Scene.Clock.Now, Scene.Clock.Now + timer.TotalSeconds);

    public void RefreshStateIn(TimeSpan timer) => refreshStateTimer = Scene.Clock.Now + timer.TotalSeconds;

    public void ClearRefresh() => refreshStateTimer = nextStep = 0;

    protected override void OnUpdate()
    {
        if (IsDue(nextStep))
        {
            nextStep = 0;
            expeditionManager.IncrementStep();
        }
        if (IsDue(refreshStateTimer))
        {
            refreshStateTimer = 0;
            expeditionManager.SetExpeditionState(ExpeditionState.WAITCLAIM);
        }
    }

    bool IsDue(double time) => time != 0 && Scene.Clock.Now >= time;
}
