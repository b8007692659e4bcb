using System.Numerics;

namespace Vardholm.Client;

/// <summary>Land of one owner within a region.</summary>
/// <param name="Owner">The same for all cities of a player; each city that nobody rules stands for itself.</param>
readonly record struct Holding(string Owner, Relation Relation, List<Loc> Land);

/// <summary>Who rules a region, worked out on another thread: the borders for one level of detail, and a colour for each tile.</summary>
sealed class Realm
{
    /// <summary>From this level of detail on land that nobody rules has no borders.</summary>
    const int withoutNeutral = 3;

    /// <summary>So few tiles are no land of their own.</summary>
    const int scrap = 8;

    readonly Loc centre;
    readonly Holding?[] holders = new Holding?[RegionGrid.Tiles];

    public Realm(Loc centre, IReadOnlyList<Holding> holdings, int lod)
    {
        this.centre = centre;
        foreach (var holding in holdings)
        foreach (var tile in holding.Land)
            holders[RegionGrid.Index(tile - centre)] = holding;
        GiveAwayScraps();
        Borders = Mark(lod);
        Colors = Paint();
    }

    public StillMeshes Borders { get; }

    /// <summary>Strong along the border, faint inside. Nobody's land keeps its own colour.</summary>
    public Rgba[] Colors { get; }

    /// <summary>Land that a mountain or a river cuts off from the rest looks like a mistake where it is only a few tiles: the neighbour has it, or nobody.</summary>
    void GiveAwayScraps()
    {
        var seen = new bool[holders.Length];
        var isScrap = new bool[holders.Length];
        List<List<int>> scraps = [];
        for (int i = 0; i < holders.Length; i++)
        {
            if (seen[i] || holders[i] == null)
                continue;
            var patch = Patch(i, seen);
            if (patch.Count > scrap)
                continue;
            scraps.Add(patch);
            foreach (int tile in patch)
                isScrap[tile] = true;
        }
        foreach (var patch in scraps)
        {
            var neighbours = patch.SelectMany(Beside).Where(tile => !isScrap[tile]).Select(tile => holders[tile]!.Value);
            var heir = neighbours.GroupBy(holder => holder.Owner).MaxBy(same => same.Count())?.First();
            if (heir == null && patch.Count >= holders[patch[0]]!.Value.Land.Count)
                continue; // all that its city has
            foreach (int tile in patch)
                holders[tile] = heir;
        }
    }

    /// <summary>All land of the same owner that hangs together with a tile.</summary>
    List<int> Patch(int from, bool[] seen)
    {
        List<int> patch = [from];
        seen[from] = true;
        for (int next = 0; next < patch.Count; next++)
            foreach (int tile in Beside(patch[next]))
                if (!seen[tile] && holders[tile]!.Value.Owner == holders[from]!.Value.Owner)
                {
                    seen[tile] = true;
                    patch.Add(tile);
                }
        return patch;
    }

    /// <summary>The tiles around one that belong to somebody.</summary>
    IEnumerable<int> Beside(int tile) =>
        Hex.Dirs.Select(step => RegionGrid.Index(RegionGrid.Offsets[tile] + step)).Where(other => other >= 0 && holders[other] != null);

    StillMeshes Mark(int lod)
    {
        var models = new StillModels();
        var border = new BorderMaker(models, BorderSize(lod));
        Span<bool> isOutside = stackalloc bool[6];
        for (int i = 0; i < holders.Length; i++)
        {
            if (holders[i] is not { } holder || holder.Relation == Relation.Neutral && lod >= withoutNeutral)
                continue;
            for (int side = 0; side < 6; side++)
                isOutside[side] = !IsSame(i, Hex.Dirs[side], holder.Owner);
            border.AddTile(centre + RegionGrid.Offsets[i], holder.Relation, isOutside);
        }
        return models.Finish();
    }

    Rgba[] Paint()
    {
        var colors = new Rgba[GroundShape.Corners];
        for (int i = 0; i < holders.Length; i++)
            if (holders[i] is { Relation: not Relation.Neutral } holder)
            {
                float strength =
                    IsBorder(i, 1, holder.Owner) ? .62f
                    : IsBorder(i, 2, holder.Owner) ? .42f
                    : .24f;
                colors[i] = new(Vector3.Lerp(holder.Relation.Color(), Vector3.One, .12f), strength);
            }
        return colors;
    }

    /// <summary>Lines grow as the camera moves away.</summary>
    static float BorderSize(int lod) => .75f + .45f * Math.Clamp(lod * .25f, 0, 1);

    bool IsBorder(int tile, int steps, string owner) => Hex.Dirs.Any(step => !IsSame(tile, step * steps, owner));

    /// <summary>Regions meet on bridges only, and a bridge needs no border.</summary>
    bool IsSame(int tile, Loc step, string owner)
    {
        int other = RegionGrid.Index(RegionGrid.Offsets[tile] + step);
        return other < 0 || holders[other]?.Owner == owner;
    }
}
