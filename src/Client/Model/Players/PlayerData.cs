namespace Vardholm.Client;

/// <summary>A player as the client knows it.</summary>
public partial class PlayerData
{
    /// <summary>Seconds after which what is known of a player is old.</summary>
    public const float MAX_DELTA_REFRESH = 59;

    public string _id = "";

    /// <summary>Tiles of the player's cities; known for the own player only.</summary>
    public List<Loc> cities = [];
    public readonly HashSet<Loc> regions = [];

    /// <summary>The ids of the parts of avatar and banner, as received.</summary>
    public string[] a = [];
    public Loc mainCityLoc;
    public string username = "";

    /// <summary>When the own player may watch the next rewarded advert.</summary>
    public DateTime nextClickedDateAds;
    public int level;

    /// <summary>Power.</summary>
    public double valorPoint;
    public int prestige;
    public DateTime lastPlayedDate;

    /// <summary>When the record was read, in seconds since the start.</summary>
    public double lastRefresh;
    public int citySkinFamily;
    public DateTime dateWatcher;

    /// <summary>First hour of the daily protection, UTC; -1 for none.</summary>
    public int startHourWatcher = -1;

    /// <summary>Until then the protection is switched off.</summary>
    public DateTime watcherCooldown;
    public string clan_id = "";
    public string clanName = "";

    /// <summary>Templars held, by the skill they serve.</summary>
    public Dictionary<int, int> templar = [];

    public bool IsInClan => clan_id.Length > 0;
    public bool IsInMyClan => IsInClan && clan_id == GameManager.Data?.player.clan_id;

    /// <summary>Has not played for so long that the realm may share his cities.</summary>
    public bool IsAway => Utils.dateNow > lastPlayedDate.AddMilliseconds(GameSettings.playerProtectTime);
    public bool NeedRefresh => Utils.clock.Now - lastRefresh > MAX_DELTA_REFRESH;
    public DateTime LastPlayed => lastPlayedDate;
}
