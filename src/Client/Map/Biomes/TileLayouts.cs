using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>
/// Tiles composed by hand: "TileProps.json" holds for each biome, by prop id, what the tool for tiles copies. They take the place of what
/// would be spread there by chance.
/// </summary>
static class TileLayouts
{
    static readonly JsonNode all = JsonNode.Parse(Assets.Bytes("TileProps"))!;

    /// <param name="spread">The rest of the biome: its props are the ones to compose with.</param>
    public static IEnumerable<BiomeAsset> Of(string biome, IReadOnlyList<BiomeAsset> spread)
    {
        var props = Props(spread).ToDictionary(prop => prop.name);
        foreach (var (id, layout) in all[biome]?.AsObject() ?? [])
        {
            var read = TileExport.Read(layout!.ToJsonString()) ?? throw new JsonException($"TileProps: {biome} {id} is no tile");
            yield return new(int.Parse(id), int.Parse(id), false, read.ToPreset(props));
        }
    }

    public static IEnumerable<MeshSO> Props(IEnumerable<BiomeAsset> assets) =>
        assets.SelectMany(asset => asset.tileProp?.tilePreset ?? []).Select(placed => placed.mesh).DistinctBy(prop => prop.name);
}
