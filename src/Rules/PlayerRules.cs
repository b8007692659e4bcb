namespace Vardholm.Rules;

/// <summary>Levels and prices of a player.</summary>
public static class PlayerRules
{
    /// <summary>Experience needed from `level` to the next.</summary>
    public static double ExperienceToLevelUp(float first, float multiplicator, int level) =>
        MathF.Ceiling(first * MathF.Pow(multiplicator, level - 1));

    /// <summary>Price of the next templar, in skydust or sapphires by the base price given.</summary>
    public static int TemplarPrice(int basePrice, float multiplicator, int nextLevel) =>
        (int)MathF.Round(basePrice * MathF.Pow(multiplicator, nextLevel - 1));
}
