namespace Vardholm;

/// <summary>Lets a test act as the game's own code does.</summary>
static class Frames
{
    /// <summary>Within the frames of a scene. The test runner would wait for everything that a test leaves running in its own context.</summary>
    public static void Do(this SynchronizationContext frames, Action action)
    {
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(frames);
        try
        {
            action();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }
}
