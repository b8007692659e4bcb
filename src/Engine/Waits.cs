namespace Vardholm.Engine;

/// <summary>What awaits a frame, a time or a condition. Goes on in the order in which the waits began.</summary>
sealed class Waits
{
    readonly List<(Func<bool> Done, CancellationToken Stop, TaskCompletionSource Task, SynchronizationContext? Thread)> waiting = [];

    public Task Add(Func<bool> done, CancellationToken stop)
    {
        var task = new TaskCompletionSource();
        waiting.Add((done, stop, task, SynchronizationContext.Current));
        return task.Task;
    }

    /// <summary>
    /// The tree that awaited there is gone, and with it what the conditions look at. Who was stopped still hears of it; the others never go on.
    /// </summary>
    public void End(SynchronizationContext thread)
    {
        foreach (var wait in waiting.FindAll(wait => wait.Thread == thread && wait.Stop.IsCancellationRequested))
            wait.Task.SetCanceled(wait.Stop);
        waiting.RemoveAll(wait => wait.Thread == thread);
    }

    /// <summary>Looks at every wait that existed when the frame began; one that is added meanwhile has its first look in the next frame.</summary>
    public void Step()
    {
        int kept = 0,
            due = waiting.Count;
        for (int i = 0; i < due; i++)
        {
            var wait = waiting[i];
            if (!Finish(wait.Done, wait.Stop, wait.Task))
                waiting[kept++] = wait;
        }
        waiting.RemoveRange(kept, due - kept);
    }

    static bool Finish(Func<bool> done, CancellationToken stop, TaskCompletionSource task)
    {
        if (stop.IsCancellationRequested)
        {
            task.SetCanceled(stop);
            return true;
        }
        bool over;
        try
        {
            over = done();
        }
        catch (Exception e)
        {
            task.SetException(e);
            return true;
        }
        if (over)
            task.SetResult();
        return over;
    }
}
