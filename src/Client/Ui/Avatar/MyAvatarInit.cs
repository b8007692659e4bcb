namespace Vardholm.Client;

/// <summary>Keeps an <see cref="Avatar"/> showing the own player.</summary>
public sealed class MyAvatarInit : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), InitAvatar);
        UIEventManager.StartListening(Events.RefreshMyAvatar, InitAvatar);
    }

    protected override void OnDestroy()
    {
        UIEventManager.StopListening(nameof(FSMEvents.EventsName.LoadComplete), InitAvatar);
        UIEventManager.StopListening(Events.RefreshMyAvatar, InitAvatar);
    }

    public void InitAvatar(string _)
    {
        if (GameManager.Data is { } data)
            ((Avatar)Node).Who = data.player.GetAvatar();
    }
}
