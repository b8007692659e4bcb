namespace Vardholm.Rules;

/// <summary>What a beaten camp gives up: of its prisoners and of its hoard a share each, times the rate that the raider's place earns.</summary>
public static class CampRules
{
    /// <summary>The shares at the best rate, in percent.</summary>
    public const int Savior = 50,
        Reclaimer = 20;

    /// <summary>What a camp holds for each hundred of its marauders.</summary>
    const int Captives = 40,
        Hoard = 5000;

    /// <summary>By which a place finds its rate: how many stand before it, in whole percent of all.</summary>
    /// <param name="rank">From 0.</param>
    public static int Percentile(int rank, int count) => count == 0 ? 0 : (int)(Math.Max(0, rank) * 100L / count);

    /// <summary>A share at a rate, whole as in every report.</summary>
    /// <param name="rate">As a fraction.</param>
    public static int Percent(int share, double rate) => (int)Whole(share * rate);

    public static double Gold(double marauders, double rate) => Part(marauders, Hoard, Reclaimer * rate);

    /// <summary>They join the army.</summary>
    public static long Prisoners(double marauders, double rate) => (long)Part(marauders, Captives, Savior * rate);

    static double Part(double marauders, int held, double percent) => Whole(marauders * held * percent / (100 * 100));

    static double Whole(double amount) => Math.Round(amount, MidpointRounding.AwayFromZero);
}
