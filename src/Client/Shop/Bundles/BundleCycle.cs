namespace Vardholm.Client;

/// <summary>When each of the numbered bundles is on: a few in turn, then a pause, then again from an easier one.</summary>
public static class BundleCycle
{
    /// <summary>There is no bundle at that time.</summary>
    public const int None = -1;

    /// <param name="index">The last one bought, or where the player stands.</param>
    /// <param name="date">Since when he stands there.</param>
    /// <param name="best">The highest one he has ever bought.</param>
    /// <param name="count">How many there are.</param>
    public static (int Index, DateTime Until) At(DateTime now, int index, DateTime date, int best, int count)
    {
        int inTurn = GameSettings.numberOfBundleToShow,
            step = Math.Max(0, index + inTurn - count); // near the end the turn is shorter
        var (on, off) = (Hours(GameSettings.hourToClaimProgressiveBundle), Hours(GameSettings.hourToRestartProgressiveBundle));
        long round = (inTurn * on + off).Ticks;
        while (true)
        {
            bool pause = step++ % (inTurn + 1) == inTurn;
            date += pause ? off : on;
            index = pause ? First(best) - 1 : index + 1;
            if (pause && date < now) // rounds are alike from here on, and whoever never bought one stands in year 1
                date = date.AddTicks((now - date).Ticks / round * round);
            if (date >= now)
                return (pause || index > count ? None : index, date);
        }
    }

    static TimeSpan Hours(int setting) => TimeSpan.FromHours(Math.Max(1, setting));

    /// <summary>After a pause.</summary>
    static int First(int best)
    {
        var firsts = GameSettings.IndexToSubstractFromPackNumber;
        return best <= 0 || firsts.Length == 0 ? 1 : firsts[Math.Min(best, firsts.Length) - 1];
    }
}
