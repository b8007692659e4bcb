/*
 * Holds the settings table in two forms. Load reads the file once into typed properties for the
 * server's rules and once as raw JSON, from which it makes the texts in Sent. Other code gets an
 * object whose properties cannot be set again, though the arrays and dictionaries in it can still
 * be changed and should be left alone. Heralds, for one, takes the leagues, the least power and
 * the custom packs from here.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>
/// The tuning of the game as the server's own rules read it. Data/Settings.json is the one table: clients are sent the same file.
/// </summary>
sealed record GameSettings
{
    /// <summary>
    /// The names of these properties are also the keys by which the reader finds their values.
    /// Renaming one without the table, or without a JsonPropertyName, leaves its value unset, and a
    /// number is then 0.
    /// </summary>
    public int GoldPerHour { get; init; }
    public double GoldMultiplicator { get; init; }
    public int ArmyPerHour { get; init; }
    public double ArmyMultiplicator { get; init; }
    public int LevelUpBaseCost { get; init; }
    /// <summary>
    /// Some factors are float and others double. The type is part of the result: 1.1 as a float is
    /// about 1.10000002, which can tip a rounded cost.
    /// </summary>
    public float LevelUpMultiplicator { get; init; }
    public int PointBase { get; init; }
    public double PointMultiplicator { get; init; }

    /// <summary>Defence in percent for each city level.</summary>
    public float CityBonus { get; init; }
    public int BattleWallsStartLevel { get; init; }
    public float BattleWallsMultiplicator { get; init; }

    /// <summary>Hours after a change of owner before the wall gives experience.</summary>
    public int BattleWallsXPTimer { get; init; }
    public float CityWallsLevelLock { get; init; }
    public bool LockLevelUpOnAttack { get; init; }
    public int CityLevelDecreaseOnBattleLost { get; init; }
    public int CityRenamePrice { get; init; }
    public int MoveMainCityPrice { get; init; }
    public int MoveMainCityHoldingTime { get; init; }
    public int TempleBonus { get; init; }
    /// <summary>
    /// Keys are text in JSON and become numbers here: "2" is found under 2.
    /// </summary>
    public Dictionary<int, TemplarSetting> Templars { get; init; } = [];

    /// <summary>
    /// Units differ between entries and the type does not show them: seconds here, milliseconds in
    /// PlayerProtectTime, hours in BattleWallsXPTimer. An hour is 3600 in the first, 3600000 in the
    /// second and 1 in the third, so convert before comparing.
    /// </summary>
    public float TravelTileTimeInSecond { get; init; }
    public float TravelTileTimeMultiplicator { get; init; }
    public int AccelFactor { get; init; }
    public int AccelCost { get; init; }
    public int AccelDelayFilter { get; init; }
    public int AccelDelayFilterFreePlayer { get; init; }
    public int MaxSimultaneousMovements { get; init; }
    public int SaphirPriceToMultiPostMovements { get; init; }
    public int PowerScoutDistance { get; init; }
    public int PowerGroupDistanceCommander { get; init; }

    /// <summary>Milliseconds without a visit after which a player counts as away.</summary>
    public long PlayerProtectTime { get; init; }
    public int NeutralCityNumber { get; init; }
    public int ConquestLimit { get; init; }
    /// <summary>
    /// The default has both factors at 1, which leaves a value unchanged when multiplied.
    /// </summary>
    public DemotivationSettings Demotivation { get; init; } = new(0, 0, 1, 1);
    /// <summary>
    /// Has no usable default: null! only quiets the compiler. The table must hold this entry, or
    /// the first use of it fails. Expeditions and RatingPrompt are the same.
    /// </summary>
    public MarauderSettings Marauders { get; init; } = null!;
    public int BattleReportMaxLoading { get; init; }
    public double WoundedArmyCurveAmplitude { get; init; }
    public double WoundedArmyCurvedelay { get; init; }
    public double WoundedArmyLimitMax { get; init; }
    public double WoundedArmyLowLevel { get; init; }
    /// <summary>
    /// Not the factor of the same name in ExpeditionSettings; the two are set apart from each
    /// other.
    /// </summary>
    public float RewardMultiplicator { get; init; }

    public int TutorialEndValorPoint { get; init; }
    public float FirstLevelXPNeeded { get; init; }
    public float XpMultiplicator { get; init; }
    public Dictionary<int, SkillSetting> Skills { get; init; } = [];
    public int SkillTreeResetCost { get; init; }
    public int PlayerRenamePrice { get; init; }
    public int PlayerResetPrice { get; init; }
    public int IndiceLevelUpItem { get; init; }
    /// <summary>
    /// The lists here start empty and not null, so a loop over one that was never set does nothing.
    /// Taking an entry by its index still throws.
    /// </summary>
    public int[] SkydustReward { get; init; } = [];
    public int[] SkydustUpgradeCost { get; init; } = [];
    public int RareItemPT { get; init; }
    public int EpicItemPT { get; init; }
    public int MythicalItemPT { get; init; }
    public int LegendaryItemPT { get; init; }
    public int ClanRewardLevel { get; init; }
    public int ExpeditionRewardLevel { get; init; }

    public int LevelForCreateClan { get; init; }

    /// <summary>
    /// The blank at the end of the name belongs to the key. Without it the entry is not found and
    /// the price stays 0.
    /// </summary>
    [JsonPropertyName("saphirForCreateClan ")]
    public int SaphirForCreateClan { get; init; }
    public int ClanRenamePrice { get; init; }
    public int MaxSizeMembers { get; init; }
    public int LockJoinClanAfterLeave { get; init; }

    /// <summary>0 is Sunday.</summary>
    public DayOfWeek[] BattleClanActiveDay { get; init; } = [];

    /// <summary>The rules of each league, at its index.</summary>
    public LeagueSetting[] ServersParameters { get; init; } = [];
    /// <summary>
    /// An index, not a count: with five leagues it is 4. Heralds uses it as the upper limit when
    /// players change leagues, so the table needs at least one league; with none this is -1 and the
    /// clamp throws.
    /// </summary>
    public int LastLeague => ServersParameters.Length - 1;
    /// <summary>
    /// At the end of a season a player with less power than this gets band 0, whatever his rank.
    /// Exactly this much is enough.
    /// </summary>
    public int LeaderboardMinPower { get; init; }

    public ExpeditionSettings Expeditions { get; init; } = null!;
    public float[] ExpeditionsGoldDrops { get; init; } = [];
    public float[] ExpeditionsArmyDrops { get; init; } = [];
    public float[] ExpeditionsDropRates { get; init; } = [];
    public RewardData[] ExpeditionsConsumablesDrops { get; init; } = [];

    public int Q1TargetValue { get; init; }
    public int Q2TargetValue { get; init; }
    public int Q1reward { get; init; }
    public int Q2reward { get; init; }
    /// <summary>
    /// Each step pairs a goal with what reaching it gains.
    /// </summary>
    public RewardStep[] WeeklyClanQuest { get; init; } = [];

    /// <summary>Calendars of daily rewards; the last one repeats.</summary>
    public RewardData[][] DailyReward { get; init; } = [];
    public double DailyRewardClaimTime { get; init; }
    /// <summary>
    /// Starts as a reward object of its own, so readers need no check for null when the table
    /// leaves it out.
    /// </summary>
    public RewardData GainForWatchAd { get; init; } = new();
    public double GainTimeoutForWatchAdInMs { get; init; }
    public double SuppliesTimeoutForWatchAdInMs { get; init; }

    /// <summary>Marches a day that adverts speed up.</summary>
    public int AccelLimitForWatchAd { get; init; }
    /// <summary>
    /// A list and not a dictionary: a reward is found by comparing its Key, and nothing here keeps
    /// two from having the same one.
    /// </summary>
    public NamedReward[] Rewards { get; init; } = [];
    public RatingSettings RatingPrompt { get; init; } = null!;

    /// <summary>Price and days of each pack of the two advisors that come in packs, and of the other two.</summary>
    public int WeaponMaster0Price { get; init; }
    public int WeaponMaster0Length { get; init; }
    /// <summary>
    /// No property has the number 1: this price and DurationWM stand between the packs 0 and 2.
    /// Code that goes by the number of a pack has to name the properties one by one.
    /// </summary>
    public int SaphirPriceForWM { get; init; }
    public int DurationWM { get; init; }
    public int WeaponMaster2Price { get; init; }
    public int WeaponMaster2Length { get; init; }
    public int WeaponMaster3Price { get; init; }
    public int WeaponMaster3Length { get; init; }
    public int Commander0Price { get; init; }
    public int Commander0Length { get; init; }
    public int SaphirPriceForCommander { get; init; }
    public int DurationCommander { get; init; }
    public int Commander2Price { get; init; }
    public int Commander2Length { get; init; }
    public int Commander3Price { get; init; }
    public int Commander3Length { get; init; }
    public int SaphirPriceForWA { get; init; }
    public int DurationWA { get; init; }
    public int SaphirPriceForRE { get; init; }
    public int DurationRE { get; init; }
    public int WatcherProtectTime { get; init; }
    public int WatcherCooldownDuration { get; init; }
    public double IdleRecruiterClaimTime { get; init; }
    public int[] TreasureSpawnList { get; init; } = [];
    public int TreasureSpawnCooldown { get; init; }

    /// <summary>By rarity.</summary>
    public Dictionary<int, GemSetting> Gems { get; init; } = [];

    public BoxOffer[] ShopOffers { get; init; } = [];
    public SapphirePack[] SapphiresPacks { get; init; } = [];
    public StoreBundle[] Bundles { get; init; } = [];
    public RewardData OneTimeBundleGains { get; init; } = new();
    public int HourToRestartProgressiveBundle { get; init; }
    /// <summary>
    /// Heralds hands these to each player's purchases at the end of a season, to renew those with a
    /// period of a season.
    /// </summary>
    public CustomPack[] CustomPacks { get; init; } = [];
    public RewardData ClassicSeasonBundleReward { get; init; } = new();
    public RewardData RogSeasonBundleReward { get; init; } = new();
    public RewardData MonthlyBundleReward { get; init; } = new();

    /// <summary>One a week in turn.</summary>
    public LiveEvent[] GamePlayEvents { get; init; } = [];

    /// <summary>The settings as clients get them: texts by name.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<string, string> Sent { get; private init; } = null!;

    /// <summary>
    /// Reads and parses the file twice on each call, so the result is worth keeping.
    /// </summary>
    public static GameSettings Load()
    {
        const string File = "Settings.json";
        // The copy made by "with" is the one place where Sent is filled; an instance made
        // otherwise has null there. Sent takes all entries, also those without a property here. A
        // string goes in without quotes, the number 100 as "100" and a list as compact JSON. An
        // entry that is null in the file makes this throw.
        return DataFile.Read<GameSettings>(File) with
        {
            Sent = DataFile.Read<JsonObject>(File).ToDictionary(entry => entry.Key, entry => Text(entry.Value!)),
        };
    }

    /// <summary>Clients cut some of these texts by position, so they hold no blank between members.</summary>
    static string Text(JsonNode value) => value.GetValueKind() == JsonValueKind.String ? (string)value! : value.ToJsonString(Json.Options);
}
