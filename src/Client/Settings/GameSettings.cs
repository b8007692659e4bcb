namespace Vardholm.Client;

/// <summary>
/// Every tuning value of the game, with the default that holds until the server's list replaces it. What may be absent has no default.
/// </summary>
public static partial class GameSettings
{
    // Network, chat and generation tags
    public static int requestTimeOut = 3000; // ms, connecting and answering
    public static int socketTimeOut = 45; // s
    public static bool socketQuitOnError = true;
    public static bool socketQuitOnConnectionError = true;
    public static bool useSocket; // without it, movements towards the player are polled
    public static string? idGeneration; // of the server's world; a change restarts the game
    public static string? clientVersion;
    public static int utcOffset; // hours
    public static bool canTranslate;
    public static bool isCensured;
    public static string skinsOffersGeneration = "";
    public static int seasonNumber = 1;

    // Map and display
    public static float city3DScale = .73f;
    public static int nbNeighborToDL; // exponent of the radius in which neighbouring regions are downloaded
    public static float cityRefreshAverage = 30; // s
    public static bool hideUIinBorder;
    public static float gridSize = Hex.Size;
    public static CityElementSize[] citiesElementSize =
    [
        new(1, 2, 1, -.6f, .6f, 5),
        new(2, 3, 1, -.6f, .6f, 5),
        new(3, 4, 1.1f, -.6f, .6f, 5),
        new(4, 5, 1.1f, -.6f, .6f, 5),
        new(5, 6, 1.1f, -.6f, .6f, 5),
        new(6, 7, 1.1f, -.6f, .6f, 5),
        new(7, 8, 1.1f, -.6f, .6f, 5),
        new(8, 9, 1.1f, -.6f, .6f, 5),
        new(9, 25, 1.1f, -.6f, .6f, 5),
        new(25, 50, 1.32f, -.6f, .7f, 5.9f),
        new(50, 75, 1.6f, -.7f, .85f, 7),
        new(75, 100, 1.74f, -.7f, 1.06f, 7.45f),
        new(100, 999999, 2.15f, -.8f, 1.15f, 8),
    ];
    public static CityElementSize neutralCityElementsSize = new(-1, -1, -1, -1, .65f, 5.1f);
    public static CityElementSize templeElementsSize = new(-1, -1, -1, -1, 1.1f, 8);

    // Movements, speed-ups and attacks
    public static float travelTileTimeInSecond = 1;
    public static double travelTileTimeMultiplicator = 1.7; // for each power of ten of the army
    public static int accelCost = 25;
    public static float accelFactor = 2;
    public static int accelDelayFilter = 30;
    public static int accelDelayFilterFreePlayer = 60;
    public static int maxSimultaneousMovements = 10;
    public static float cooldownPowerGroup = 3; // s
    public static float cooldownPowerScout = 3;
    public static float cooldownPowerScoutCommander = 1;
    public static int powerGroupDistance = 10; // tiles
    public static int powerGroupDistanceCommander = 15;
    public static int powerScoutDistance = 10;
    public static int powerGroupPrice = 5;
    public static int powerScoutPrice = 5;
    public static int playerProtectTime = 864000000; // ms without a sign of life until a player counts as away
    public static int conquestLimit = 30; // conquests of neutral and away players' cities
    public static int neutralCityNumber = 19; // cities owned up to which neutral ones may be attacked
    public static bool lockLevelUpOnAttack = true;
    public static DemotivationSettings? demotivation;
    public static int cityLevelDecreaseOnBattleLost = -1;

    // City economy and defence: values of level 1 and their growth per level
    public static int goldPerHour = 10;
    public static double goldMultiplicator = 1.1;
    public static int armyPerHour = 10;
    public static double armyMultiplicator = 1.1;
    public static int pointBase = 10;
    public static double pointMultiplicator = 1.115;
    public static int levelUpBaseCost = 10;
    public static float levelUpMultiplicator = 1.2f;
    public static float cityDefenseMultiplicator = 3; // percent per level
    public static int cityWallHours = 4; // after the last change of owner or level
    public static int cityWallLevelOne = 20;
    public static float cityWallMultiplicator = 1.15f;
    public static float cityWallsLevelLock = .5f; // share of the wall from which an army locks it
    public static float[][]? battleWallXPBonusFromRank;
    public static int moveMainCityPrice = 200; // times the moves already made
    public static int moveMainCityHoldingTime = 24; // hours
    public static int cityRenameCost = 100;
    public static int templeBonus = 10;
    public static Dictionary<int, TemplarSetting> templars = TemplarSetting.GetBaseSetting();

    // Player progression, items and gems
    public static float firstLevelXPNeeded = 50;
    public static float xpMultiplicator = 1.3f;
    public static float rewardMultiplicator = 1.25f;
    public static double woundedArmyCurvedelay = .7;
    public static double woundedArmyLimitMax = 400;
    public static double woundedArmyCurveAmplitude = 5;
    public static double woundedArmyLowLevel = 1;
    public static Dictionary<int, Skills>? skills;
    public static int skillTreeResetCost = 50; // times the resets already made
    public static int playerRenameCost = 1500;
    public static int playerResetPrice = 800;
    public static int hourToPlayerReset = 5000; // of the season, until which progression may be reset
    public static int itemBaseLevelUp = 5;
    public static int[] skydustReward = [1, 2, 3, 4, 8]; // by rarity, as all arrays below
    public static int[] skydustUpgradeCost = [4, 8, 12, 16, 32];
    public static float[] gemSkillPoint = [.5f, 1, 1.5f, 2, 2.5f, 3];
    public static int[] gemPricePerRarity = [2000, 3000, 4000, 5000, 6000, 7000];
    public static int[] swapGemPricePerRarity = [200, 300, 400, 500, 600, 700];
    public static int[] gemSkydustRewardPerRarity = [20, 30, 40, 50, 60, 70];
    public static RewardData[] gemShop = [.. Enumerable.Range(0, 6).Select(_ => new RewardData { gemPerDay = [2, 3, 4, 6, 7, 8, 9, 10, 11, 12] })];
    public static int rareItemPT = 5; // opened items after which one of the rarity is certain
    public static int epicItemPT = 50;
    public static int mythicalItemPT = 200;
    public static int legendaryItemPT = 1000;
    public static int tutorialRewardFirstLevelUp = 112; // gold
    public static int tutorialRewardSecondLevelUp = 78;
    public static int tutorialRewardThirdLevelUp = 217;
    public static int tutorialEndValorPoint = 132;
    public static int bookmarkPrice = 100;
    public static int baseBookmarkNumber = 3;

    // Player level from which a feature is shown
    public static int calendarRewardLevel = 13;
    public static int multiscoutAndRegroupRewardLevel = 15;
    public static int bookmarkRewardLevel = 15;
    public static int newsRewardLevel = 18;
    public static int clanRewardLevel = 20;
    public static int gpeRewardLevel = 30;
    public static int expeditionRewardLevel = 30;
    public static int advisorVisibilityLevel = 50;
    public static int speedUpMovementBronzeLevel = 30;
    public static int notifMovementBronzeLevel = 30;
    public static int boxRewardLevel = 20;
    public static int caseRewardLevel = 30;
    public static int SkinsRewardLevel = 25;
    public static int promoBundleRewardLevel = 30;
    public static int customBundleRewardLevel = 40;
    public static int abonnementsRewardLevel = 50;
    public static int advisorsRewardLevel = 50;

    // Sponsorship: stored, not read
    public static int daysForAddingGodfather = 1;
    public static int firstGFNb = 3;
    public static int secondGFNb = 5;
    public static int thirdGFNb = 10;
    public static int fourthGFNb = 20;
    public static int sapphirRewardForAddingGodfather = 200;
    public static int gfDataRefreshTime = 5;

    // Battle-report cache
    public static int battleReportCacheDuration = 5; // days
    public static int battleReportCacheScoutHoursDuration = 24;
    public static int battleReportMaxLoading = 150;

    // Seasons and leaderboards
    public static DateTime dateDebutSaison = DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Utc);
    public static DateTime dateFinSaison = DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Utc);
    public static DateTime proceduralLastCreationDate = DateTime.SpecifyKind(DateTime.MinValue, DateTimeKind.Local);
    public static LeagueSetting[] leagueSettings = LeagueSetting.Defaults;
    public static int leaderboardIntervalInMs = 60000;
    public static int leaderboardMinPower = 1000;
    public static int leaderboardClanIntervalInMs = 21600000;

    // Clans and quests
    public static int lockJoinClanAfterLeave = 48; // hours
    public static int levelForCreateClan = 10;
    public static int saphirForCreateClan = 100;
    public static int maxSizeClanMember = 20; // besides the leader
    public static int distanceForClanSearch = 400;
    public static int clanRenameCost = 2000;
    public static int[]? battleClanActiveDay; // 0 is Sunday
    public static GamePlayEventStep[] weeklyClanQuest = GamePlayEventStep.TestClanQuest;
    public static long q1TargetValue = 1;
    public static long q2TargetValue = 1;
    public static int q1reward = 1;
    public static int q2reward = 1;

    // Shop, bundles and adverts
    public static SapphireProduct[] sapphireSetting =
    [
        new() { saphirs = 200 },
        new() { saphirs = 500 },
        new() { saphirs = 1000 },
        new() { saphirs = 2100 },
        new() { saphirs = 5500 },
        new() { saphirs = 11500 },
    ];
    public static BundleShopItem[]? chestsBundles;
    public static int hourToClaimProgressiveBundle = 24;
    public static int numberOfBundleToShow = 3;
    public static int hourToRestartProgressiveBundle = 96;
    public static int indexToSubstractOnReshow = 5;
    public static int[] IndexToSubstractFromPackNumber = [1, 1, 1, 2, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 6, 6];
    public static RewardData oneTimeBundleReward = RewardData.oneTimeBundle;
    public static int oneTimeBundleTimer = 24; // hours after the account was made
    public static PromoBundle? promoBundleV2;
    public static List<ProgressiveBundle> progressiveBundleV2 = [];
    public static ProgressiveBundle? oneTimeBundleV2;
    public static RewardData classicSeasonBundleReward = RewardData.localClassicSB;
    public static RewardData rogSeasonBundleReward = RewardData.localRogSB;
    public static RewardData monthlyBundleReward = RewardData.localMonthlyBundle;
    public static List<CustomPack> customPacks = [];
    public static double minuteBetweenAds = 120;
    public static double minuteBetweenSuppliesAds; // a server that names no limit has none
    public static int speedUpAdsPerDay = int.MaxValue;
    public static RewardData adsReward = new();
    public static RatingSetting ratingSetting = new();
    public static RewardsKeyValue[]? rewards;
    public static ShopLiveOpsData shopLiveOps = new();
    public static Dictionary<string, int> defaultCurrency = new()
    {
        ["flake"] = 0,
        ["pumpkin"] = 0,
        ["egg"] = 0,
        ["heart"] = 0,
        ["sun"] = 0,
    };

    // Advisors: sapphires and days
    public static int weaponMaster0Price = 375;
    public static int weaponMaster1Price = 750;
    public static int weaponMaster2Price = 1200;
    public static int weaponMaster3Price = 2000;
    public static int weaponMaster0Length = 3;
    public static int weaponMaster1Length = 7;
    public static int weaponMaster2Length = 14;
    public static int weaponMaster3Length = 30;
    public static int commander0Price = 375;
    public static int commander1Price = 750;
    public static int commander2Price = 1200;
    public static int commander3Price = 2000;
    public static int commander0Length = 3;
    public static int commander1Length = 7;
    public static int commander2Length = 14;
    public static int commander3Length = 30;
    public static int saphirPriceForWA = 1500;
    public static int durationWA = 30;
    public static int watcherProtectTime = 6; // hours a day
    public static int watcherCooldownDuration = 20; // hours
    public static int recolterPrice = 1000;
    public static int recolterLength = 30;
    public static int timeBetweenAutoRE = 1;
    public static float IdleRecruiterClaimTime = 3600000; // ms

    // Camps, treasures, expeditions, calendar and live events
    public static int suppliesGainPerLevel = 100;
    public static int refillSuppliesCost = 500;
    public static MarauderSettings marauders = new();
    public static int treasureSpawnCooldown = 60; // s
    public static int treasureLastDuration = 30;
    public static int[] treasureSpawnList = [1, 2, 1, 0, 0, 0, 0, 1, 1, 0, 2, 0, 1, 1, 1, 1, 0, 0, 1, 1, 1, 0, 1, 0, 0, 1, 2, 0, 0, 1];
    public static ExpeditionSettings expeditionSettings = new();
    public static RewardData[] expeditionsConsumablesDrops = [];
    public static float[] expeditionsGoldDrops = [1, 2, 4, 6, 12]; // hours of production, by tier
    public static float[] expeditionsArmyDrops = [1, 2, 4, 6, 12];
    public static float[] expeditionsDropRates = [.2f, .04f, .008f, .0025f];
    public static RewardData[][] dailyMultiCalendar = RewardData.multiDailyRewardSetting;
    public static float dailyRewardClaimTime = 86_400_000; // ms
    public static DateSettings addressableLiveOpsDate = new();
    public static string[][] gamePlayDate = [];
    public static GamePlayEvent[] gamePlayEvents = GamePlayEvent.testGPE;
}
