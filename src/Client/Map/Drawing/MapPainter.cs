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
    readonly List<Matrix4x4> places = [];
    double nextLook;

    IRenderer Renderer => scene.Renderer;
    Camera Camera => Renderer.Camera;

    public void Draw(IReadOnlyList<RegionDrawer> regions, StandingModels standing, IReadOnlyList<Matrix4x4> bridges, int lod)
    {
        TellShaders();
        Find(regions, lod);
        foreach (var (_, mesh, at) in standing.All)
            Draw(mesh.Standing, still, at, mesh.Radius);
        foreach (var part in landscape)
            if (part.Standing is { } mesh)
                Renderer.Draw(mesh, still);
        Draw(MapArt.Bridge.lodMesh[0].Mesh, moving, bridges, 3);

        bool showsRealms = lod >= TerritoryDrawer.Colored;
        for (var kind = GroundKind.Mixed; kind >= GroundKind.Water; kind--)
            foreach (var region in seen)
                region.View.DrawGround(Renderer, kind, showsRealms);
        Renderer.Draw(sea, seaLook[GroundKind.Water, false], [Matrix4x4.CreateTranslation(Focus)]);

        // The shadows of cities are the highest: they come first and hide those of trees.
        foreach (var (_, mesh, at) in standing.All)
            Draw(mesh.Flat, lying, at, mesh.Radius);
        foreach (var part in landscape)
            if (part.Flat is { } mesh)
                Renderer.Draw(mesh, lying);
        foreach (var region in seen)
            if (region.Territory.Borders(lod)?.Flat is { } mesh)
                Renderer.Draw(mesh, lying);
    }

    /// <summary>The point of the ground that the camera looks at.</summary>
    Vector3 Focus => Camera.Ground(Renderer.Size / 2, Renderer.Size);

    void TellShaders()
    {
        float distance = Vector3.Distance(Camera.Place, Focus);
        var shared = Renderer.Shared;
        shared["_LightSource"] = new Vector4(MapLight.Sun, 0);
        shared["time"] = (float)(scene.Clock.Game % 3600);
        shared["focus"] = Focus;
        shared["haze"] = MapLight.Haze;
        shared["hazeRange"] = new Vector2(0, .62f) * distance;
        shared["glint"] = Math.Clamp(1.3f - distance / 90, .15f, .8f);
    }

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

    /// <summary>Only the copies that are seen.</summary>
    void Draw(Mesh? mesh, Material material, IReadOnlyList<Matrix4x4> at, float radius)
    {
        if (mesh == null)
            return;
        places.Clear();
        foreach (var place in at)
            if (Camera.Sees(place.Translation, radius, Renderer.Size))
                places.Add(place);
        Renderer.Draw(mesh, material, CollectionsMarshal.AsSpan(places));
    }
}
