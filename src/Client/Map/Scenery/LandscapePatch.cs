using System.Numerics;

namespace Vardholm.Client;

/// <summary>A piece of landscape and its meshes, one for each level of detail in which it was seen lately.</summary>
sealed class LandscapePatch(Landscape landscape, Vector3 centre, float radius, int[] tiles)
{
    const int Levels = 5;
    readonly StillMeshes?[] meshes = new StillMeshes?[Levels];
    readonly bool[] asked = new bool[Levels];
    double seen;

    public bool IsEmpty => tiles.Length == 0;

    public bool IsSeen(in MapEye eye, float margin = 0) => !IsEmpty && eye.Sees(centre, radius + margin);

    /// <summary>The mesh of a level, or while it is built on another thread that of the level most like it.</summary>
    public StillMeshes? Get(Scene scene, int lod)
    {
        lod = Math.Min(lod, Levels - 1);
        seen = scene.Clock.Now;
        if (meshes[lod] is { } ready)
            return ready;
        Ask(scene, lod);
        return meshes.Where(m => m != null).MinBy(m => Math.Abs(Array.IndexOf(meshes, m) - lod));
    }

    public async void Ask(Scene scene, int lod)
    {
        if (asked[lod])
            return;
        asked[lod] = true;
        var made = await scene.Work(() => landscape.Build(tiles, lod));
        if (asked[lod])
            meshes[lod] = made;
    }

    /// <summary>Gives back what was last seen before a time.</summary>
    public void GiveBack(double before)
    {
        if (seen >= before)
            return;
        Array.Clear(asked);
        for (int i = 0; i < Levels; i++)
        {
            meshes[i]?.Dispose();
            meshes[i] = null;
        }
    }
}
