using System.Numerics;

namespace Vardholm.Client;

/// <summary>The shape of a region's ground: one corner for each tile, moved a little so that no grid is seen, mountains raised.</summary>
sealed class Relief
{
    const float Jitter = 1.2f;

    /// <summary>A tile of open water counts as deep from here on.</summary>
    const float TilesToDeep = 5,
        TilesToRim = 7;

    readonly RegionData region;

    /// <param name="height">How many times higher than usual the mountains stand.</param>
    public Relief(RegionData region, float height)
    {
        this.region = region;
        for (int i = 0; i < Points.Length; i++)
        {
            var tile = region.Centre + RegionGrid.Offsets[i];
            var at = Hex.World(tile) + new Vector3(Noise.Unit(tile, 1) - .5f, 0, Noise.Unit(tile, 2) - .5f) * Jitter;
            // Smooth noise, not dice: slopes stay in one piece.
            Points[i] = at with
            {
                Y = height * MathF.Max(0, (1 + .5f * Noise.Perlin(at.X * .21f, at.Z * .21f, 3)) * (region.Altitude(i) - TileCode.Foothill)),
            };
        }
    }

    public Vector3[] Points { get; } = new Vector3[RegionGrid.Tiles];

    /// <summary>The tile under a point; -1 outside of the region.</summary>
    public int Find(Vector3 at) => RegionGrid.Index(Hex.At(at) - region.Centre);

    /// <summary>The sunlight that higher ground towards the sun leaves.</summary>
    public float Sunlight(int tile)
    {
        const float step = 2.6f,
            far = 15;
        var from = Points[tile];
        float left = 1;
        for (float way = step; way < far; way += step)
            if (Find(from - MapLight.Sun * new Vector3(way, 0, way)) is >= 0 and var other)
                left = MathF.Min(left, 1 - Math.Clamp((Points[other].Y - from.Y - way * .95f) * .9f, 0, .55f));
        return left;
    }

    /// <summary>The sky that slopes and woods around leave.</summary>
    public float Skylight(int tile)
    {
        float left = 1;
        foreach (var step in Hex.Dirs)
            if (RegionGrid.Index(RegionGrid.Offsets[tile] + step) is >= 0 and var other)
                left -= Math.Clamp((Points[other].Y - Points[tile].Y) * .035f, 0, .08f) + (IsWood(other) ? .022f : 0);
        return left;
    }

    /// <summary>0 at the shore, 1 far out and along the rim, where the neighbour cannot know of these shallows.</summary>
    public float[] Depths()
    {
        var depths = new float[RegionGrid.Tiles];
        Array.Fill(depths, 1);
        var next = new Queue<int>();
        for (int i = 0; i < depths.Length; i++)
            if (region.Altitude(i) >= TileCode.Land)
            {
                depths[i] = 0;
                next.Enqueue(i);
            }
        while (next.TryDequeue(out int tile))
            foreach (var step in Hex.Dirs)
                if (RegionGrid.Index(RegionGrid.Offsets[tile] + step) is >= 0 and var other && depths[other] > depths[tile] + 1 / TilesToDeep)
                {
                    depths[other] = depths[tile] + 1 / TilesToDeep;
                    next.Enqueue(other);
                }
        for (int i = 0; i < depths.Length; i++)
            depths[i] = MathF.Max(depths[i], 1 - (RegionGrid.Radius - RegionGrid.Offsets[i].Ring) / TilesToRim);
        return depths;
    }

    bool IsWood(int tile) => region.Altitude(tile) == TileCode.Land && region.Prop(tile) is >= PropIds.Pines and < PropIds.Bushes;
}
