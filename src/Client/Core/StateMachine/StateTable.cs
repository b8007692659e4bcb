namespace Vardholm.Client;

/// <summary>The states of the interface as data: what stands in Data/UIStateMachine.json.</summary>
public sealed class StateTable
{
    public string initial = "";
    public Trigger[] triggers = [];
    public Flag[] bools = [];
    public State[] groups = [];
    public State[] states = [];
    public Transition[] transitions = [];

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

    public static StateTable Load() => Json.Read<StateTable>(Assets.Bytes("UIStateMachine"));
}
