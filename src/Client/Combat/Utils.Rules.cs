namespace Vardholm.Client;

/// <summary>Whom the player may attack, and what it costs him. What the server computes too stands in Rules.</summary>
public static partial class Utils
{
    public static bool CanAttackNeutral() => me.cities.Count <= GameSettings.neutralCityNumber && CanAttackAFK();

    /// <summary>Cities of players who have left.</summary>
    public static bool CanAttackAFK() => me.conquestCounter < GameSettings.conquestLimit;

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
            hub.seasonController.woundedArmyMultiplicator
        );

    /// <summary>Supplies that an attack on a camp of that level costs.</summary>
    public static int GetSuppliesConsoForPve(int level) => (int)GameSettings.marauders.suppliesCost.At(level);

    /// <summary>The army of a camp of that level.</summary>
    public static double GetMaraudersPower(int level) => GameSettings.marauders.army.At(level);

    public static bool IsArmyLockingWall(double army, CityData city) => BattleRules.LocksWall(army, GameSettings.cityWallsLevelLock, city.Wall);

    public static float GetXpMultiplicator(double myPower, double enemyPower) => BattleRules.ExperienceFactor(myPower, enemyPower);

    /// <summary>From -3, far too weak, to 2, twice as strong.</summary>
    public static int GetPowerDiff(double myPower, double enemyPower) => BattleRules.PowerClass(myPower, enemyPower);
}
