namespace Vardholm.Client;

/// <summary>Tells the player when loading takes longer than a minute, once.</summary>
public sealed class LoadingAlert : Component
{
    public const int TIME_OUT_IN_SEC = 60;
    AlertPush? alertPushInstance;

    /// <summary>The place of the alert.</summary>
    public Widget Layout() => new Stack { Name = "LoadingAlert", Components = [this] };

    public bool IsRunning { get; private set; }

    public void InitAlertTimer()
    {
        if (IsRunning)
            return;
        IsRunning = true;
        Run(Wait);
    }

    public void StopAlertTimer()
    {
        IsRunning = false;
        StopRoutines();
        alertPushInstance?.Node.Destroy();
        alertPushInstance = null;
    }

    public void TimeOut()
    {
        if (alertPushInstance != null)
            return;
        alertPushInstance = new AlertPush { Wait = Again };
        Node.Add(alertPushInstance.Layout());
    }

    /// <summary>A dialog has more to say, and a lost connection too: two at once answer nothing.</summary>
    protected override void OnUpdate() => alertPushInstance?.Node.Active = !hub.popup.PopupIsActive && !hub.uiManager.connectionLost.Active;

    async Task Wait()
    {
        await RealSeconds(TIME_OUT_IN_SEC);
        StopAlertTimer();
        TimeOut();
    }

    void Again()
    {
        StopAlertTimer();
        InitAlertTimer();
    }

    protected override void OnDisable() => IsRunning = false;
}
