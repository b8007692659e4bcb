namespace Vardholm.Client;

/// <summary>On its button, which is shown while soldiers wait to be fetched.</summary>
public sealed class IdleRecruiter : Component
{
    DateTime lastClaimDate;

    TimeSpan deltaTime => Utils.dateNow - lastClaimDate;
    static bool HaveArmies => me.IdleRecruiterAvailable > 0;

    public bool IsAvailable => deltaTime.TotalMilliseconds >= GameSettings.IdleRecruiterClaimTime && HaveArmies;

    protected override void OnSetUp() => UIEventManager.StartListening(Events.IDLE_RECRUITER_UPDATE_CLAIM_DATE, UpdateLastClaimDate, Life);

    /// <summary>Whoever comes back to full barracks is told at once.</summary>
    public void Init()
    {
        UpdateLastClaimDate(me.IdleLastClaim);
        if (IsAvailable)
            OpenPanel();
    }

    void UpdateLastClaimDate(string date)
    {
        if (GameManager.Data == null)
            return;
        lastClaimDate = WireDate.TryRead(date, out var known) ? known : Utils.dateNow;
        Node.Active = IsAvailable;
    }

    static void OpenPanel() => Ways.Open(Screen.IdleRecruiter);
}
