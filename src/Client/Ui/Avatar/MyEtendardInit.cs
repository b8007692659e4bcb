namespace Vardholm.Client;

/// <summary>Keeps a <see cref="Banner"/> showing the own player's.</summary>
public sealed class MyEtendardInit : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), InitEtendard);
        UIEventManager.StartListening(Events.RefreshMyAvatar, InitEtendard);
    }

    protected override void OnDestroy()
    {
        UIEventManager.StopListening(nameof(FSMEvents.EventsName.LoadComplete), InitEtendard);
        UIEventManager.StopListening(Events.RefreshMyAvatar, InitEtendard);
    }

    public void InitEtendard(string _)
    {
        if (GameManager.Data is { } data)
            ((Banner)Node).Standard = data.player.GetStandard();
    }
}
