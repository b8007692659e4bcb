using System.Numerics;

namespace Vardholm.Client;

/// <summary>A city or temple on the map.</summary>
public sealed partial class CityData
{
    public string _id = "";
    string? _player_id;
    PlayerData? _playerData;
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

    /// <summary>The owner; empty for none.</summary>
    public string? player_id
    {
        get => _player_id;
        set
        {
            _player_id = value;
            SetPlayerData();
        }
    }

    /// <summary>The owner's record, none while it is unknown.</summary>
    public PlayerData? GetPlayer
    {
        get
        {
            if (_playerData == null)
                SetPlayerData();
            return _playerData;
        }
    }

    public void SetPlayerData()
    {
        if (!string.IsNullOrEmpty(_player_id))
            _playerData = GameManager.Data?.GetPlayer(_player_id);
    }
}
