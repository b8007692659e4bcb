namespace Vardholm.Client;

/// <summary>
/// The calls that share a line. They go one after the other, or on a slow line each would wait for all the others; the player's orders go
/// first, in the order in which he gave them.
/// </summary>
sealed class CallQueue
{
    /// <summary>The first one is on its way.</summary>
    readonly List<HttpCall> calls = [];

    public void Add(HttpCall call)
    {
        int place = call.IsOrder ? Math.Max(calls.FindLastIndex(other => other.IsOrder) + 1, Math.Min(1, calls.Count)) : calls.Count;
        calls.Insert(place, call);
    }

    public bool IsDue(HttpCall call) => calls[0] == call;

    /// <summary>The next one may go.</summary>
    public void Pass(HttpCall call) => calls.Remove(call);
}
