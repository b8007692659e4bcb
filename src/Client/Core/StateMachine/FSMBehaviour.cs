namespace Vardholm.Client;

/// <summary>Tells the bus that a state of the interface, or a group of states, is entered or left.</summary>
public sealed class FSMBehaviour
{
    public bool verbose;
    public List<FSMEvents.EventsName> onStateEnterEvents = [];
    public List<FSMEvents.EventsName> onStateExitEvents = [];

    /// <summary>None for a group.</summary>
    public string? StateName;

    public void OnStateEnter()
    {
        Raise(onStateEnterEvents);
        if (StateName != null)
            UIEventManager.TriggerEvent(Events.CustomMetaDataFSM, StateName);
    }

    public void OnStateExit() => Raise(onStateExitEvents);

    void Raise(List<FSMEvents.EventsName> events)
    {
        foreach (var name in events)
        {
            UIEventManager.TriggerEvent(FSMEvents.fsmEvent.GetEvent(name));
            if (verbose)
                Log.Info("Sending event:" + name);
        }
    }
}
