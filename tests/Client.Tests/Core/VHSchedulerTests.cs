/*
 * Checks when scheduled callbacks fire, and how slots are removed, moved and repeated. Each
 * callback adds its name to one shared list, which the tests compare after stepping frames or
 * letting time pass. xUnit builds a new instance for each test, so the list starts empty, and the
 * scene is created before the scheduler is fetched.
 */
namespace Vardholm.Client.Tests;

public sealed class VHSchedulerTests : IDisposable
{
    readonly TestScene test = new();
    readonly List<string> fired = [];
    readonly VHScheduler scheduler = VHScheduler.GetInstance()!;

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Counts the date from TestScene.Start, so negative seconds give one already past. The
    /// returned slot is what ScheduleOut and Reschedule take.
    /// </summary>
    SlotPlanning At(double seconds, string name, string tag = VHScheduler.noTag) =>
        scheduler.ScheduleIn(() => fired.Add(name), TestScene.Start.AddSeconds(seconds), tag);

    [Fact]
    public void Fires_in_the_order_of_dates_and_then_of_scheduling()
    {
        At(2, "late");
        At(1, "first");
        At(1, "second");
        // Scheduled last but dated earliest, so it must overtake the other three.
        At(-60, "past");
        test.Step();
        Assert.Equal(["past"], fired);
        test.Wait(1);
        Assert.Equal(["past", "first", "second"], fired);
        test.Wait(1);
        Assert.Equal(["past", "first", "second", "late"], fired);
    }

    [Fact]
    public void A_repeat_catches_up_once_a_frame_and_ends()
    {
        // Ten minutes late with a 60 second interval, yet one frame fires it once. Five more
        // frames bring the total to three: the first call and its two repeats.
        scheduler.ScheduleIn(() => fired.Add("x"), TestScene.Start.AddMinutes(-10), VHScheduler.noTag, 60, 2);
        test.Step();
        Assert.Single(fired);
        test.Step(5);
        Assert.Equal(3, fired.Count);
    }

    [Fact]
    public void A_callback_may_remove_what_is_due_with_it()
    {
        scheduler.ScheduleIn(() => scheduler.ClearAllSchedule(), TestScene.Start);
        At(0, "never");
        test.Step(2);
        Assert.Empty(fired);
    }

    [Fact]
    public void Removes_by_slot_and_by_tag()
    {
        scheduler.ScheduleOut(At(0, "out"));
        At(0, "tagged", "tag");
        At(0, "stays");
        scheduler.DeleteAllEventFromTag("tag");
        test.Step();
        Assert.Equal(["stays"], fired);
    }

    [Fact]
    public void Only_a_planned_slot_can_be_moved()
    {
        var slot = At(0, "moved");
        scheduler.Reschedule(slot, TestScene.Start.AddSeconds(5));
        // This second move with the same slot has no effect; otherwise "moved" would fire within
        // the first 4 seconds.
        scheduler.Reschedule(slot, TestScene.Start);
        test.Wait(4);
        Assert.Empty(fired);
        test.Wait(2);
        Assert.Equal(["moved"], fired);
    }

    [Fact]
    public void A_failing_callback_fires_once_and_does_not_stop_the_next()
    {
        int failures = 0;
        test.scene.Failed = (_, _) => failures++;
        scheduler.ScheduleIn(() => throw new InvalidOperationException(), TestScene.Start);
        At(0, "next");
        test.Step(3);
        Assert.Equal((1, 1), (failures, fired.Count));
    }

    [Fact]
    public void The_server_clock_decides()
    {
        At(3600, "in an hour");
        test.Step();
        Utils.spanDiff = TimeSpan.FromHours(1);
        test.Step();
        Assert.Single(fired);
    }
}
