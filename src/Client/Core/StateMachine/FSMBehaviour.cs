namespace Vardholm.Client;

/// <summary>Tells the bus that a state of the interface, or a group of states, is entered or left.</summary>
public sealed class FSMBehaviour
{
    public bool verbose;
    public List<FSMEvents.EventsName> onStateEnterEvents = [];
    public List<FSMEvents.EventsName> onStateExitEvents = [];

    /// <summary>None for a group.</summary>
    public string? StateName;

    /// <summary>What the state shows, if it is there for one screen.</summary>
    public Screen? Screen;

    public void OnStateEnter()
    {
        Raise(onStateEnterEvents);
        Raise(Screen?.Opens);
        if (StateName != null)
            UIEventManager.TriggerEvent(Events.CustomMetaDataFSM, StateName);
    }

    public void OnStateExit()
    {
        Raise(Screen?.Closes);
        Raise(onStateExitEvents);
    }

    void Raise(List<FSMEvents.EventsName> events)
    {
        foreach (var name in events)
            Raise(FSMEvents.fsmEvent.GetEvent(name));
    }

    void Raise(string? name)
    {
        if (name == null)
            return;
        UIEventManager.TriggerEvent(name);
        if (verbose)
            Log.Info("Sending event:" + name);
    }
}
