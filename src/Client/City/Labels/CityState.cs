namespace Vardholm.Client;

/// <summary>What the map's labels are needed for.</summary>
public enum CityState
{
    Base,

    /// <summary>A target is chosen: only own cities speak.</summary>
    AttackFromTarget,

    /// <summary>A city is open.</summary>
    OpenCity,
}
