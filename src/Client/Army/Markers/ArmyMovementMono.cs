using System.Numerics;

namespace Vardholm.Client;

/// <summary>An army that marches over the map, tile by tile, from its departure to its arrival. Markers are used again for other armies.</summary>
public sealed partial class ArmyMovementMono : Component
{
    public enum Type
    {
        /// <summary>Sent by the player.</summary>
        From,

        /// <summary>Another player's, towards one of the own cities.</summary>
        ToEnemy,

        /// <summary>The player's own, from a city that is not known.</summary>
        ToFriend,
    }

    /// <summary>The movement's key in the store.</summary>
    public string id { get; private set; } = "";

    /// <summary>The server's movement of which this army is a part; empty for others.</summary>
    public string realid { get; private set; } = "";
    public Type type { get; private set; }

    /// <summary>The player sent it. The city that it left tells nothing: it may have another lord by now.</summary>
    public bool IsMyAttack => type != Type.ToEnemy;

    public ArmyWay? path { get; private set; }

    ArmyCrowd? crowd;
    Loc cubePositionTarget;
    CityData? _targetCityData;
    double armyCount;
    DateTime startDate,
        endDate;

    public static ArmyMovementMono Make()
    {
        var made = new ArmyMovementMono();
        _ = new Node { Components = [made] };
        return made;
    }

    /// <param name="_path">From the target back to the start.</param>
    /// <param name="player_id">Who sent it; none when nothing is known of him.</param>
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
        (id, realid, type, armyCount, cubePositionTarget) = (_id, real_id, _type, _armyCount, _cubePositionTarget);
        path = new(_path, id);
        crowd?.Reroute();
        _targetCityData = hub.gameData.GetCity(cubePositionTarget);
        (startDate, endDate) = (Read(_startDate), Read(_endDate));
        (isWaiting, nextTimer) = (false, default);
        ShowInfo(hub.gameData.GetPlayer(player_id));
    }

    /// <summary>Now, when the text is no date.</summary>
    static DateTime Read(string? date) => WireDate.Read(date) is var read && read == default ? Utils.dateNow : read;

    public bool HasExpired() => endDate < Utils.dateNow;

    /// <summary>Tiles left to the target; less than none once it is there.</summary>
    float Left => endDate > startDate ? (float)((endDate - (isWaiting ? waitingDate : Utils.dateNow)) / (endDate - startDate)) * path!.Length : -1;

    protected override void OnCreate()
    {
        UIEventManager.StartListening(Events.RefreshMovementMono, Accelerate, Life);
        UIEventManager.StartListening(Events.TUTORIAL_WAIT_ATTACK, Decelerate, Life);
        UIEventManager.StartListening(Events.NotAutoLanguageChangeTrigger, _ => info.WriteSize(), Life);
        Scene.Find("MapLabels", true)?.Add(info);
    }

    protected override void OnEnable() => (crowd = Scene.First<ArmyCrowd>(true))?.Join(this);

    protected override void OnDestroy()
    {
        info.Destroy();
    }

    protected override void OnUpdate()
    {
        if (isWaiting || path == null)
            return;
        if (type == Type.ToEnemy && _targetCityData != null && !Utils.isMe(_targetCityData.player_id))
        {
            // Somebody else was quicker: the attack is none on the player any more.
            hub.actionController.RemoveMovementHandler(id);
            Leave();
        }
        else if (Left < 0 && !hub.isPaused)
        {
            hub.actionController.ReachTarget(id, realid, cubePositionTarget, armyCount);
            Leave();
        }
    }

    void Leave()
    {
        hub.gameData.RemoveMovements(id);
        Node.Active = false;
    }

    /// <summary>Sped up armies jump ahead to where they would be now. One that waits for an idle player stays where it is.</summary>
    void Accelerate(string ids)
    {
        if (!Node.Active)
            return;
        foreach (var sped in Json.Read<AccelMovement[]>(ids))
            if (sped.id is { Length: > 0 } && (sped.id == id || sped.id == realid) && WireDate.Read(sped.t) is var arrival && arrival != default)
            {
                (endDate, nextTimer) = (arrival, default);
                if (hub.gameData.dataMovements.to.TryGetValue(id, out var halted))
                    startDate = Read(halted.fromDate);
            }
    }
}
