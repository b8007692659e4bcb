/*
 * Drives a Scene by hand, its time moving by the seconds given to Step, and checks what its
 * components go through. Teller writes its lifecycle callbacks into the list told and hands
 * routine, update, focus and draw to delegates of the test. It also opens the protected Seconds,
 * Animate and After of Component to the outside. Told joins the entries and empties the list, so
 * an assertion sees just what came since the last call.
 */
namespace Vardholm.Engine.Tests;

public class SceneTests
{
    readonly Scene scene = new(new Clock());
    readonly List<string> told = [];

    sealed class Teller(string name, List<string> told) : Component
    {
        /// <summary>
        /// Started through Run at every enabling. It is given the Teller itself, because a lambda
        /// in the initializer has no other way to reach Wait, Change or Scene.
        /// </summary>
        public Func<Teller, Task>? Routine { get; init; }
        public Action? Updating { get; init; }

        /// <summary>Called from outside the frame.</summary>
        public Action? Seen { get; init; }

        void Tell(string what) => told.Add($"{name} {what}");

        protected override void OnSetUp() => Tell("set up");

        protected override void OnCreate() => Tell("create");

        protected override void OnEnable()
        {
            Tell("enable");
            if (Routine != null)
                Run(() => Routine(this));
        }

        protected override void OnStart() => Tell("start");

        protected override void OnUpdate() => Updating?.Invoke();

        protected override void OnFocus(bool on) => Seen?.Invoke();

        protected override void OnDraw() => Seen?.Invoke();

        protected override void OnDisable() => Tell("disable");

        protected override void OnDestroy() => Tell("destroy");

        protected override void OnQuit() => Tell("quit");

        public Task Wait(double seconds) => Seconds(seconds);

        public Task Change(Action<float> step) => Animate(1, Ease.Linear, step);

        /// <summary>
        /// Unlike a wait inside Routine, this outlives the hiding of its component: the action
        /// still comes when its second is over.
        /// </summary>
        public void Later(Action action) => After(1, action);
    }

    string Told()
    {
        var all = string.Join(", ", told);
        told.Clear();
        return all;
    }

    [Fact]
    public void Callbacks_come_once_and_in_order_for_the_whole_tree()
    {
        var child = new Node { Active = false, Components = [new Teller("b", told)] };
        scene.Add(new Node { Components = [new Teller("a", told)], Children = [child] });
        // Add sets up the inactive child too, but holds back its create and enable until it is
        // active; start waits for the first Step, even for the parent.
        Assert.Equal("a set up, b set up, a create, a enable", Told());
        scene.Step(.1);
        child.Active = true;
        scene.Step(.1);
        Assert.Equal("a start, b create, b enable, b start", Told());
        // Off and on again within one frame still tells both, while create and start do not come a
        // second time.
        child.Active = false;
        child.Active = true;
        scene.Step(.1);
        Assert.Equal("b disable, b enable", Told());
        scene.Quit();
        // Quitting goes through the whole tree once per callback, parent before child, so no
        // component is disabled before the last one has heard of the quit.
        Assert.Equal("a quit, b quit, a disable, b disable, a destroy, b destroy", Told());
        Assert.Null(child.Scene);
    }

    [Fact]
    public void A_hidden_component_ends_its_routines_and_tidies_up()
    {
        var teller = new Teller("a", told)
        {
            Routine = async self =>
            {
                // Hiding comes after .5 of the 1 second, so the wait has to end by throwing:
                // finally runs and "never" is not reached.
                try
                {
                    await self.Wait(1);
                    told.Add("never");
                }
                finally
                {
                    told.Add("tidy");
                }
            },
        };
        var node = new Node { Components = [teller] };
        scene.Add(node);
        teller.Later(() => told.Add("later"));
        scene.Step(.5);
        node.Active = false;
        // Empties the list after the hiding, so "tidy" in the next assertion proves that the
        // finally block runs in the following Step and not inside the setter of Active.
        Told();
        scene.Step(.1);
        Assert.Equal("tidy", Told());
        // The clock goes .5, .6, 1.6: at .6 the action due at 1 is still outstanding, at 1.6 it
        // has come.
        scene.Step(1);
        Assert.Equal("later", Told());
    }

    [Fact]
    public void An_animation_ends_exactly_at_one_and_stands_still_with_the_clock()
    {
        var steps = new List<float>();
        scene.Add(new Node { Components = [new Teller("a", told) { Routine = self => self.Change(steps.Add) }] });
        scene.Step(.4);
        scene.Clock.Scale = 0;
        scene.Step(9);
        scene.Clock.Scale = 1;
        scene.Step(.4);
        scene.Step(.4);
        // One value at the start and one per Step: 0, then .4, again .4 because nine seconds at
        // scale 0 add nothing, then .8, and 1.2 is held to 1. Rounding takes out the error of
        // adding floats.
        Assert.Equal([0, .4f, .4f, .8f, 1], steps.Select(s => MathF.Round(s, 3)));
    }

    [Fact]
    public void One_that_fails_does_not_keep_the_others_from_running()
    {
        // Set before Add, since adding already enables the component and so calls Run with the
        // failing routine.
        scene.Failed = (_, e) => told.Add(e.Message);
        // Failing gets a list of its own, so its lifecycle entries stay out of told and just the
        // messages from Failed are compared.
        Teller Failing(string name) =>
            new(name, [])
            {
                Updating = () => throw new InvalidOperationException(name),
                Routine = _ => throw new InvalidOperationException("routine"),
            };
        scene.Add(new Node { Components = [Failing("a"), new Teller("b", []) { Updating = () => told.Add("fine") }] });
        scene.Step(.1);
        Assert.Equal("routine, a, fine", Told());
    }

    [Fact]
    public void Work_comes_back_to_the_frame()
    {
        int thread = 0;
        var node = new Node
        {
            Components =
            [
                new Teller("a", [])
                {
                    Routine = async self =>
                    {
                        await self.Scene.Work(() => 1);
                        thread = Environment.CurrentManagedThreadId;
                    },
                },
            ],
        };
        scene.Add(node);
        // Thread.Sleep gives the background work time, Step lets the routine go on. The limit of
        // 5000 rounds turns a lost continuation into a failed assertion, with thread still 0,
        // instead of an endless loop.
        for (int i = 0; i < 5000 && thread == 0; i++)
        {
            Thread.Sleep(1);
            scene.Step(.01);
        }
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void Routines_tidy_up_at_the_end_of_the_program()
    {
        async Task Work(Teller self)
        {
            try
            {
                await self.Wait(9);
            }
            finally
            {
                told.Add("tidied");
            }
        }
        scene.Add(new Node { Components = [new Teller("a", told) { Routine = Work }] });
        scene.Step(.1);
        scene.Quit();
        // The last entry, so the finally block runs after the disable and destroy entries, and
        // within Quit itself, as no Step follows.
        Assert.Equal("tidied", told[^1]);
    }

    /// <summary>Whoever drives the scene from outside goes on; the old tree never does, not even when its answers come at last.</summary>
    [Fact]
    public async Task A_renewed_scene_knows_nothing_of_the_old_tree()
    {
        // Stays open until the renewal is over, so the old routines are still waiting when their
        // tree is destroyed.
        var answer = new TaskCompletionSource();
        // Handlers of the scene's own event belong to the old tree as well: after Renew this entry
        // must not turn up again.
        scene.Updated += () => told.Add("old updated");
        scene.Add(
            new Node
            {
                Components =
                [
                    new Teller("old", told)
                    {
                        Routine = async _ =>
                        {
                            await answer.Task;
                            told.Add("old answered");
                        },
                    },
                    new Teller("waiting", told)
                    {
                        Routine = async _ =>
                        {
                            await scene.Until(() => answer.Task.IsCompleted);
                            told.Add("old waited");
                        },
                        Seen = async () =>
                        {
                            // Seen is an Action, so this lambda is async void and runs outside
                            // Run, started by Focus and by Draw. Its continuation must be dropped
                            // all the same.
                            await answer.Task;
                            told.Add("old seen");
                        },
                    },
                    new Teller("next", told)
                    {
                        Updating = async () =>
                        {
                            await scene.Until(() => true);
                            told.Add("old went on");
                        },
                    },
                ],
            }
        );
        // Started outside any component, so its wait must survive the renewal that ends those of
        // the old tree.
        var onlooker = Watch();
        scene.Step(.1);
        scene.Focus(true);
        scene.Draw();
        Told();
        scene.Renew(() => scene.Add(new Node { Name = "new", Components = [new Teller("new", told)] }));
        scene.Step(.1);
        Assert.Equal(
            "old disable, waiting disable, next disable, old destroy, waiting destroy, next destroy, new set up, new create, new enable, new start",
            Told()
        );
        // Now the old awaits could go on; three steps give them the chance, and the empty result
        // shows that none did.
        answer.SetResult();
        for (int i = 0; i < 3; i++)
            scene.Step(.1);
        Assert.Equal("", Told());
        // With a timeout of zero WaitAsync throws unless the task is already complete, so Watch
        // must have seen the new tree during the steps above.
        await onlooker.WaitAsync(TimeSpan.Zero);

        async Task Watch()
        {
            await scene.Until(() => true);
            // The pattern is false for null too, so a moment without any Teller just prolongs the
            // wait.
            await scene.Until(() => scene.First<Teller>() is { Node.Name: "new" });
        }
    }
}
