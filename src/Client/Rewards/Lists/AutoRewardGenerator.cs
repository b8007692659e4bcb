namespace Vardholm.Client;

/// <summary>What a reward holds, as a line of tiles: the same everywhere.</summary>
public sealed class AutoRewardGenerator : Stack
{
    readonly Row tiles = new() { Gap = 12 };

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
        tiles.DestroyChildren();
        foreach (var (key, amount) in rewards.SelectMany(reward => reward.GetRewardDict()))
            if (RewardScriptableDataBase.GetRewardScriptableFromID(key) is { } look)
                tiles.Add(new RewardTile(look.image, amount > 1 ? NumberFormat.Format3digits(amount) : "", TileSize, look.rarity));
            else
                Log.Error("can't find scriptable " + key);
        return this;
    }
}
