namespace Vardholm.Client;

partial class Utils
{
    /// <summary>For a task that nobody waits for: its fault reaches the frame as any other does.</summary>
    public static async void Alone(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException) { }
    }
}
