namespace Vardholm.Client;

/// <summary>Where events go that tell how the game is played. Only <see cref="VHTrackingManager"/> speaks to it, and only with the player's consent.</summary>
public interface IAnalytics
{
    /// <param name="service">The one that the event is for.</param>
    void Event(string service, string name, params IReadOnlyList<(string Key, object Value)> values);
}
