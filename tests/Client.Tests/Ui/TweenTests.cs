/*
 * Checks the timing, order and lifetime of tweens as run by VHTweenManager. The constructor adds
 * the manager to the scene, and the static calls that follow use it. Callbacks made by Hear write
 * a name and the curve's value into the heard list, which the tests compare after steps of a tenth
 * of a second. The expected values come from the time since the end of the delay divided by the
 * duration, held at 1.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class TweenTests : IDisposable
{
    readonly TestScene test = new();
    readonly List<string> heard = [];

    public TweenTests() => test.scene.Add(new Node { Name = "VHTweenManager", Components = [new VHTweenManager()] });

    public void Dispose() => test.Dispose();

    /// <summary>Steps of a tenth of a second.</summary>
    void Step(int times = 1)
    {
        for (int i = 0; i < times; i++)
            test.scene.Step(.1);
    }

    VHTween.OnEvent Hear(string name) => v => heard.Add($"{name} {v:0.0}");

    VHTween Add(string name, float duration, float delay = 0) =>
        VHTweenManager.AddTween(Curve.Linear, delay, duration, Hear(name + " starts"), Hear(name), Hear(name + " ends"));

    [Fact]
    public void Starts_after_its_delay_and_ends_with_its_last_update()
    {
        // At .2 seconds the tween is (.2 - .12) / .25 = .32 along, at .3 it is .72, and at .4 it
        // is past the end and reports 1. The start callback gets the same value as the first
        // update.
        Add("a", .25f, .12f);
        Step();
        Assert.Empty(heard);
        Step(4);
        Assert.Equal(["a starts 0.3", "a 0.3", "a 0.7", "a 1.0", "a ends 1.0"], heard);
    }

    [Fact]
    public void One_that_passes_between_two_frames_is_called_once()
    {
        // The negative delay puts the whole tween in the past. It still gets start, update and end
        // in one step, and nothing in the second.
        Add("a", .01f, -5);
        Step(2);
        Assert.Equal(["a starts 1.0", "a 1.0", "a ends 1.0"], heard);
    }

    [Fact]
    public void The_newest_comes_first_and_one_added_meanwhile_waits_for_the_next_frame()
    {
        VHTweenManager.AddSimpleTween(1, _ => heard.Add("old"));
        // The tween is added by an end callback, while the manager is going through its tweens. It
        // has to wait for the second step, where it comes before "old" as the newer one.
        VHTweenManager.AddTween(Curve.Linear, .01f, _ => heard.Add("new"), _ => VHTweenManager.AddSimpleTween(1, _ => heard.Add("later")));
        Step();
        Assert.Equal(["new", "old"], heard);
        Step();
        Assert.Equal(["new", "old", "later", "old"], heard);
    }

    [Fact]
    public void Links_run_as_copies_one_after_the_other()
    {
        var last = VHTween.Simple(.05f, Hear("c"));
        var middle = new VHTween(0, Curve.Linear, .15f, .12f, null, Hear("b"), null);
        // After "a" ends at .1, "b" waits .15 and runs .12: at .3 it is .05 / .12 = .42 along, at
        // .4 it is done, and "c" follows at .5. The tweens passed to Link stay unstarted, as the
        // last check shows.
        VHTweenManager.AddSimpleTween(.05f, Hear("a")).Link(middle.Link(last));
        Step(6);
        Assert.Equal(["a 1.0", "b 0.4", "b 1.0", "c 1.0"], heard);
        Assert.False(middle.hasStarted || last.hasStarted);
    }

    [Fact]
    public void A_destroyed_one_falls_silent_and_a_failing_one_harms_no_other()
    {
        var failures = 0;
        test.scene.Failed = (_, _) => failures++;
        var victim = VHTweenManager.AddTween(Curve.Linear, .3f, Hear("victim"), Hear("victim ends"));
        var other = VHTweenManager.AddSimpleTween(.25f, Hear("other"));
        // The exception is reported once in five steps, so a failing tween is dropped and not
        // tried again.
        VHTweenManager.AddSimpleTween(1, _ => throw new InvalidOperationException());
        // As the newest it runs first, and so silences the victim before its first update; the end
        // callback does not come either.
        VHTweenManager.AddSimpleTween(1, _ => VHTweenManager.DestroyTween(victim));
        Step(5);
        Assert.Equal(["other 0.4", "other 0.8", "other 1.0"], heard);
        Assert.Equal(1, failures);
        // Destroying a tween that has already ended must do no harm.
        VHTweenManager.DestroyTween(other);
        Assert.Equal((0, 1), (victim.id, other.id));
    }

    [Fact]
    public void A_second_manager_removes_its_own_object()
    {
        var second = new Node { Name = "VHTweenManager", Components = [new VHTweenManager()] };
        test.scene.Add(second);
        // The newcomer leaves the scene as soon as it is added, and the first manager goes on
        // running tweens.
        Assert.Null(second.Scene);
        Add("a", 1);
        Step();
        Assert.NotEmpty(heard);
    }
}
