namespace Vardholm.Client;

/// <summary>What a reward holds, as a line of tiles: the same everywhere.</summary>
public sealed class AutoRewardGenerator : Stack
{
    readonly Row tiles = new() { Gap = 12 };
    readonly List<AutoRewardPrefab> pool = [];

    public AutoRewardGenerator() => Add(tiles);

    /// <summary>The side of a tile.</summary>
    public float TileSize { get; init; } = 116;

    /// <summary>Where the tiles stand in more room than they need: 0 left, 1 right.</summary>
    public float Align
    {
        get => tiles.Align;
        init => tiles.Align = value;
    }

    public AutoRewardGenerator Setup(RewardData reward) => SetupList([reward]);

    public AutoRewardGenerator SetupList(IEnumerable<RewardData> rewards)
    {
        var things = rewards.SelectMany(reward => reward.GetRewardDict()).ToList();
        while (pool.Count < things.Count)
        {
            pool.Add(new(TileSize));
            tiles.Add(pool[^1]);
        }
        for (int i = 0; i < pool.Count; i++)
            if (pool[i].Active = i < things.Count)
                pool[i].Setup(things[i].Key, things[i].Amount);
        return this;
    }
}
