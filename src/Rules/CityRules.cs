namespace Vardholm.Rules;

/// <summary>What a city of a level makes, costs and withstands.</summary>
public static class CityRules
{
    /// <summary>Gold or soldiers per hour.</summary>
    public static double PerHour(int baseValue, double multiplicator, int level) => baseValue * Math.Pow(multiplicator, level - 1);

    /// <summary>Gold for the step from `level` to the next.</summary>
    public static double LevelUpCost(int baseCost, float multiplicator, int level) => baseCost * Math.Pow(multiplicator, level - 1);

    public static double Points(int baseValue, double multiplicator, int level) => Math.Floor(baseValue * Math.Pow(multiplicator, level - 1));

    public static int DefencePercent(float perLevel, int level) => (int)MathF.Round(perLevel * level);

    /// <summary>Soldiers that the wall is worth.</summary>
    public static long Wall(int levelOne, float multiplicator, int level) => (long)Math.Round(levelOne * Math.Pow(multiplicator, level - 1));
}
