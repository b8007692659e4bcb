namespace Vardholm.Client;

/// <summary>Brings arrived armies and their battle reports together, whichever comes first.</summary>
public sealed class PendingReportController : Component
{
    readonly List<PendingReport> pendingReports = [];

    /// <summary>Battles are being fought whose outcome is not known yet.</summary>
    public bool IsWaiting => pendingReports.Count > 0;

    protected override void OnUpdate()
    {
        if (!IsWaiting)
            return;
        // A long frame may end several battles at one city: their order decides whose it is.
        foreach (var pending in pendingReports.OrderBy(pending => WireDate.Read(pending.Report?.tD)).ToArray())
        {
            bool done = true; // also when it fails: it would do so again in every frame
            try
            {
                done = pending.Process(Scene.Clock.Delta);
            }
            finally
            {
                if (done)
                    End(pending);
            }
        }
    }

    /// <param name="id">Of the server's movement, since all parts of a regroup share one report.</param>
    public void AddPendingReport(string id, Node? fx, PvpBattleReport? report) => Add(Get(id, false), fx, report);

    public void AddPvePendingReport(string id, Node? fx, PveBattleReport? report) => Add(Get(id, true), fx, report);

    static void Add(PendingReport pending, Node? fx, BattleReport? report)
    {
        pending.Report = report ?? pending.Report;
        if (fx != null)
            pending.battleFx = fx;
    }

    /// <summary>Ends the waiting without a report.</summary>
    public void RemovePendingReport(string id)
    {
        if (!ContainMovementId(id, out int index))
            return;
        End(pendingReports[index]);
        Tell($"Remove pending report: {id}");
    }

    void End(PendingReport pending)
    {
        pending.battleFx = null;
        pendingReports.Remove(pending);
    }

    public bool ContainMovementId(string id, out int index) => (index = pendingReports.FindIndex(pending => pending.movementId == id)) >= 0;

    /// <summary>The server pushes a report.</summary>
    public void OnGetReport(PvpBattleReportSocket message)
    {
        message.report._id = message.mvt.Key;
        AddPendingReport(message.mvt.Key, null, message.report);
    }

    public void OnGetReport(PveBattleReportSocket message)
    {
        message.report._id = message.mvt.Key;
        AddPvePendingReport(message.mvt.Key, null, message.report);
    }

    PendingReport Get(string id, bool isPve)
    {
        if (ContainMovementId(id, out int index))
        {
            Tell($"Add to existing Pending Report: {id}");
            return pendingReports[index];
        }
        var made = new PendingReport(id, isPve);
        pendingReports.Add(made);
        Tell($"Add Pending Report: {id}");
        return made;
    }

    static void Tell(string line)
    {
        if (hub.verbose)
            Log.Info(line);
    }
}
