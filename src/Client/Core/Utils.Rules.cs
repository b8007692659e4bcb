namespace Vardholm.Client;

/// <summary>Rules that several screens ask about the own player. What the server computes too stands in Rules.</summary>
public static partial class Utils
{
    static MyPlayerData Player => GameManager.Data!.player;

    /// <summary>False for everybody until the own player is loaded.</summary>
    public static bool isMe(string? id) => id != null && GameManager.Data?.player._id == id;

    public static bool CanIBuy(int numberOfSapphire) => Player.sapphire >= numberOfSapphire;

    public static bool CanAttackNeutral() => Player.cities.Count <= GameSettings.neutralCityNumber && CanAttackAFK();

    /// <summary>Cities of players who have left.</summary>
    public static bool CanAttackAFK() => Player.conquestCounter < GameSettings.conquestLimit;

    /// <summary>How many items of each rarity a chest of that size holds for certain.</summary>
    public static Dictionary<string, int> CalculateGaranteed(int itemNB)
    {
        (string Rarity, int Threshold)[] thresholds =
        [
            ("rare", GameSettings.rareItemPT),
            ("epic", GameSettings.epicItemPT),
            ("mythical", GameSettings.mythicalItemPT),
            ("legendary", GameSettings.legendaryItemPT),
        ];
        return thresholds.Where(t => itemNB >= t.Threshold).ToDictionary(t => t.Rarity, t => itemNB / t.Threshold);
    }

    /// <summary>Sapphires to heal an army.</summary>
    public static int GetSapphirePriceForWounded(double woundedArmies, int level) =>
        BattleRules.HealPrice(
            woundedArmies,
            level,
            new(
                GameSettings.rewardMultiplicator,
                GameSettings.woundedArmyCurveAmplitude,
                GameSettings.woundedArmyCurvedelay,
                GameSettings.woundedArmyLimitMax,
                GameSettings.woundedArmyLowLevel
            ),
            GameManager.instance!.seasonController.woundedArmyMultiplicator
        );

    /// <summary>Supplies that an attack on a camp of that level costs.</summary>
    public static int GetSuppliesConsoForPve(int level) => (int)GameSettings.marauders.suppliesCost.At(level);

    /// <summary>The army of a camp of that level.</summary>
    public static double GetMaraudersPower(int level) => GameSettings.marauders.army.At(level);

    public static int GetTemplarSkyDustPrice(int nextTemplarLvl, int skillID) =>
        PlayerRules.TemplarPrice(GameSettings.templars[skillID].sdP, GameSettings.templars[skillID].mP, nextTemplarLvl);

    public static int GetTemplarSapphirePrice(int nextTemplarLvl, int skillID) =>
        PlayerRules.TemplarPrice(GameSettings.templars[skillID].saP, GameSettings.templars[skillID].mP, nextTemplarLvl);

    public static bool IsArmyLockingWall(double army, CityData city) => BattleRules.LocksWall(army, GameSettings.cityWallsLevelLock, city.Wall);

    public static float GetXpMultiplicator(double myPower, double enemyPower) => BattleRules.ExperienceFactor(myPower, enemyPower);

    /// <summary>From -3, far too weak, to 2, twice as strong.</summary>
    public static int GetPowerDiff(double myPower, double enemyPower) => BattleRules.PowerClass(myPower, enemyPower);

    /// <summary>The neutral cities that belong to the own main city, for the tutorial: a chain that begins with the nearest.</summary>
    public static List<Loc> GetMyNeutrals()
    {
        var (store, home) = (GameManager.Data!, Player.mainCityLoc);
        List<Loc> found = [];
        for (int radius = 10; radius <= 200 && found.Count < 3; radius += 10)
            found = [.. Hex.Area(home, radius).Where(at => store.GetCity(at)?.myNeutral == true)];
        if (found.Count < 3)
            Log.Warning("Neutral City close enough to main city not found.");
        if (found.Count == 0)
            return found;
        var first = found.MinBy(at => (at - home).Square);
        return [first, .. found.Where(at => at != first).OrderBy(at => (at - first).Square).ThenBy(at => (at - home).Square)];
    }

    /// <param name="introductoryPrice">As the store shows it; empty or "0" for a free first period.</param>
    public static string GetSubIntroducyPrice(string introductoryPrice) =>
        introductoryPrice is "" or "0" ? texts["VH_FREEWEEK"] : texts.Format("VH_FIRSTMONTH", introductoryPrice);
}
