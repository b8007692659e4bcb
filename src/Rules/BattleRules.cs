namespace Vardholm.Rules;

/// <summary>Powers, losses and what a fight is worth.</summary>
public static class BattleRules
{
    public static double AttackPower(double army, double strikerPercent) => army + army * strikerPercent / 100;

    /// <summary>A temple has neither wall nor city bonus: pass 0 for both.</summary>
    public static double DefencePower(double army, double guardianPercent, double cityPercent, double wall) =>
        army + army * guardianPercent / 100 + army * cityPercent / 100 + wall;

    /// <summary>What the winner loses of `army`, by its own power and the loser's.</summary>
    public static double WinnerLoss(double army, double power, double loserPower) =>
        army * (0.3f * loserPower + 0.7 * (loserPower * (loserPower / power) + MathF.Sqrt((float)loserPower))) / power;

    /// <summary>Factor on the experience against an opponent of another strength.</summary>
    public static float ExperienceFactor(double ownPower, double otherPower) =>
        (otherPower * 100 / ownPower) switch
        {
            > 200 => 2,
            > 150 => 1.5f,
            > 50 => 1,
            > 40 => 0.5f,
            _ => 0,
        };

    /// <summary>Class of an opponent, from -3 (far too weak) to 2 (twice as strong).</summary>
    public static int PowerClass(double ownPower, double otherPower) =>
        (otherPower * 100 / ownPower) switch
        {
            < 30 => -3,
            < 40 => -2,
            < 50 => -1,
            < 150 => 0,
            < 200 => 1,
            _ => 2,
        };

    /// <summary>An army this large on its way to a city stops its growth.</summary>
    public static bool LocksWall(double army, float share, long wall) => army >= share * wall;

    /// <summary>Sapphires to heal all wounded.</summary>
    public static int HealPrice(double wounded, int playerLevel, HealSettings s, double leagueFactor)
    {
        double basis = Math.Floor(Math.Pow(s.RewardMultiplicator, playerLevel - 2) * 50);
        double e = Math.Exp(-(0.2 * playerLevel - 8) / s.CurveDelay);
        double each = s.LowLevel + s.LimitMax * s.CurveAmplitude / (s.CurveAmplitude + e);
        return (int)Math.Ceiling(each * (wounded / basis * leagueFactor));
    }
}

/// <summary>Settings of the healing price.</summary>
public readonly record struct HealSettings(double RewardMultiplicator, double CurveAmplitude, double CurveDelay, double LimitMax, double LowLevel);
