namespace Vardholm.Client;

/// <summary>The states of the interface as data: what stands in Data/UIStateMachine.json, and the ways to each <see cref="Screen"/>.</summary>
public sealed class StateTable
{
    public string initial = "";
    public Trigger[] triggers = [];
    public Flag[] bools = [];
    public State[] groups = [];
    public State[] states = [];
    public Transition[] transitions = [];

    /// <summary>What counts only when no screen is asked for.</summary>
    public Transition[] afterScreens = [];

    /// <summary>One that is not kept is lost at the end of a step that had no use for it.</summary>
    public sealed class Trigger
    {
        public string name = "";
        public bool keep;
    }

    public sealed class Flag
    {
        public string name = "";
        public bool value;
    }

    /// <summary>A state, or a group of states that may lie in another group.</summary>
    public sealed class State
    {
        public string name = "";
        public string? group;
        public string[] enter = [];
        public string[] exit = [];

        /// <summary>Said to open after the other events, and to close before them.</summary>
        public Screen? screen;
    }

    /// <summary>From any of some states or groups ("*": from everywhere), when all triggers are set and the conditions hold.</summary>
    public sealed class Transition
    {
        public string[] from = [];
        public string[] triggers = [];
        public string to = "";
        public Dictionary<string, bool> when = [];

        /// <summary>Leaves and enters the state again when it is the current one.</summary>
        public bool reenter;
    }

    public static StateTable Load()
    {
        var table = Json.Read<StateTable>(Assets.Bytes("UIStateMachine"));
        table.triggers = [.. table.triggers, .. Screen.All.Select(screen => new Trigger { name = screen.Trigger, keep = true })];
        table.states = [.. table.states, .. Screen.All.Select(Open)];
        table.transitions = [.. table.transitions, .. Screen.All.SelectMany(FromMap), .. Screen.All.Select(FromElsewhere), .. table.afterScreens];
        return table;
    }

    static State Open(Screen screen) =>
        new()
        {
            name = screen.State,
            group = "Screen",
            enter = screen.HidesMap ? [nameof(FSMEvents.EventsName.HideMap)] : [],
            exit = screen.HidesMap ? [nameof(FSMEvents.EventsName.ShowMap)] : [],
            screen = screen,
        };

    /// <summary>On the screen itself the trigger is used up, or it would open once more.</summary>
    static Transition[] FromMap(Screen screen) =>
        screen.Waits
            ? [Way([screen.State], screen), Way([UIStateMachine.PlainMap], screen, when: new() { [Flags.InTuto] = false })]
            : [Way([UIStateMachine.PlainMap, "CityAction", screen.State], screen)];

    /// <summary>
    /// What is open must be told to close. After the winners of a season comes what waits, without the map between them: there something else
    /// would open first.
    /// </summary>
    static Transition FromElsewhere(Screen screen) =>
        screen.Waits
            ? Way(
                [UIStateMachine.PlainMap, "CityAction", "Screen", "EndSeasonPodium"],
                screen,
                [Triggers.ExitClick],
                new() { [Flags.Reward] = false }
            )
            : Way(["RewardReveal", "Screen"], screen, [Triggers.ExitClick]);

    static Transition Way(string[] from, Screen screen, string[]? triggers = null, Dictionary<string, bool>? when = null) =>
        new()
        {
            from = from,
            triggers = [.. triggers ?? [], screen.Trigger],
            to = screen.State,
            when = when ?? [],
        };
}
