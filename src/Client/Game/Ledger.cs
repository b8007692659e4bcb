namespace Vardholm.Client;

/// <summary>
/// Keeps the open game equal to its server. What both of them book, such as a battle, the client shows at once by its own reckoning; as soon
/// as all is quiet, the server's record takes its place.
/// </summary>
public sealed class Ledger : Component
{
    /// <summary>Seconds: what comes in a row is settled together, and a record that could not be had is asked for again.</summary>
    const double Calm = 2,
        Again = 20;

    double due = double.PositiveInfinity;
    bool isReading;

    /// <summary>Something was booked on both sides, or may have been missed.</summary>
    public void Settle() => due = Math.Min(due, Scene.Clock.Now + Calm);

    protected override void OnUpdate()
    {
        if (isReading || Scene.Clock.Now < due || !hub.synchronizer.IsSynchronizeActive || hub.isPaused)
            return;
        due = double.PositiveInfinity;
        Run(Read);
    }

    async Task Read()
    {
        isReading = true;
        try
        {
            if (!await hub.dataService.ReadRecord())
                due = Math.Min(due, Scene.Clock.Now + Again);
        }
        finally
        {
            isReading = false;
        }
    }
}
