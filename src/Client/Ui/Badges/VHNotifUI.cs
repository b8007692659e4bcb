namespace Vardholm.Client;

/// <summary>The numbers on the badges, by the names of <see cref="Badges"/>. Their owners rebuild them at each start.</summary>
public sealed class VHNotifUI
{
    readonly Dictionary<string, int> notifications = [];

    /// <summary>Told of every write, also when the number stays the same.</summary>
    public Action<string, int>? onNotifChange;

    public int GetNotification(string notificationName) => notifications.GetValueOrDefault(notificationName);

    public void SetNotification(string notificationName, int notif)
    {
        notifications[notificationName] = notif;
        onNotifChange?.Invoke(notificationName, notif);
    }

    /// <summary>Never goes below 0.</summary>
    public void AddNotification(string notificationName, int notif) =>
        SetNotification(notificationName, Math.Max(0, GetNotification(notificationName) + notif));
}
