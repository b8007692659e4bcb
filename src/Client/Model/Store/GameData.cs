namespace Vardholm.Client;

/// <summary>
/// All that the client knows of the game: cities, players, movements, reports and what belongs to the own player.
/// The own player is never among <see cref="players"/>, but every look-up by id finds it.
/// </summary>
public sealed partial class GameData
{
    public Dictionary<Loc, CityData> citiesData = [];

    /// <summary>Other players by id; "neutral" is the owner of what nobody owns.</summary>
    public Dictionary<string, PlayerData> players = [];
    public ClanData? MyClan { get; set; }
    public readonly Dictionary<string, SimpleClanData> _otherClans = [];
    public List<SimpleClanData> ProximityClanList { get; set; } = [];

    /// <summary>Players whose record is old and is fetched anew by the next poll.</summary>
    public List<string> playerRefreshList = [];
    public readonly Regions regions = new();

    /// <summary>Set by <see cref="SetupGameData"/>, before which nobody may ask for it.</summary>
    public MyPlayerData player = null!;
    public Movements dataMovements = new();

    /// <summary>Sapphires that wait to be handed out.</summary>
    public int sapphireToAdd;
    public Dictionary<Loc, LastKnownArmy> lastKnownArmies = [];
    public List<PvpBattleReportData> pvpBattleReport = [];
    public List<PveBattleReportData> pveBattleReport = [];

    /// <summary>The newest departure seen of an army towards the own cities.</summary>
    public DateTime lastMvtTo;
    public List<MessagerieInterneMsg> internalMessages = [];
    public List<MessagerieInterneMsg> clanInternalMessages = [];
    public DateTime lastDateInternalMessage;
    public List<MutedPlayers> mutedPlayers = [];

    public bool IsInitialized => player != null;

    public CityData? GetCity(Loc position) => citiesData.GetValueOrDefault(position);

    /// <summary>The amount may be negative.</summary>
    public void AddCityArmy(Loc position, double amount)
    {
        if (GetCity(position) is { } city)
            city.armyAmount = Math.Max(city.armyAmount + amount, 0);
    }

    public bool IsCity(Loc position) => citiesData.ContainsKey(position);

    public bool IsMyCity(Loc position) => player.cities.Contains(position);

    public PlayerData? GetPlayer(string? id) =>
        id == null ? null
        : players.TryGetValue(id, out var known) ? known
        : id == player?._id ? player
        : null;
}
