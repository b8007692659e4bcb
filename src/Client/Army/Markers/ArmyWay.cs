using System.Numerics;

namespace Vardholm.Client;

/// <summary>The way of an army over the map: a smooth curve from tile to tile.</summary>
public sealed class ArmyWay
{
    /// <summary>How far the way keeps off the middle of a tile, so that armies on one road don't hide each other.</summary>
    const float stray = Hex.Size * .25f;

    /// <summary>Towards the eye: it looks the same there, but no tree hides it.</summary>
    public static readonly Vector3 Lift = MapView.Forward * -1.2f;

    readonly Vector3[] points;

    /// <param name="tiles">From the target back to the start.</param>
    /// <param name="army">Each strays in its own way.</param>
    public ArmyWay(Loc[] tiles, string army)
    {
        Tiles = tiles;
        int seed = army.Aggregate(17, (sum, sign) => sum * 31 + sign);
        points = [.. tiles.Select(tile => Hex.World(tile) + new Vector3(Stray(tile, seed), 0, Stray(tile, seed + 1)))];
    }

    static float Stray(Loc tile, int seed) => (Noise.Unit(tile, seed) * 2 - 1) * stray;

    public IReadOnlyList<Loc> Tiles { get; }

    /// <summary>Tiles from the start to the target.</summary>
    public int Length => points.Length - 1;

    /// <param name="left">Tiles left to the target.</param>
    public Vector3 At(float left) => SmoothWay.At(points, left);

    /// <summary>Something that looks along the way, towards the target.</summary>
    public Matrix4x4 Place(float left, float size)
    {
        const float step = .1f;
        float from = Math.Clamp(left, 0, Length - step);
        var ahead = At(from) - At(from + step);
        return Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(MathF.Atan2(ahead.X, ahead.Z)) * Matrix4x4.CreateTranslation(At(left) + Lift);
    }
}
