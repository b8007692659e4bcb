namespace Vardholm.Client;

/// <summary>
/// Decides which screen is open. Code sets triggers; once a frame, after every update, the first transition that fits them is taken,
/// and the states that are left and entered say so on the bus.
/// </summary>
public sealed class UIStateMachine : Component
{
    /// <summary>The state in which the map lies open and no screen is on it.</summary>
    public const string PlainMap = "NeutralState";

    readonly StateTable table = StateTable.Load();
    readonly Dictionary<string, bool> triggers;
    readonly Dictionary<string, bool> flags;
    readonly Dictionary<string, Place> places = [];
    readonly HashSet<string> set = [];
    Place? current;

    /// <summary>A state or a group, and the group around it.</summary>
    sealed record Place(string Name, Place? Group, FSMBehaviour Behaviour)
    {
        /// <summary>The transitions that can begin here, in the order of the table.</summary>
        public StateTable.Transition[] Ways { get; set; } = [];

        /// <summary>Itself first, then the groups outwards.</summary>
        public IEnumerable<Place> Outwards()
        {
            for (var place = this; place != null; place = place.Group)
                yield return place;
        }
    }

    public UIStateMachine()
    {
        triggers = table.triggers.ToDictionary(t => t.name, t => t.keep);
        flags = table.bools.ToDictionary(b => b.name, b => b.value);
        foreach (var group in table.groups)
            places[group.name] = Make(group, null);
        foreach (var state in table.states)
            places[state.name] = Make(state, state.name);
        foreach (var place in places.Values)
            place.Ways = [.. table.transitions.Where(row => row.from is ["*"] || place.Outwards().Any(p => row.from.Contains(p.Name)))];
    }

    Place Make(StateTable.State from, string? stateName) =>
        new(
            from.name,
            from.group == null ? null : places[from.group],
            new()
            {
                StateName = stateName,
                Screen = from.screen,
                onStateEnterEvents = [.. from.enter.Select(Enum.Parse<FSMEvents.EventsName>)],
                onStateExitEvents = [.. from.exit.Select(Enum.Parse<FSMEvents.EventsName>)],
            }
        );

    /// <summary>The name of the current state; empty before the first step.</summary>
    public string State => current?.Name ?? "";

    /// <summary>The names of everything that can be set and is no condition.</summary>
    public IReadOnlyCollection<string> TriggerNames => triggers.Keys;

    public bool IsInState(string name) => State == name;

    /// <summary>The one that is open.</summary>
    public Screen? Screen => current?.Behaviour.Screen;

    /// <summary>Noted until the next step. The order in which triggers are set has no meaning.</summary>
    public void SetTrigger(string name)
    {
        if (triggers.ContainsKey(name))
            set.Add(name);
        else
            Log.Warning($"The interface knows no trigger \"{name}\"");
    }

    public void ResetTrigger(string name) => set.Remove(name);

    public void SetBool(string name, bool value)
    {
        if (flags.ContainsKey(name))
            flags[name] = value;
        else
            Log.Warning($"The interface knows no condition \"{name}\"");
    }

    protected override void OnSetUp() => Scene.Updated += Step;

    protected override void OnDestroy() => Scene.Updated -= Step;

    void Step()
    {
        if (current == null)
        {
            Enter(places[table.initial], null);
            return;
        }
        var taken = Way(current);
        if (taken != null)
            set.ExceptWith(taken.triggers);
        var target = taken == null ? current : places[taken.to];
        if (target == current && taken?.reenter != true)
        {
            DropMomentary();
            return;
        }
        var left = current;
        var common = left == target ? left.Group : left.Outwards().Skip(1).Intersect(target.Outwards()).FirstOrDefault();
        foreach (var place in left.Outwards().TakeWhile(p => p != common))
            place.Behaviour.OnStateExit();
        // A panel that closes may ask to close once more: that is not meant for the next one.
        DropMomentary();
        Enter(target, common);
    }

    /// <summary>The groups from outside inwards, then the state. Triggers that a listener sets wait for the next step.</summary>
    void Enter(Place target, Place? common)
    {
        current = target;
        foreach (var place in target.Outwards().TakeWhile(p => p != common).Reverse())
            place.Behaviour.OnStateEnter();
    }

    StateTable.Transition? Way(Place from)
    {
        foreach (var row in from.Ways)
            if (Fits(row))
                return row;
        return null;
    }

    bool Fits(StateTable.Transition row)
    {
        foreach (var trigger in row.triggers)
            if (!set.Contains(trigger))
                return false;
        foreach (var (flag, value) in row.when)
            if (flags[flag] != value)
                return false;
        return true;
    }

    void DropMomentary()
    {
        if (set.Count > 0)
            set.RemoveWhere(name => !triggers[name]);
    }
}
