namespace Vardholm.Client;

/// <summary>Shows a screen on one event of the interface's states and hides it on another.</summary>
public sealed class Door(string opens, string closes) : Component
{
    public Door(Screen screen)
        : this(screen.Opens, screen.Closes) { }

    public Door(FSMEvents.EventsName opens, FSMEvents.EventsName closes)
        : this($"{opens}", $"{closes}") { }

    /// <summary>No fade: what closes itself while it fades would close the next screen too.</summary>
    public bool AtOnce { get; init; }

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(opens, Open, Life);
        UIEventManager.StartListening(closes, Close, Life);
    }

    void Open(string _)
    {
        if (AtOnce)
            Node.Active = true;
        else
            ((Widget)Node).Opens();
    }

    void Close(string _)
    {
        if (AtOnce)
            Node.Active = false;
        else if (Node.Active)
            ((Widget)Node).Closes();
    }
}
