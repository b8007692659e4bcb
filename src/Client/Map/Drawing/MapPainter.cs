using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>
/// Draws a frame of the map: what stands first, since its pixels are cheap and save dear ones of the ground behind; then the ground; then
/// what lies flat on it.
/// </summary>
sealed class MapPainter(Scene scene)
{
    const double secondsBetweenLooks = 5;

    /// <summary>From this level of detail on nothing moves through the air.</summary>
    const int withoutEffects = 3;

    /// <summary>Of the largest thing that stands on the map, with its shadow.</summary>
    const float largest = 6;

    readonly Material still = new("still"),
        moving = new("moving"),
        lying =
            new("flat")
            {
                Blended = true,
                TwoSided = true,
                Values = new() { ["_MainColor"] = Vector4.One },
            };
    readonly Mesh sea = OpenSea.Make();
    readonly GroundLook seaLook = new(MapArt.Biomes.baseBiome.regionMatValues);
    readonly List<RegionDrawer> seen = [];
    readonly List<StillMeshes> landscape = [];
    readonly List<(StillMeshes Meshes, List<Matrix4x4> Places)> cities = [];
    readonly List<Matrix4x4> places = [];

    /// <summary>Models take a while to make. The first picture of the map, behind the loading screen, does without them.</summary>
    readonly Task<bool> models = scene.Work(MapArt.Prepare);
    double nextLook;

    IRenderer Renderer => scene.Renderer;
    Camera Camera => Renderer.Camera;

    public void Draw(MapRegionCreator map, StandingModels standing, int lod)
    {
        TellShaders();
        Find(map.regionList, lod);
        cities.Clear();
        if (models.IsCompletedSuccessfully)
        {
            standing.Collect(cities);
            DrawCopies(map.bridgeMesh.lodMesh[0].Mesh, moving, map.bridges);
        }
        foreach (var (meshes, at) in cities)
            DrawCopies(meshes.Standing, still, at);
        foreach (var part in landscape)
            Draw(part.Standing, still);
        if (lod < withoutEffects)
            DrawEffects();
        DrawGround(lod >= TerritoryDrawer.Colored);
        // The shadows of cities are the highest: they come first and hide those of trees.
        foreach (var (meshes, at) in cities)
            DrawCopies(meshes.Flat, lying, at);
        foreach (var part in landscape)
            Draw(part.Flat, lying);
        foreach (var region in seen)
            Draw(region.Territory.Borders(lod)?.Flat, lying);
    }

    void TellShaders()
    {
        var focus = Focus;
        float distance = Vector3.Distance(Camera.Place, focus);
        var shared = Renderer.Shared;
        shared["_LightSource"] = new Vector4(MapLight.Sun, 0);
        shared["time"] = (float)(scene.Clock.Game % 3600);
        shared["focus"] = focus;
        shared["haze"] = MapLight.Haze;
        shared["hazeRange"] = new Vector2(0, .62f) * distance;
        shared["glint"] = Math.Clamp(1.3f - distance / 90, .15f, .8f);
    }

    /// <summary>The point of the ground that the camera looks at.</summary>
    Vector3 Focus => Camera.Ground(Renderer.Size / 2, Renderer.Size);

    void Find(IReadOnlyList<RegionDrawer> regions, int lod)
    {
        seen.Clear();
        landscape.Clear();
        double now = scene.Clock.Now;
        foreach (var region in regions)
            if (region.View.Look(Camera, Renderer.Size))
            {
                seen.Add(region);
                region.View.Collect(landscape, lod, now, Camera, Renderer.Size);
            }
        if (now < nextLook)
            return;
        nextLook = now + secondsBetweenLooks;
        foreach (var region in regions)
            region.View.GiveBackUnseen(now);
    }

    void DrawGround(bool showsRealms)
    {
        for (var kind = GroundKind.Mixed; kind >= GroundKind.Water; kind--)
            foreach (var region in seen)
                region.View.DrawGround(Renderer, kind, showsRealms);
        Renderer.Draw(sea, seaLook[GroundKind.Water, false], [Matrix4x4.CreateTranslation(Focus)]);
    }

    /// <summary>Those of the country in the middle.</summary>
    void DrawEffects()
    {
        if (seen.MinBy(region => Vector3.DistanceSquared(Hex.World(region.cubePosition), Focus)) is { } region)
            foreach (var effect in region.View.Biome.psList)
                effect.Draw(Renderer, Focus, (float)(scene.Clock.Game % 3600));
    }

    void Draw(Mesh? mesh, Material material)
    {
        if (mesh != null)
            Renderer.Draw(mesh, material);
    }

    /// <summary>Only those that are seen.</summary>
    void DrawCopies(Mesh? mesh, Material material, IReadOnlyList<Matrix4x4> at)
    {
        if (mesh == null)
            return;
        places.Clear();
        foreach (var place in at)
            if (Camera.Sees(place.Translation, largest, Renderer.Size))
                places.Add(place);
        Renderer.Draw(mesh, material, CollectionsMarshal.AsSpan(places));
    }
}
