namespace Vardholm.Client;

/// <summary>The tutorial stops an army on its way, and time itself while the player looks elsewhere.</summary>
public sealed partial class ArmyMovementMono
{
    bool isWaiting,
        stoppedTime;
    DateTime waitingDate;

    public bool isMovementPause => isWaiting;

    /// <summary>Stops the army, or lets it go on.</summary>
    void Decelerate(string tutorialAttackId)
    {
        if (!Node.Active || tutorialAttackId != id)
            return;
        isWaiting = !isWaiting;
        nextTimer = default;
        if (isWaiting)
        {
            waitingDate = Utils.dateNow;
            return;
        }
        var stood = Utils.dateNow - waitingDate;
        (startDate, endDate) = (startDate + stood, endDate + stood);
    }

    protected override void OnFocus(bool on)
    {
        if (hub.gameInfo.IsInOnboardingTutorial || stoppedTime)
            StopTime(!on);
    }

    void StopTime(bool stop)
    {
        stoppedTime = stop;
        Scene.Clock.Scale = stop ? 0 : 1;
    }

    protected override void OnDisable()
    {
        crowd?.Leave(this);
        info.Opacity = 0;
        if (stoppedTime)
            StopTime(false);
    }
}
