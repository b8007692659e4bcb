/*
 * Drives the static VHTask helpers from a scene with a hub: single tasks, parallel tasks and waits
 * for named answers. Time passes by stepping or waiting on the scene, and a failed loading is read
 * from the main screen's hasThrownError. The constructor steps two frames before each test.
 */
namespace Vardholm.Client.Tests;

public sealed class VHTaskTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public VHTaskTests() => test.Step(2); // the hub's own loading has begun, and ends for want of a server

    public void Dispose() => test.Dispose();

    bool Failed => test.hub.mainScreen.hasThrownError;

    [Fact]
    public void A_single_task_ends_with_its_action_or_with_the_loading()
    {
        Assert.True(VHTask.RunSingleTask(Task.CompletedTask).IsCompleted);

        var action = new TaskCompletionSource();
        var run = VHTask.RunSingleTask(action.Task);
        test.Step(3);
        Assert.False(run.IsCompleted);
        // The exception does not reach the caller: the run still completes successfully, and the
        // message is found in the log.
        action.SetException(new InvalidOperationException("broken step"));
        test.Step(2);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.Contains("broken step", test.log);

        // This task never ends, so only cancelling can finish its run. The new source is made
        // before any frame is stepped, so the run has to notice the cancellation of the source it
        // began with.
        run = VHTask.RunSingleTask(new TaskCompletionSource().Task);
        VHTask.CancelAllTasks();
        VHTask.GenerateNewCancellationSource();
        test.Step(2);
        Assert.True(run.IsCompleted, "A new loading must not keep the old one alive.");
    }

    [Fact]
    public void Parallel_tasks_that_never_end_fail_the_loading_once()
    {
        var run = VHTask.RunParallelizedTasks([Task.CompletedTask, new TaskCompletionSource().Task], hasTimeout: true);
        test.Wait(14.5);
        Assert.False(Failed);
        // 14.5 seconds are still allowed, 15.5 are too many.
        test.Wait(1);
        Assert.True(Failed && run.IsCompleted);
        Assert.Single(test.log, "Parallelized tasks : timeout!");
    }

    [Fact]
    public void Waits_for_a_named_answer()
    {
        Assert.False(VHTask.IsCallBackWaited("unknown"));
        VHTask.AddWaitedCallback("player", false);
        Assert.True(VHTask.IsCallBackWaited("player"));
        VHTask.GotWaitedCallback("player");
        VHTask.AddWaitedCallback("player", false);
        Assert.False(VHTask.IsCallBackWaited("player"), "An answer that has arrived stays arrived.");
        VHTask.RemoveWaitedCallback("player");
        VHTask.AddWaitedCallback("player", false);
        VHTask.CancelAllTasks();
        Assert.False(VHTask.IsCallBackWaited("player"));
    }

    [Theory]
    [InlineData(14, false)]
    [InlineData(15.1, true)]
    public void A_late_answer_fails_the_loading(double seconds, bool fails)
    {
        VHTask.AddWaitedCallback("login", true);
        test.Wait(seconds);
        VHTask.GotAndRemoveWaitedCallback("login");
        // An answer after 14 seconds must also stop the time limit: with these 2 seconds 16 have
        // passed, more than the limit.
        test.Wait(2);
        Assert.Equal(fails, Failed);
    }
}
