using System.Numerics;

namespace Vardholm.Client;

/// <summary>How a region is seen: its ground, its landscape and its borders, each only where the camera looks.</summary>
sealed class RegionView : IDisposable
{
    /// <summary>From this level of detail on areas are drawn as a whole.</summary>
    const int wholeAreas = 2;
    const double keptUnseen = 30;

    /// <summary>Of a region with all that stands on it.</summary>
    const float radius = 170;

    BuiltRegion region;
    readonly Vector3 centre;
    readonly LandscapePatch[] areas,
        leaves;
    readonly bool[] areasSeen = new bool[AreaGrid.Areas];
    readonly List<StillMeshes> near = [];

    public RegionView(BuiltRegion region, Workshop workshop)
    {
        this.region = region;
        centre = Hex.World(region.Centre);
        areas = [.. AreaGrid.AreaCentres.Select((c, i) => Patch(c, AreaGrid.AreaRadius, AreaGrid.AreaTiles[i]))];
        leaves = [.. AreaGrid.LeafCentres.Select((c, i) => Patch(c, AreaGrid.LeafRadius, AreaGrid.LeafTiles[i]))];

        LandscapePatch Patch(Vector3 at, float size, int[] tiles) => new(region.Landscape, workshop, centre + at, size, tiles);
    }

    public RegionData Data => region.Data;
    public BiomeSO Biome => region.Biome;

    /// <summary>Colour and strength of the owner for each tile.</summary>
    public Rgba[] Realms
    {
        set => region.Ground.Realms = value;
    }

    /// <summary>Shows the same region in another look.</summary>
    public void Change(BuiltRegion next)
    {
        next.Ground.Realms = region.Ground.Realms;
        region.Ground.Dispose();
        region = next;
        foreach (var patch in (LandscapePatch[])[.. areas, .. leaves])
            patch.Landscape = next.Landscape;
    }

    /// <summary>Finds what the camera sees. False for nothing at all.</summary>
    public bool Look(Camera camera, Vector2 window)
    {
        if (!camera.Sees(centre, radius, window))
            return false;
        for (int i = 0; i < areas.Length; i++)
            areasSeen[i] = camera.Sees(centre + AreaGrid.AreaCentres[i], AreaGrid.AreaRadius, window);
        return areasSeen.Contains(true);
    }

    /// <summary>Adds the landscape in view. While a level of detail is built, another one stands in.</summary>
    public void Collect(List<StillMeshes> into, int lod, double now, Camera camera, Vector2 window)
    {
        lod = Math.Min(lod, LandscapePatch.Levels - 1);
        for (int i = 0; i < areas.Length; i++)
        {
            if (!areasSeen[i])
                continue;
            near.Clear();
            bool complete = true;
            if (lod >= wholeAreas && areas[i].Get(lod, now) is { } whole)
                near.Add(whole);
            else
                foreach (var leaf in leaves.AsSpan(i * AreaGrid.LeavesEach, AreaGrid.LeavesEach))
                    if (leaf.IsSeen(camera, window))
                    {
                        var part = (lod < wholeAreas ? leaf.Get(lod, now) : null) ?? leaf.Any;
                        if (part == null)
                            complete = false;
                        else
                            near.Add(part);
                    }
            if (!complete && areas[i].Any is { } other)
                into.Add(other);
            else
                into.AddRange(near);
        }
    }

    public void DrawGround(IRenderer renderer, GroundKind kind, bool showsRealms) =>
        region.Ground.Draw(renderer, region.Biome.ground[kind, showsRealms], kind, areasSeen);

    public void GiveBackUnseen(double now)
    {
        foreach (var patch in areas)
            patch.GiveBack(now - keptUnseen);
        foreach (var patch in leaves)
            patch.GiveBack(now - keptUnseen);
    }

    public void Dispose()
    {
        GiveBackUnseen(double.PositiveInfinity);
        region.Ground.Dispose();
    }
}
