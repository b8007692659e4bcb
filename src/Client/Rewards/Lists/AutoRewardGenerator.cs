namespace Vardholm.Client;

/// <summary>What a reward holds, as a line of tiles: the same everywhere.</summary>
public sealed class AutoRewardGenerator : Stack
{
    /// <summary>Of a tile's side, for a light as large as a legendary one's.</summary>
    const float Shine = 2f / 100;

    readonly Row tiles = new() { Gap = 12 },
        lights = new() { Gap = 12 };
    readonly List<AutoRewardPrefab> pool = [];
    readonly bool glows;

    /// <param name="glows">A light behind each tile shows its worth; made for dark ground.</param>
    public AutoRewardGenerator(bool glows = false)
    {
        this.glows = glows;
        if (glows)
            Add(lights);
        Add(glows ? new Panel { Children = [tiles] } : tiles); // lights are panels too, and lie over all that is none
    }

    /// <summary>The side of a tile.</summary>
    public float TileSize { get; init; } = 116;

    /// <summary>Where the tiles stand in more room than they need: 0 left, 1 right.</summary>
    public float Align
    {
        get => tiles.Align;
        init => tiles.Align = lights.Align = value;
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
        if (glows)
            Light(pool.Where(tile => tile.Active));
        return this;
    }

    void Light(IEnumerable<AutoRewardPrefab> shown)
    {
        lights.DestroyChildren();
        foreach (var tile in shown)
            lights.Add(
                new Stack
                {
                    Width = TileSize,
                    Height = TileSize,
                    Children = [new RayLight { Scale = TileSize * Shine, Components = [new ShaderBGItemsPack { rarity = tile.Rarity }] }],
                }
            );
    }
}
