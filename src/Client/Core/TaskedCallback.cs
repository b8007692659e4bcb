namespace Vardholm.Client;

/// <summary>An answer that a start-up step waits for.</summary>
public sealed class TaskedCallback
{
    public bool IsCallbackWaited = true;
}
