namespace Vardholm.Client;

/// <summary>One kind of country: its ground and what grows on it.</summary>
public sealed class BiomeSO
{
    readonly Dictionary<int, BiomeAsset> byProp = [];

    public required string name { get; init; }
    public required RegionValues regionMatValues { get; init; }
    public required IReadOnlyList<BiomeAsset> assetList
    {
        get;
        init
        {
            field = value;
            foreach (var asset in value)
                for (int prop = asset.min; prop <= asset.max; prop++)
                    byProp.TryAdd(prop, asset);
        }
    }

    /// <summary>What the ground is painted with.</summary>
    internal GroundLook ground => field ??= new(regionMatValues);

    /// <summary>Rocks that stand on raised tiles: the lower slopes first, then as many for the tops.</summary>
    public required IReadOnlyList<MeshSO> crags { get; init; }

    public BiomeAsset? GetBiomeAssetFromID(int value) => byProp.GetValueOrDefault(value);
}
