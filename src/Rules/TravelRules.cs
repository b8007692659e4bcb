namespace Vardholm.Rules;

/// <summary>How long armies walk.</summary>
public static class TravelRules
{
    /// <summary>Time for a path that counts both end tiles, without haste or demotivation.</summary>
    public static TimeSpan Time(int pathTiles, long army, float secondsPerTile, double sizeMultiplicator, float speedPercent, double factor = 1)
    {
        float divisor = speedPercent / 100 + 1;
        double seconds = SizeFactor(army, sizeMultiplicator) * secondsPerTile * (pathTiles - 1) / divisor * factor;
        return TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
    }

    /// <summary>One multiplication for each power of ten above 10 soldiers.</summary>
    public static double SizeFactor(long army, double multiplicator)
    {
        int times = 0;
        for (float left = army; left > 10; left /= 10)
            times++;
        return Math.Pow(multiplicator, times);
    }
}
