namespace Vardholm.Client;

/// <summary>The own player.</summary>
public sealed partial class MyPlayerData : PlayerData
{
    public string mainCity_id = "";
    public double gold;

    /// <summary>Until then gold and soldiers have been counted, by the server or here: the one who counts on begins there.</summary>
    public DateTime creditedUntil = Utils.dateNow;

    /// <summary>When the server last told the gold and the experience: what happened before is in them.</summary>
    public DateTime goldTold,
        xpTold;
    public double xp;
    public double nextLevelUpXP;
    public string email = "";
    public string plateform = "";
    public DateTime createDate;

    /// <summary>Has bought something in the store; has bought sapphires.</summary>
    public bool iap;
    public bool iapSa;

    public int skillPoint;
    public SerializableDictionary<int, int> skillTree = [];
    public int skillTreeReset;
    public int skillTreeFreeReset;
    public int sapphire;
    public int pveSupplies;
    public int promoBundleBought;
    public int freeProgReset;
    public int skyDust;
    public MyPlayer.PlayerExpedition? pex;
    public RatingData rating = new();

    public int weaponChest;
    public int weaponBigChest;
    public int jewelBox;
    public int jewelBigBox;
    public int lootCase;
    public int lootBigCase;
    public int seasonChest;

    /// <summary>A chest of the last season waits.</summary>
    public bool newSeason;

    public DateTime dateWeaponMaster;

    /// <summary>Item ids that the weapon master prefers, in four categories.</summary>
    public List<List<int>> preferedItemWeaponMaster = [.. WeaponMaster.Categories.Select(_ => new List<int>())];
    public DateTime dateCommander;
    public DateTime dateRecolter;

    public int progressiveBundleIndex;
    public DateTime progressiveBundleDate;
    public bool IsSeasonBundleAlreadyBought;
    public bool IsMonthlyBundleAlreadyBought;
    public DateTime dateSeasonBundle;
    public DateTime dateMonthlyBundle;
    public Dictionary<string, int> bundlesAlreadyBought = [];
    public DateTime lastSuppliesRefill;

    /// <summary>Marches that adverts have sped up today.</summary>
    public int advertSpeedUps;

    public Dictionary<string, DateTime> clanLeaveDates = [];

    /// <summary>A donation to the clan can still be made.</summary>
    public bool donationsClan;

    /// <summary>Weekly clan quests completed.</summary>
    public int wQ;
    public JsonDailyQuest dQ = new();
    public int treasureIndex;
    public int conquestCounter;
    public double woundedArmy;

    public int clanRenameFree;
    public int cityRenameFree;
    public int playerRenameFree;
    public int freeExpeditionStart;
    public int freeExpeditionAcceleration;
    public int freeExpeditionReroll;
    public int freeExpeditionResurection;
    public int freeSpeedUp;
    public int[] citySkinsOwned = [0];
    public int moveMainCity;
    public int freeMoveMainCity;

    public Dictionary<string, int> liveOpsCurrency = new(GameSettings.defaultCurrency);
    public Dictionary<string, MyPlayer.LiveOpsItemCounter> liveOpsItemCounters = [];

    public float idleArmyPot;
    string? _idleLastClaim;
    string? _idleLastPotValueChanged;

    /// <summary>
    /// Date text; now while nothing was claimed yet. Each writing is told, also of the same date: meanwhile the next claim may have fallen due.
    /// </summary>
    public string IdleLastClaim
    {
        get => string.IsNullOrEmpty(_idleLastClaim) ? Utils.dateNowYYYYMMdd : _idleLastClaim;
        set
        {
            _idleLastClaim = value;
            UIEventManager.TriggerEvent(Events.IDLE_RECRUITER_UPDATE_CLAIM_DATE, value);
        }
    }

    /// <summary>Date text; the oldest date while the pot never changed.</summary>
    public string IdleLastPotValueChange
    {
        get => string.IsNullOrEmpty(_idleLastPotValueChanged) ? Utils.DateToString(DateTime.FromOADate(0)) : _idleLastPotValueChanged;
        set => _idleLastPotValueChanged = value;
    }

    public int dailyRewardIndex;
    public int calendarRewardIndex;
    public DateTime lastDailyRewardDate;

    public Dictionary<string, long> eventCounter = [];
    public int eventLastIndex = -1;
}
