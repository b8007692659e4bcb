namespace Vardholm.Client;

// What the rest of the client needs of the interface until src/Client/Ui has it.

/// <summary>Named counters, shown as badges on buttons.</summary>
public sealed class VHNotifUI
{
    readonly Dictionary<string, int> counters = [];
    public Action<string, int>? onNotifChange;

    public int this[string name] => counters.GetValueOrDefault(name);

    public int GetNotification(string notificationName) => this[notificationName];

    public void AddNotification(string name, int amount) => SetNotification(name, Math.Max(0, this[name] + amount));

    public void SetNotification(string name, int value)
    {
        counters[name] = value;
        onNotifChange?.Invoke(name, value);
    }
}

/// <summary>Shows a counter on a badge.</summary>
public sealed class NotificationUI : Component
{
    public string notificationName = "";

    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), Begin);

    protected override void OnDestroy() => UIEventManager.StopListening(nameof(FSMEvents.EventsName.LoadComplete), Begin);

    void Begin(string _)
    {
        var counters = GameManager.instance!.notifUI;
        counters.onNotifChange += NotifChange;
        NotifChange(notificationName, counters.GetNotification(notificationName));
    }

    void NotifChange(string name, int value)
    {
        if (name == notificationName && Alive)
            ((Badge)Node).Count = value;
    }
}

/// <summary>Shows its object while a counter is above 0.</summary>
public sealed class chestBtnScript : Component
{
    public string notificationName = "";

    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), Begin);

    protected override void OnDestroy() => UIEventManager.StopListening(nameof(FSMEvents.EventsName.LoadComplete), Begin);

    void Begin(string _)
    {
        var counters = GameManager.instance!.notifUI;
        counters.onNotifChange += NotifChange;
        NotifChange(notificationName, counters.GetNotification(notificationName));
    }

    void NotifChange(string name, int value)
    {
        if (name == notificationName && Alive)
            Node.Active = value > 0;
    }
}

public sealed class PanelSelectorController : Component
{
    public void SelectPanel(string panel) { }
}

public sealed class AudioManager : Component
{
    public void Init() { }

    public void ChangeVolumeMusic(float value) { }

    public void ChangeVolumeSound(float value) { }

    public void MusicMute(bool value) { }

    public void SoundMute(bool value) { }
}

public sealed class ArtworkBundle : Component;

/// <summary>The look of a dialog.</summary>
public enum VHPopUpType
{
    WARNING,
    ERROR,
    PLAYER,
    MONET,
}

public sealed class Popup : Component
{
    public bool PopupIsActive => false;

    public void Init() { }

    public void Set(int code, VHPopupAction action) => Set(Utils.Text($"VH_HTTP_ERROR_{code}"), action);

    public void Set(string msg, string btnYesText, Action? yesCallBack, VHPopUpType visu, string title, bool closeOnExitClick) => Log.Error(msg);

    public void Set(
        string msg,
        string btnYesText,
        string btnNoText,
        Action? yesCallBack,
        Action? noCallBack,
        VHPopUpType visu,
        string title,
        bool closeOnExitClick
    ) => Log.Error(msg);

    public void Set(string message, VHPopupAction action) => Log.Error(message);
}
