/*
 * Pins down how the event bus delivers: in order of registration, at once, and with one failure
 * kept from the other listeners. The tests call static methods of UIEventManager, which work on
 * the bus in the current TestScene, so the scene has to exist first and is disposed after each
 * test. Listeners write to heard, whose order is what most tests compare.
 */
namespace Vardholm.Client.Tests;

public sealed class UIEventManagerTests : IDisposable
{
    readonly TestScene test = new();
    readonly List<string> heard = [];

    public void Dispose() => test.Dispose();

    [Fact]
    public void Calls_listeners_in_order_with_the_value()
    {
        UIEventManager.StartListening("A", v => heard.Add("first " + v));
        UIEventManager.StartListening("A", v => heard.Add("second " + v));
        UIEventManager.TriggerEvent("A", "x");
        UIEventManager.TriggerEvent("a", "other letter case");
        Assert.Equal(["first x", "second x"], heard);
    }

    [Fact]
    public void Removes_every_registration_of_a_method_by_a_fresh_delegate()
    {
        UIEventManager.StartListening("A", heard.Add);
        UIEventManager.StartListening("A", heard.Add);
        // Each use of heard.Add creates a new delegate, but delegates with the same target and
        // method are equal. One call therefore removes both registrations.
        UIEventManager.StopListening("A", heard.Add);
        UIEventManager.TriggerEvent("A");
        Assert.Empty(heard);
    }

    [Fact]
    public void Changes_made_during_a_delivery_count_from_the_next_one()
    {
        // In the first delivery Once removes itself and adds a listener, yet "last" is still
        // called and "new" is not. The second delivery gives "last" and "new", since the addition
        // goes to the end.
        void Once(string value)
        {
            heard.Add("once");
            UIEventManager.StopListening("A", Once);
            UIEventManager.StartListening("A", _ => heard.Add("new"));
        }
        UIEventManager.StartListening("A", Once);
        UIEventManager.StartListening("A", _ => heard.Add("last"));
        UIEventManager.TriggerEvent("A");
        UIEventManager.TriggerEvent("A");
        Assert.Equal(["once", "last", "last", "new"], heard);
    }

    [Fact]
    public void Inner_events_are_delivered_before_the_outer_one_goes_on()
    {
        UIEventManager.StartListening("A", _ => UIEventManager.TriggerEvent("B"));
        UIEventManager.StartListening("A", _ => heard.Add("outer"));
        UIEventManager.StartListening("B", _ => heard.Add("inner"));
        UIEventManager.TriggerEvent("A");
        Assert.Equal(["inner", "outer"], heard);
    }

    [Fact]
    public void A_failing_listener_is_reported_and_the_others_still_hear()
    {
        var failures = new List<string>();
        // The exception goes to the scene's Failed handler and not to the caller of TriggerEvent,
        // so x still arrives.
        test.scene.Failed = (_, e) => failures.Add(e.Message);
        UIEventManager.StartListening("A", _ => throw new InvalidOperationException("broken"));
        UIEventManager.StartListening("A", heard.Add);
        UIEventManager.TriggerEvent("A", "x");
        Assert.Equal(["broken", "x"], failures.Concat(heard));
    }

    [Fact]
    public void Ignores_unknown_names_and_logs_missing_ones()
    {
        UIEventManager.TriggerEvent("never registered");
        UIEventManager.StopListening("never registered", heard.Add);
        // A name that nobody registered is passed over silently; only null writes to the log. The
        // message really has two blanks.
        UIEventManager.TriggerEvent(null);
        Assert.Equal(["Missing FSM  Event"], test.log);
    }

    [Fact]
    public void A_second_bus_goes_away()
    {
        var second = test.Add(new UIEventManager());
        // The scene already has a bus, so the second one is taken out again and the first keeps
        // its listeners working.
        Assert.Null(second.Scene);
        UIEventManager.StartListening("A", heard.Add);
        UIEventManager.TriggerEvent("A", "x");
        Assert.Equal(["x"], heard);
    }
}
