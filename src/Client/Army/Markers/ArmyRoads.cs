using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>The arrows along the ways of all armies, made anew when an army comes or goes. Armies on the same road share them.</summary>
sealed class ArmyRoads
{
    /// <summary>Tiles that are drawn together, to each side.</summary>
    const int area = 16;

    const float arrowSize = .65f;

    static readonly Material toEnemyPath_Mat = FlatShapes.Paint(new(1, .42f, .32f, 1)),
        toFriendPath_Mat = FlatShapes.Paint(new(1, .97f, .82f, 1));

    readonly List<(Mesh Arrows, Material Material)> meshes = [];
    bool known;

    public void Forget()
    {
        foreach (var (arrows, _) in meshes)
            arrows.Dispose();
        meshes.Clear();
        known = false;
    }

    public void Draw(IRenderer renderer, List<ArmyMovementMono> armies)
    {
        if (!known)
            Map(armies);
        foreach (var (arrows, material) in meshes)
            if (renderer.Camera.Sees(arrows.Centre, arrows.Radius, renderer.Size))
                renderer.Draw(arrows, material);
    }

    void Map(List<ArmyMovementMono> armies)
    {
        known = true;
        var marked = new HashSet<(Material, Loc From, Loc To)>();
        var areas = new Dictionary<(Material, int, int), List<Matrix4x4>>();
        foreach (var army in armies)
        {
            if (army.path is not { } way)
                continue;
            var material = army.type == ArmyMovementMono.Type.ToEnemy ? toEnemyPath_Mat : toFriendPath_Mat;
            // No arrows before the target and the city they come from: they would hide them.
            for (int i = 1; i < way.Length - 1; i++)
            {
                var (from, to) = (way.Tiles[i + 1], way.Tiles[i]);
                if (!marked.Add((material, from, to)))
                    continue;
                ref var places = ref CollectionsMarshal.GetValueRefOrAddDefault(
                    areas,
                    (material, (int)MathF.Floor((float)to.X / area), (int)MathF.Floor((float)to.Y / area)),
                    out _
                );
                (places ??= []).AddRange(way.Place(i, arrowSize), way.Place(i + .5f, arrowSize));
            }
        }
        foreach (var ((material, _, _), places) in areas)
            meshes.Add((FlatShapes.Repeat(FlatShapes.Arrow, places), material));
    }
}
