namespace Vardholm.LocalServer;

/// <summary>What a player is given for a new level.</summary>
/// <param name="Each">For every level.</param>
/// <param name="Levels">On top, for single levels.</param>
/// <param name="Between">On top of high levels that have no gift of their own, in turn.</param>
sealed record LevelGifts(RewardData Each, LevelGifts.Growing GoldAndArmy, LevelGifts.OfLevel[] Levels, RewardData[] Between)
{
    const int TurnsBegin = 21;

    public IEnumerable<RewardData> For(int level)
    {
        double amount = Math.Round(GoldAndArmy.First * Math.Pow(GoldAndArmy.Growth, level - 2));
        return [Each, new() { Gold = amount, Army = amount }, Special(level)];
    }

    RewardData Special(int level)
    {
        if (Own(level) is { } own)
            return own.Gain;
        if (level < TurnsBegin)
            return new();
        int turn = Enumerable.Range(TurnsBegin, level - TurnsBegin).Count(l => Own(l) == null);
        return Between[turn % Between.Length];
    }

    OfLevel? Own(int level) => Array.Find(Levels, gift => gift.Level == level);

    public sealed record OfLevel(int Level, RewardData Gain);

    /// <summary>At level 2, and how much more at each further one.</summary>
    public sealed record Growing(double First, double Growth);
}
