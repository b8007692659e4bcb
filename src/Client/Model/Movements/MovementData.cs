namespace Vardholm.Client;

/// <summary>An army on its way.</summary>
public abstract class MovementData
{
    /// <summary>Its key in the store: one record of the server may stand for several armies.</summary>
    public string _id = "";

    /// <summary>The server's own id where the key is another; empty for a scout.</summary>
    public string realId = "";
    public CityData? fromCity;
    public PlayerData? fromPlayer;
    public double fromArmy;
    public string fromDate = "";
    public Loc fromLoc;
    public string toDate = "";
    public Loc toLoc;

    /// <summary>Every tile, from the target back to the start.</summary>
    public Loc[] path = [];

    public bool isScout => fromArmy == 1;
}
