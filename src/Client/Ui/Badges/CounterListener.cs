namespace Vardholm.Client;

/// <summary>Follows one counter, also while its object is hidden.</summary>
public abstract class CounterListener : Component
{
    VHNotifUI? counters;

    public string notificationName = "";

    /// <summary>Counters that are added to it: a button has one corner for all that waits behind it.</summary>
    public string[] also = [];

    /// <summary>The counter's value, at the start and after each change.</summary>
    protected abstract void Show(int value);

    // The hub comes last into the scene, so the counters are there in the next frame.
    protected override void OnSetUp() =>
        After(
            0,
            () =>
            {
                counters = GameManager.instance?.notifUI;
                if (counters == null)
                    return;
                counters.onNotifChange += NotifChange;
                ShowSum();
            }
        );

    protected override void OnDestroy()
    {
        if (counters != null)
            counters.onNotifChange -= NotifChange;
    }

    void NotifChange(string name, int _)
    {
        if (name == notificationName || also.Contains(name))
            ShowSum();
    }

    void ShowSum() => Show(also.Append(notificationName).Sum(counters!.GetNotification));
}
