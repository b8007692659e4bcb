namespace Vardholm.Client;

/// <summary>Lowest priority first, and among equal priorities the oldest: the platform's own queue keeps no such order.</summary>
public sealed class PriorityQueue<P, V>
    where P : notnull
{
    readonly SortedDictionary<P, Queue<V>> list = [];

    public bool IsEmpty => list.Count == 0;

    public void Enqueue(P priority, V value)
    {
        if (!list.TryGetValue(priority, out var queue))
            list[priority] = queue = new();
        queue.Enqueue(value);
    }

    public V Dequeue()
    {
        var (priority, queue) = list.First();
        var value = queue.Dequeue();
        if (queue.Count == 0)
            list.Remove(priority);
        return value;
    }
}
