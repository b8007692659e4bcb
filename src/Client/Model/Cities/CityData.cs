using System.Numerics;

namespace Vardholm.Client;

/// <summary>A city or temple on the map.</summary>
public sealed partial class CityData
{
    public string _id = "";
    string? _name;
    public int level;

    /// <summary>Soldiers inside; -1 while unknown.</summary>
    public double armyAmount = -1;

    /// <summary>Its tile, and its key in the store.</summary>
    public Loc cubePosition;
    public Vector3 worldPosition;
    public Loc regionLoc;
    public DateTime lastRefresh;

    /// <summary>A code of <see cref="TileTypes"/>.</summary>
    public int cityType;

    /// <summary>The main city that a neutral city belongs to, if <see cref="gotMainCity"/>.</summary>
    public Loc mainCityPos;
    public bool gotMainCity;

    /// <summary>When it last changed hands.</summary>
    public DateTime dateChanged;

    /// <summary>Tiles of its land, filled by the map.</summary>
    public List<Loc> territory = [];

    public string name
    {
        get => isTemple ? Utils.Text("VH_TEMPLE") : _name ?? "";
        set => _name = value;
    }

    /// <summary>The owner's id; empty for none.</summary>
    public string? player_id;

    /// <summary>The owner's record; none while it is unknown.</summary>
    public PlayerData? GetPlayer => GameManager.Data?.GetPlayer(player_id);

    /// <summary>Takes over what a newer record of the same tile says; the army and the land are known from elsewhere.</summary>
    public void Take(CityData newer, bool keepLevel)
    {
        if (newer._id.Length > 0)
            _id = newer._id;
        if (!keepLevel)
            level = newer.level;
        _name = newer._name;
        player_id = newer.player_id;
        cityType = newer.cityType;
        gotMainCity = newer.gotMainCity;
        mainCityPos = newer.mainCityPos;
        dateChanged = newer.dateChanged;
        lastRefresh = newer.lastRefresh;
    }
}
