/*
 * Holds the callbacks that awaits post, from whichever thread, until Scene's Step calls Run, which
 * invokes them in turn on the thread of the frame loop.
 */
using System.Collections.Concurrent;

namespace Vardholm.Engine;

/// <summary>Brings what was awaited elsewhere back to the frame loop.</summary>
sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posted = new();

    public override void Post(SendOrPostCallback d, object? state) => posted.Enqueue((d, state));

    public override SynchronizationContext CreateCopy() => this;

    public void Run(Action<object, Exception> failed)
    {
        var outside = Current;
        SetSynchronizationContext(this);
        // Counted once, so a callback that posts again waits for the next Run and cannot hold up
        // the frame.
        for (int n = posted.Count; n > 0 && posted.TryDequeue(out var p); n--)
        {
            try
            {
                p.Call(p.State);
            }
            catch (Exception e)
            {
                failed(this, e);
            }
        }
        SetSynchronizationContext(outside);
    }
}
