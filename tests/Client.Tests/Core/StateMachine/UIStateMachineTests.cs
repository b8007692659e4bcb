/*
 * Drives the UI state machine along the flows in the embedded Flows.txt and checks the state and
 * the events after each step. The constructor adds the machine to a scene and records the state
 * machine's events from UIEventManager in raised. GoTo brings the machine to the flow's start,
 * then Set gives it the inputs of one line and steps the scene once. Further tests check state
 * names, triggers set during a step, and that the state table agrees with the constants in code.
 */
using System.Reflection;

namespace Vardholm.Client.Tests;

public sealed class UIStateMachineTests : IDisposable
{
    static readonly string[] clicks = [Triggers.ClickOnCity, Triggers.ClickOnMyCity, Triggers.ClickOnEnemyCity, Triggers.ClickOnMarauder];

    /// <summary>How to come from the map to where some flows begin.</summary>
    static readonly Dictionary<string, string> ways = new()
    {
        ["NeutralState"] = "",
        ["CityInfoPanelOpen"] = "OpenCityInformation",
        ["ConfirmAttack"] = "ClickOnMyCity, AttackButton, ClickOnCity, ",
        ["OpenAchievement"] = "OpenAchievementPanel",
        ["OpenClan"] = "OpenClanPanel",
        ["OpenPlayerSheet"] = "OpenPlayerSheetPanel",
        ["OpenReports"] = "OpenRapportCombat",
        ["OpenShop"] = "OpenShopPanel",
    };

    readonly TestScene test = new();
    readonly UIStateMachine machine = new();
    readonly List<string> raised = [];

    public UIStateMachineTests()
    {
        test.Add(machine);
        foreach (var name in FSMEvents.fsmEvent.Events.Values)
            UIEventManager.StartListening(name, _ => raised.Add(name));
        // Triggers wait until they are used or reset, so an old click could otherwise fire in a
        // later state. Level is spared here, and the next listener drops only the city clicks.
        UIEventManager.StartListening("ClearFSMTrigger", _ => Reset(machine.TriggerNames.Where(name => name != Triggers.Level)));
        UIEventManager.StartListening("ClearCityClick", _ => Reset(clicks));
    }

    public void Dispose() => test.Dispose();

    void Reset(IEnumerable<string> names)
    {
        foreach (var name in names)
            machine.ResetTrigger(name);
    }

    void Set(string inputs)
    {
        // A word such as Reward=true sets a flag, and a word without = sets a trigger. An empty
        // text sets nothing but still makes a step.
        foreach (var input in inputs.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (input.Split('=') is [var flag, var value])
                machine.SetBool(flag, value == "true");
            else
                machine.SetTrigger(input);
        // Cleared just before the step, so that raised holds the events of this step alone.
        raised.Clear();
        test.Step();
    }

    void GoTo(string start)
    {
        // The start "nothing" leaves the machine before its first step, which leads to Loading.
        if (start == "nothing")
            return;
        test.Step();
        if (start == "Loading")
            return;
        Set(Triggers.LoadComplete);
        // Loaded leads on to NeutralState without any input, hence the empty step.
        test.Step();
        // A start state needs an entry in ways, or the lookup throws. The comma at the end of
        // ConfirmAttack's entry yields an empty input, and so one more step.
        foreach (var inputs in ways[start].Split(", "))
            Set(inputs);
        Assert.Equal(start, machine.State);
    }

    public static TheoryData<string, string[]> Flows()
    {
        using var text = new StreamReader(Assembly.GetExecutingAssembly().GetManifestResourceStream("Flows.txt")!);
        var flows = new TheoryData<string, string[]>();
        // Text before the first line break followed by a bracket is dropped, so a flow's heading
        // must not be the first line of the resource.
        foreach (var flow in text.ReadToEnd().Split("\n[").Skip(1))
        {
            var lines = flow.Split('\n', StringSplitOptions.RemoveEmptyEntries);
            flows.Add(lines[0].TrimEnd(']'), lines[1..]);
        }
        return flows;
    }

    [Theory]
    [MemberData(nameof(Flows))]
    public void A_way_through_the_screens_raises_its_events(string name, string[] lines)
    {
        GoTo(lines[0].Replace("start ", ""));
        foreach (var line in lines.Skip(1))
        {
            // A line reads "inputs> State: events", and only the inputs are taken from it. The
            // rest is checked by building the same line from the machine and comparing the whole.
            var parts = line.Split('>', ':');
            Set(parts[0]);
            // Trim removes the blank left after the colon when no event was raised. The flow's
            // name is on both sides to show up in a failure.
            Assert.Equal($"{name}: {line.Trim()}", $"{name}: {parts[0]}> {machine.State}: {string.Join(' ', raised)}".Trim());
        }
    }

    [Fact]
    public void A_state_tells_its_name_even_when_it_raises_nothing_else()
    {
        var names = test.Hear(Events.CustomMetaDataFSM);
        GoTo("NeutralState");
        Set("Reward=true");
        Assert.Equal(["Loading", "Loaded", "NeutralState", "RewardReveal"], names);
        Assert.Empty(raised);
    }

    [Fact]
    public void Triggers_set_by_listeners_wait_for_the_next_step()
    {
        GoTo("NeutralState");
        // The listener runs while the step into OpenShop is under way. Its trigger must not be
        // used in that same step, or the shop would close at once.
        UIEventManager.StartListening("OpenShopPanel", _ => machine.SetTrigger(Triggers.ExitClick));
        Set(Screen.Shop);
        Assert.True(machine.IsInState("OpenShop"));
        Set("");
        Assert.True(machine.IsInState("NeutralState"));
    }

    [Fact]
    public void An_unknown_trigger_is_logged_and_ignored()
    {
        machine.SetTrigger("OpenSesame");
        Assert.Contains(test.log, line => line.Contains("OpenSesame"));
    }

    [Fact]
    public void The_table_holds_together()
    {
        var table = StateTable.Load();
        string[] places = [.. table.states.Concat(table.groups).Select(s => s.name)];
        Assert.Equal(
            Constants(typeof(Triggers)).Concat(Screen.All.Select(screen => screen.Trigger)).Order(),
            table.triggers.Select(t => t.name).Order()
        );
        Assert.Equal(Constants(typeof(Flags)), table.bools.Select(b => b.name).Order());
        // A transition may start from a state, a group or "*", but it must end in a state.
        Assert.Empty(table.transitions.SelectMany(t => t.from).Except([.. places, "*"]));
        Assert.Empty(table.transitions.Select(t => t.to).Except([.. table.states.Select(s => s.name)]));
        Assert.Empty(table.transitions.SelectMany(t => t.triggers).Except([.. machine.TriggerNames]));
    }

    /// <summary>
    /// GetRawConstantValue throws for a field that is not a constant, so Triggers and Flags may
    /// have only string constants as public fields.
    /// </summary>
    static IEnumerable<string> Constants(Type type) => type.GetFields().Select(f => (string)f.GetRawConstantValue()!).Order();
}
