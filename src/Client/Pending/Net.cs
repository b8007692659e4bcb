namespace Vardholm.Client;

// What the hub needs of the realtime channel and the session sync until src/Client/Net has them.

public sealed class VHSocket : Component
{
    public bool isOpen { get; private set; }

    public void Open() => isOpen = true;

    public void Disconnect() => isOpen = false;
}

public sealed class DataService(GameManager hub)
{
    public void SyncDate(long dateTicksServeur) => Utils.spanDiff = Utils.FromMilliSec(dateTicksServeur) - hub.Scene.Clock.Utc;

    public Task SyncAllData(Action? callback = null)
    {
        callback?.Invoke();
        return Task.CompletedTask;
    }

    public Task SyncMovementsFrom(MultiMovementData[] movements) => Task.CompletedTask;
}
