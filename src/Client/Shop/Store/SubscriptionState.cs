namespace Vardholm.Client;

public enum SubscriptionState
{
    /// <summary>The store has no receipt for it.</summary>
    Never,
    FreeTrial,
    Running,
    Ended,
}
