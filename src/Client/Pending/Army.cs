namespace Vardholm.Client;

// What armies need of their markers and reports until src/Client/Army has them.

/// <summary>An army on the map. Until it is drawn, it only arrives in time.</summary>
public sealed class ArmyMovementMono : Component
{
    public enum Type
    {
        From,
        ToEnemy,
        ToFriend,
    }

    public string id = "",
        realid = "";
    public Type type;
    Loc target;
    double armyCount;
    DateTime endDate;

    public bool IsMyAttack { get; private set; }
    public bool isMovementPause => false;

    public static ArmyMovementMono Make()
    {
        var made = new ArmyMovementMono();
        _ = new Node { Components = [made] };
        return made;
    }

    public void Setup(
        string _id,
        string real_id,
        Loc[] _path,
        double _armyCount,
        Loc _cubePositionTarget,
        string _startDate,
        string _endDate,
        Type _type,
        string? player_id
    )
    {
        (id, realid, type, armyCount, target) = (_id, real_id, _type, _armyCount, _cubePositionTarget);
        endDate = WireDate.Read(_endDate);
        IsMyAttack = Utils.isMe(GameManager.Data?.GetCity(_path[^1])?.player_id ?? player_id);
    }

    protected override void OnUpdate()
    {
        if (Utils.dateNow < endDate)
            return;
        GameManager.instance!.actionController.ReachTarget(id, realid, target, armyCount);
        GameManager.Data!.RemoveMovements(id);
        Node.Active = false;
    }
}

public sealed class MovementPanel : Component
{
    public void Init() { }
}

/// <summary>Passes reports on at once.</summary>
public sealed class PendingReportController : Component
{
    public void AddPendingReport(string id, Node? fx, PvpBattleReport? report) => fx?.Destroy();

    public void AddPvePendingReport(string id, Node? fx, PveBattleReport? report) => fx?.Destroy();

    public void OnGetReport(PvpBattleReportSocket message)
    {
        message.report._id = message.mvt.Key;
        GameManager.instance!.actionController.ProcessReports([message.report], false);
    }

    public void OnGetReport(PveBattleReportSocket message)
    {
        message.report._id = message.mvt.Key;
        GameManager.instance!.actionController.ProcessReports([message.report]);
    }
}
