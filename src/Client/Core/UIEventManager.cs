namespace Vardholm.Client;

/// <summary>
/// The bus of named events between screens and services. It only says that something happened: state lives in the model.
/// Without a bus in the scene every operation does nothing.
/// </summary>
public sealed class UIEventManager : Component
{
    public static UIEventManager? eventManager;

    public readonly Dictionary<string, UIEvent> EventDictionnary = [];

    public static UIEventManager? instance
    {
        get
        {
            if (eventManager == null && GameManager.instance is { verbose: true })
                Log.Info("There need to be at least one active Eventmanager.");
            return eventManager;
        }
    }

    public static void StartListening(string eventName, Action<string> listener)
    {
        if (instance is not { } bus)
            return;
        if (!bus.EventDictionnary.TryGetValue(eventName, out var known))
            bus.EventDictionnary[eventName] = known = new();
        known.AddListener(listener);
    }

    /// <summary>Listens until the token ends: a component gives its Life or WhileShown.</summary>
    public static void StartListening(string eventName, Action<string> listener, CancellationToken until)
    {
        StartListening(eventName, listener);
        until.Register(() => StopListening(eventName, listener));
    }

    public static void StopListening(string eventName, Action<string> listener)
    {
        if (instance?.EventDictionnary.TryGetValue(eventName, out var known) == true)
            known.RemoveListener(listener);
    }

    public static void StartListening((string Event, Action<string> Listener)[] all, CancellationToken until)
    {
        foreach (var (name, listener) in all)
            StartListening(name, listener, until);
    }

    public static void TriggerEvent(string? eventName, string eventValue = "")
    {
        if (instance is not { } bus)
            return;
        if (eventName == null)
            Log.Info("Missing FSM  Event");
        else if (bus.EventDictionnary.TryGetValue(eventName, out var known))
            known.Invoke(eventValue, bus.Scene.Failed);
    }

    // Hidden objects already listen while the scene is being set up, so the bus must not wait until it is shown.
    protected override void OnSetUp() => eventManager ??= this;

    protected override void OnCreate()
    {
        if (eventManager != this)
            Node.Destroy();
    }

    protected override void OnDestroy()
    {
        if (eventManager == this)
            eventManager = null;
    }
}
