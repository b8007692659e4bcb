namespace Vardholm.Client;

/// <summary>The services that an event is meant for.</summary>
public readonly record struct Tracker(bool engineAnalytics, bool gameAnalytics, bool facebook, bool adjust)
{
    public static Tracker All => new(true, true, true, true);

    public static Tracker Build(bool engineAnalytics, bool gameAnalytics, bool facebook, bool adjust) =>
        new(engineAnalytics, gameAnalytics, facebook, adjust);
}
