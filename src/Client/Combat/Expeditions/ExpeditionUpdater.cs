namespace Vardholm.Client;

/// <summary>
/// Wakes the expedition when its next step is due, and when the hero is home. By the server's clock: he walks on while the machine sleeps.
/// </summary>
public sealed class ExpeditionUpdater : Component
{
    DateTime? refreshStateTimer;

    public ExpeditionUpdater() => expeditionManager = new(this);

    public ExpeditionManager expeditionManager { get; }

    /// <summary>When the next step is due, and when the one before was asked for.</summary>
    public DateTime? nextStep { get; private set; }
    public DateTime lastStep { get; private set; }

    public void InitFromLoadPlayer(MyPlayer.PlayerExpedition? pex)
    {
        ClearRefresh();
        expeditionManager.InitFromLoadPlayer(pex);
    }

    public void SetNextStepDate(TimeSpan timer) => (lastStep, nextStep) = (Utils.dateNow, Utils.dateNow + timer);

    public void RefreshStateIn(TimeSpan timer) => refreshStateTimer = Utils.dateNow + timer;

    public void ClearRefresh() => refreshStateTimer = nextStep = null;

    protected override void OnUpdate()
    {
        if (IsDue(nextStep))
        {
            nextStep = null;
            expeditionManager.IncrementStep();
        }
        if (IsDue(refreshStateTimer))
        {
            refreshStateTimer = null;
            expeditionManager.SetExpeditionState(ExpeditionState.WAITCLAIM);
        }
    }

    static bool IsDue(DateTime? time) => Utils.dateNow >= time;
}
