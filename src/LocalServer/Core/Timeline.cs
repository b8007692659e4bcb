namespace Vardholm.LocalServer;

/// <summary>
/// What ends later, ordered by time. It is not saved: each subject finds its open ends in the state at the start and plans them again.
/// </summary>
sealed class Timeline
{
    readonly PriorityQueue<Action, (DateTime, long)> queue = new();
    long count;

    public void At(DateTime when, Action action) => queue.Enqueue(action, (when, count++));

    public void Clear() => queue.Clear();

    public (DateTime When, Action? Action) TakeDue(DateTime now)
    {
        if (!queue.TryPeek(out var action, out var key) || key.Item1 > now)
            return default;
        queue.Dequeue();
        return (key.Item1, action);
    }
}
