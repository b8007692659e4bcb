namespace Vardholm.Client;

/// <summary>
/// All that the client knows of the game: cities, players, movements, reports and what belongs to the own player.
/// The own player is never among <see cref="players"/>, but every look-up by id finds it.
/// </summary>
public sealed partial class GameData
{
    public readonly Dictionary<Loc, CityData> citiesData = [];

    /// <summary>Other players by id; "neutral" is the owner of what nobody owns.</summary>
    public readonly Dictionary<string, PlayerData> players = new() { [PlayerData.NeutralId] = PlayerData.neutral };
    public ClanData? MyClan { get; set; }
    public readonly Dictionary<string, SimpleClanData> _otherClans = [];
    public List<SimpleClanData> ProximityClanList { get; set; } = [];

    /// <summary>Players whose record is old and is fetched anew by the next poll.</summary>
    public HashSet<string> playerRefreshList = [];
    public Regions regions => field ??= new(hub.files);

    /// <summary>Set by <see cref="SetupGameData"/>, before which nobody may ask for it.</summary>
    public MyPlayerData player = null!;
    public readonly Movements dataMovements = new();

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
    public readonly GlobalChat globalChat = new();
    public List<MutedPlayers> mutedPlayers = [];

    public readonly BookmarkData bookmarks = new();
    public ShopData shopData = null!;

    public bool IsInitialized => player != null;
}
