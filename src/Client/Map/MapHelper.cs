using System.Numerics;
using Vardholm.Rules;

namespace Vardholm.Client;

/// <summary>Places on a coarser grid, and on the straight line between two tiles.</summary>
public static class MapHelper
{
    /// <summary>World units from one place on a line to the next.</summary>
    const float Stride = 150;

    public static Loc GetChunkLocByTileLoc(Loc tile)
    {
        return new(Near(tile.X), Near(tile.Y));

        static int Near(int at) => (int)MathF.Round(at / (float)MapSettings.cubeDistanceBetweenChunks) * MapSettings.cubeDistanceBetweenChunks;
    }

    public static int GetmiddlePosCount(Vector3 a, Vector3 b) => (int)MathF.Round(Vector3.Distance(a, b) / Stride);

    /// <summary>The tiles on the way, without its ends.</summary>
    public static List<Loc> GetMiddlePos(Loc start, Loc end)
    {
        Vector3 a = Hex.World(start),
            b = Hex.World(end);
        int count = GetmiddlePosCount(a, b);
        return [.. Enumerable.Range(1, Math.Max(0, count - 1)).Select(i => Hex.At(a + (b - a) * i / count))];
    }
}
