namespace Vardholm.Client;

/// <summary>An army on its way to a city.</summary>
public sealed class PvpMovementData : MovementData
{
    public bool isAccel;

    /// <summary>Stands for several armies that march to one city.</summary>
    public bool isRegroup;
    public CityData? toCity;
    public int mvtsCount;

    public bool IsMyAttack => GetMovementType() == MovementType.Attack;

    /// <summary>The sender owns the target.</summary>
    public bool isInternal => fromPlayer != null && GameManager.Data?.GetCity(toLoc)?.player_id == fromPlayer._id;

    public MovementType GetMovementType() =>
        isScout ? MovementType.Scoot
        : toCity != null && GameManager.Data?.IsMyCity(toCity.cubePosition) == true ? MovementType.Internal
        : MovementType.Attack;
}
