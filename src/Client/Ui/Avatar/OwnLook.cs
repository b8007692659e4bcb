namespace Vardholm.Client;

/// <summary>Shows the own player as soon as the game is loaded, and again after each change.</summary>
public abstract class OwnLook : Component
{
    static readonly string[] occasions = [nameof(FSMEvents.EventsName.LoadComplete), Events.RefreshMyAvatar];

    protected override void OnSetUp()
    {
        foreach (var occasion in occasions)
            UIEventManager.StartListening(occasion, Refresh, Life);
    }

    protected abstract void Show(MyPlayerData player);

    void Refresh(string _)
    {
        if (GameManager.Data is { } data)
            Show(data.player);
    }
}
