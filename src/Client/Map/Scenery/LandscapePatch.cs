using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// A piece of landscape and its meshes, one for each level of detail in which it was seen lately. Those of a landscape that has changed
/// stand until the new ones are built.
/// </summary>
sealed class LandscapePatch(Landscape landscape, Workshop workshop, Vector3 centre, float radius, int[] tiles)
{
    public const int Levels = 5;
    readonly StillMeshes?[] meshes = new StillMeshes?[Levels];
    readonly Landscape?[] shown = new Landscape?[Levels];
    readonly bool[] ordered = new bool[Levels];
    double seen;

    public Landscape Landscape { private get; set; } = landscape;

    public bool IsSeen(Camera camera, Vector2 window) => tiles.Length > 0 && camera.Sees(centre, radius, window);

    /// <summary>None until another thread has built it.</summary>
    public StillMeshes? Get(int lod, double now)
    {
        seen = now;
        if (shown[lod] != Landscape && !ordered[lod] && workshop.TakesOrders)
            Order(lod);
        return meshes[lod];
    }

    /// <summary>Any level that is there, to stand in for another.</summary>
    public StillMeshes? Any => Array.Find(meshes, m => m != null);

    async void Order(int lod)
    {
        ordered[lod] = true;
        var wanted = Landscape;
        var made = await workshop.Make(() => wanted.Build(tiles, lod));
        if (!ordered[lod])
            return; // not wanted any more
        ordered[lod] = false;
        meshes[lod]?.Dispose();
        (meshes[lod], shown[lod]) = (made, wanted);
    }

    /// <summary>Gives back what was last seen before a time.</summary>
    public void GiveBack(double before)
    {
        if (seen >= before)
            return;
        Array.Clear(ordered);
        Array.Clear(shown);
        for (int i = 0; i < Levels; i++)
        {
            meshes[i]?.Dispose();
            meshes[i] = null;
        }
    }
}
