namespace Vardholm.Client;

/// <summary>Turns the server's record into one movement for each army, of which the client knows cities and players.</summary>
public sealed partial class MultiMovementData
{
    /// <summary>The source tile of each leg; none when the record has no way.</summary>
    public Loc[]? fL
    {
        get
        {
            if (HasPath)
                return [.. path!.Select(way => way[^1])];
            Log.Error("path null ou vide");
            return null;
        }
    }

    /// <summary>The target tile of each leg.</summary>
    public Loc[]? tL => HasPath ? [.. path!.Select(way => way[0])] : null;

    bool HasPath => path is { Length: > 0 } && path.All(way => way.Length > 0);

    /// <summary>The sender, unless it is the own player.</summary>
    public string? GetMissingPlayers() => string.IsNullOrEmpty(fP) || Utils.isMe(fP) ? null : fP;

    /// <summary>For a record of a poll, a sync or a push. Attacks on camps and unknown kinds give none.</summary>
    /// <param name="from">The own player's movement, not one of others.</param>
    public PvpMovementData[] LoadDataToMovementData(bool from)
    {
        if (fL == null || path == null)
            return [];
        var legs = path.Select((way, leg) => (way, leg));
        return t switch
        {
            MovementKind.Single => [ToCity(_id, path[0], Army(from, 0), from)],
            MovementKind.Scout => [ToCity(_id + "s0", path[0], 1, from)],
            MovementKind.PowerScout =>
            [
                .. legs.Select(l => ToCity($"{_id}s{l.leg}", l.way, 1, from)).Where(scout => from || Utils.isMe(scout.toCity?.player_id)),
            ],
            MovementKind.Regroup => [.. legs.Select(l => OfRegroup(l.leg, l.way, Army(from, l.leg), from))],
            MovementKind.Other => [ToCity(_id, path[0], (fRA ?? fA) is [var army, ..] ? army : 1, from)],
            _ => [],
        };
    }

    /// <summary>For an attack on a marauder camp.</summary>
    public PveMovementData[] LoadDataToPveMovementData(bool from) => fL == null ? [] : [ToCamp(_id, path![0], Army(from, 0), from)];

    /// <summary>One record for all armies of the own regroup: the store keeps it, while the map draws them one by one.</summary>
    public PvpMovementData? LoadDataRegroupToOneMovementData() => fL == null ? null : Sum(path![0]);

    /// <summary>For the answer to an order; the way is the one that was ordered.</summary>
    public PvpMovementData? ToAttackMovementData(PreMovementPvp order) =>
        order.path is not { Length: > 0 } way || fL == null
            ? null
            : t switch
            {
                MovementKind.Single => ToCity(_id, way, Army(true, 0), true),
                MovementKind.Scout => ToCity(_id + "s0", way, 1, true),
                _ => null,
            };

    public PveMovementData? ToPveAttackMovementData(PreMovementPve order) =>
        order.path is not { Length: > 0 } way || fL == null
            ? null
            : t switch
            {
                MovementKind.Single or MovementKind.Marauders => ToCamp(_id, way, Army(true, 0), true),
                MovementKind.Scout => ToCamp(_id + "s0", way, 1, true),
                _ => null,
            };

    public PvpMovementData[] MultiScoutToMovementData(ScoutMovement order) =>
        [.. Ordered(tC, city => GetFcMvt(order, city)).Select(l => ToCity($"{_id}s{l.leg}", l.way, 1, true))];

    public PvpMovementData[] RegroupToMovementData(GroupMovement order) =>
        [.. Ordered(fC, city => GetTcMvt(order, city)).Select(l => OfRegroup(l.leg, l.way, Army(true, l.leg), true))];

    public PvpMovementData? RegroupToOneMovementData(GroupMovement order) =>
        fC is [var first, ..] && GetTcMvt(order, first)?.path is { Length: > 0 } way ? Sum(way) : null;

    /// <summary>The ways as they were ordered, for those cities that the server names.</summary>
    static IEnumerable<(int leg, Loc[] way)> Ordered(string[]? cities, Func<string, PowerLeg?> find) =>
        (cities ?? []).Select((city, leg) => (leg, way: find(city)?.path ?? [])).Where(l => l.way.Length > 0);

    static FcMvt? GetFcMvt(ScoutMovement order, string city) => order.mvt.FirstOrDefault(leg => leg.tC == city);

    static TcMvt? GetTcMvt(GroupMovement order, string city) => order.mvt.FirstOrDefault(leg => leg.fC == city);

    double Army(bool own, int leg) => (own ? fA : fRA)?.ElementAtOrDefault(leg) ?? 0;

    PvpMovementData Sum(Loc[] way)
    {
        var sum = OfRegroup(0, way, fA?.Sum() ?? 0, own: true);
        sum.mvtsCount = fC?.Length ?? 0;
        return sum;
    }

    PvpMovementData OfRegroup(int leg, Loc[] way, double army, bool own)
    {
        var movement = ToCity($"{_id}r{leg}", way, army, own);
        movement.realId = _id;
        movement.isRegroup = own;
        return movement;
    }

    PvpMovementData ToCity(string id, Loc[] way, double army, bool own)
    {
        var movement = Fill(new PvpMovementData { isAccel = iA }, id, way, army, own);
        movement.toCity = GameManager.Data?.GetCity(movement.toLoc);
        return movement;
    }

    PveMovementData ToCamp(string id, Loc[] way, double army, bool own)
    {
        var movement = Fill(new PveMovementData(), id, way, army, own);
        movement.toMarauder = new()
        {
            position = movement.toLoc,
            level = mrd,
            power = Utils.GetMaraudersPower(mrd),
        };
        return movement;
    }

    T Fill<T>(T movement, string id, Loc[] way, double army, bool own)
        where T : MovementData
    {
        var store = GameManager.Data;
        movement._id = id;
        movement.fromArmy = army;
        movement.fromPlayer = own ? store?.player : store?.GetPlayer(fP);
        movement.fromLoc = way[^1];
        movement.toLoc = way[0];
        movement.fromCity = store?.GetCity(movement.fromLoc);
        movement.fromDate = fD;
        movement.toDate = tD;
        movement.path = HexPath.Rebuild(way);
        return movement;
    }
}
