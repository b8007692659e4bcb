namespace Vardholm.Client;

/// <summary>One kind of country: its ground and what grows on it.</summary>
public sealed record BiomeSO
{
    readonly Dictionary<int, BiomeAsset> byProp = null!;
    readonly Lazy<GroundLook> look = null!;

    public required string name { get; init; }
    public required RegionValues regionMatValues
    {
        get;
        init
        {
            field = value;
            look = new(() => new(value));
        }
    }
    public required IReadOnlyList<BiomeAsset> assetList
    {
        get;
        init
        {
            field = value;
            byProp = [];
            foreach (var asset in value)
                for (int prop = asset.min; prop <= asset.max; prop++)
                    byProp.TryAdd(prop, asset);
        }
    }

    /// <summary>What the ground is painted with.</summary>
    internal GroundLook ground => look.Value;

    /// <summary>Rocks that stand on raised tiles: the lower slopes first, then as many for the tops.</summary>
    public required IReadOnlyList<MeshSO> crags { get; init; }

    /// <summary>What moves through the air.</summary>
    internal IReadOnlyList<Airborne> psList { get; init; } = [];

    public BiomeAsset? GetBiomeAssetFromID(int value) => byProp.GetValueOrDefault(value);
}
