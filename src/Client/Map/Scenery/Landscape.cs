using System.Numerics;

namespace Vardholm.Client;

/// <summary>What stands and lies on the ground of a region and never changes: trees, fields, rocks, crags, roads.</summary>
sealed class Landscape(RegionData region, BiomeSO biome, Relief relief)
{
    /// <summary>Levels of detail from which on something is left out.</summary>
    const int withoutWind = 2,
        withoutShadows = 3,
        withoutRoads = 4;

    /// <summary>From this level on every third copy is left out and the others are larger.</summary>
    const int thinned = 2;
    const float enlarged = 1.14f;

    readonly Roads roads = new(region);

    public StillMeshes Build(int[] tiles, int lod)
    {
        var models = new StillModels();
        int tracks = 0;
        if (lod < withoutRoads)
            foreach (int tile in tiles) // first: they lie below the shadows
            foreach (var (from, to) in roads.On(tile))
                AddTrack(models, from, to, lod, tracks++);
        foreach (int tile in tiles)
            if (region.Altitude(tile) >= TileCode.Foothill)
                AddCrag(models, tile, lod);
            else if (region.Type(tile) == TileTypes.Plain && biome.GetBiomeAssetFromID(region.Prop(tile))?.tileProp is { } props)
                AddProps(models, tile, props, lod);
        return models.Finish();
    }

    void AddProps(StillModels models, int tile, TilePropsSO props, int lod)
    {
        const float roadWidth = .42f;
        var place = region.Centre + RegionGrid.Offsets[tile];
        var middle = Hex.World(place);
        int number = 0;
        foreach (var (thing, copies) in props.tilePreset)
        foreach (var copy in copies)
        {
            number++;
            if (lod >= thinned && number % 3 == 0 || thing.In(copy.scale).GetLodMesh(lod) is not { } model)
                continue;
            var at = middle + copy.pos;
            if (roads.IsNear(tile, at, roadWidth))
                continue;
            var matrix = (lod < thinned ? copy with { pos = at } : copy with { pos = at, scale = copy.scale * enlarged }).mat;
            float shade = .92f + .16f * Noise.Unit(place.X + number * 7, place.Y, 9);
            models.Add(model, matrix, Vector3.One, shade, lod < withoutShadows, lod < withoutWind);
        }
    }

    /// <summary>
    /// Rocks on some of the raised tiles; the ground alone would be too smooth. On the flat ones at their foot they tell that no army gets through.
    /// </summary>
    void AddCrag(StillModels models, int tile, int lod)
    {
        var place = region.Centre + RegionGrid.Offsets[tile];
        int height = region.Altitude(tile) - TileCode.Foothill;
        float share = height switch
        {
            0 => .6f,
            1 => .28f,
            _ => .5f,
        };
        if (Noise.Unit(place, 15) >= share)
            return;
        int kinds = biome.crags.Count / 2,
            kind = (int)(Noise.Hash(place.X, place.Y, 16) % kinds) + (height > 1 ? kinds : 0);
        float size = height * .22f + (height == 0 ? .5f : .8f) + .5f * Noise.Unit(place, 18);
        var copy = new ObjData(relief.Points[tile] - new Vector3(0, .2f, 0), size, Noise.Unit(place, 17) * MathF.Tau);
        models.Add(biome.crags[kind].GetLodMesh(lod)!, copy.mat, Vector3.One, shadow: false, wind: false);
    }

    void AddTrack(StillModels models, Vector3 from, Vector3 to, int lod, int number)
    {
        var way = to - from;
        if (way.LengthSquared() < 1e-4f)
            return;
        var aside = Vector3.Normalize(new(-way.Z, 0, way.X)) * (.13f + .05f * lod);
        way *= .12f; // the pieces overlap, so that no gap opens in a bend
        var up = new Vector3(0, .018f - number % 64 * .00015f, 0); // where two overlap, the lower one is hidden
        var (start, end) = (from - way + up, to + way + up);
        var earth = new Rgba(ModelMaker.Rgb((uint)biome.regionMatValues.earthColor) * 1.08f, .8f);
        models.AddFlat(start - aside, end + aside, end - aside, earth);
        models.AddFlat(start - aside, start + aside, end + aside, earth);
    }
}
