namespace Vardholm.Client;

/// <summary>What a designer did, step by step, and the way back.</summary>
public sealed class History<T>(T first)
{
    readonly Stack<T> past = [],
        undone = [];
    object? lastStep;

    public T Now { get; private set; } = first;

    /// <summary>There is something else to show.</summary>
    public required Action Changed { get; init; }

    /// <param name="step">Changes of the same one, as while the hand drags, are undone together.</param>
    public void Change(T next, object? step = null)
    {
        if (step == null || !step.Equals(lastStep))
            past.Push(Now);
        lastStep = step;
        undone.Clear();
        Now = next;
        Changed();
    }

    public void Undo() => Go(past, undone);

    public void Redo() => Go(undone, past);

    void Go(Stack<T> from, Stack<T> to)
    {
        if (!from.TryPop(out var other))
            return;
        to.Push(Now);
        (Now, lastStep) = (other, null);
        Changed();
    }
}
