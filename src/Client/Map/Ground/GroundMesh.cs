/*
 * Builds a region's ground from its data and relief, then draws chosen stretches of it. The
 * constructor packs light and kind into each corner and sorts the triangles by kind, then by area,
 * noting where each group begins. Draw uses those starts to join neighbouring visible areas into
 * one call. Realm colours lie apart in the mesh's tint, so they can change without a rebuild.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The ground of a region in one mesh, drawn kind by kind and only where it is seen.</summary>
sealed class GroundMesh : IDisposable
{
    const int Kinds = 3;
    readonly Mesh mesh;

    /// <summary>Where the triangles of each kind and area begin: all areas of a kind follow each other.</summary>
    readonly int[] from = new int[Kinds * AreaGrid.Areas + 1];

    public GroundMesh(RegionData region, Relief relief)
    {
        var corners = new GroundVertex[GroundShape.Corners];
        var depths = relief.Depths();
        for (int i = 0; i < RegionGrid.Tiles; i++)
        {
            var light = new Rgba(new Vector3(relief.Sunlight(i), relief.Skylight(i), depths[i]), 0);
            corners[i] = new(relief.Points[i], light, KindOf(region, i, relief.Points[i]));
        }
        var origin = Hex.World(region.Centre);
        // Level with deep, fully lit water and a little lower than the tiles, so the edge slopes
        // towards the open sea at -.08.
        for (int i = 0; i < GroundShape.RimCorners; i++)
            corners[RegionGrid.Tiles + i] = new(origin + GroundShape.Rim[i] with { Y = -.04f }, new(Vector3.One, 0), new(new Vector3(0, .5f, 1), 0));

        var triangles = new List<ushort>(RegionGrid.Tiles * 6);
        // Part 40 is kind 1, land, in area 3 (40 / 37 and 40 % 37). Each triangle matches one kind
        // only, so it is stored once.
        for (int part = 0; part < Kinds * AreaGrid.Areas; part++)
        {
            from[part] = triangles.Count;
            var all = GroundShape.Triangles[part % AreaGrid.Areas];
            for (int i = 0; i < all.Length; i += 3)
                if (KindOf(corners[all[i]].Kind, corners[all[i + 1]].Kind, corners[all[i + 2]].Kind) == (GroundKind)(part / AreaGrid.Areas))
                    triangles.AddRange(all.AsSpan(i, 3));
        }
        from[^1] = triangles.Count;
        mesh = Mesh.Of<GroundVertex>(corners, [.. triangles], new Rgba[GroundShape.Corners]);
    }

    /// <summary>Colour and strength of the owner's realm for each tile.</summary>
    public Rgba[] Realms
    {
        get => mesh.Tint!;
        set => mesh.Tint = value;
    }

    public void Draw(IRenderer renderer, Material material, GroundKind kind, ReadOnlySpan<bool> areasSeen)
    {
        // One start more than there are areas, so a run that reaches the last area still finds its
        // end.
        var starts = from.AsSpan((int)kind * AreaGrid.Areas, AreaGrid.Areas + 1);
        for (int i = 0; i < areasSeen.Length; i++)
        {
            int first = i;
            // With areas 2 and 3 seen, i stops at 4 and one call covers both; the loop then skips
            // 4, already known to be unseen.
            while (i < areasSeen.Length && areasSeen[i])
                i++;
            renderer.Draw(mesh, material, starts[first], starts[i] - starts[first]);
        }
    }

    public void Dispose() => mesh.Dispose();

    static Rgba KindOf(RegionData region, int tile, Vector3 at)
    {
        const int bareMeadow = PropIds.Meadow,
            bareGrass = PropIds.Grass;
        var place = region.Centre + RegionGrid.Offsets[tile];
        int altitude = region.Altitude(tile),
            prop = region.Prop(tile);
        if (TileTypes.IsCity(region.Type(tile)) || altitude == TileCode.Land && prop == 0)
            prop = Noise.Unit(place, 4) > .75f ? bareMeadow : bareGrass;
        // Counted from Land, so a foothill gets a height here although Relief leaves it flat, and
        // its triangles become mixed.
        float height = altitude >= TileCode.Foothill ? (altitude - TileCode.Land) * .2f : 0,
            water = altitude switch
            {
                < TileCode.Shore => 1,
                TileCode.Shore => .701f + .299f * Noise.Unit(place, 5),
                _ => 0,
            };
        return new(new Vector3(height, Noise.Perlin(at.X * .37f, at.Z * .37f), water), prop * .001f);
    }

    static GroundKind KindOf(Rgba a, Rgba b, Rgba c)
    {
        var kind = One(a);
        return kind == One(b) && kind == One(c) ? kind : GroundKind.Mixed;

        // Shore water starts at .701, about 178 of 255, so shore corners count as water; a
        // triangle is mixed where its corners differ.
        static GroundKind One(Rgba corner) =>
            corner.B >= 178 ? GroundKind.Water
            : corner is { R: 0, B: 0 } ? GroundKind.Land
            : GroundKind.Mixed;
    }
}
