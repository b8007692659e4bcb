/*
 * Lays rivers over the land already drawn and makes sure armies can get about, changing the draft
 * in place. Rivers and bridges come first, then ways are cut to the main land, and what is still
 * cut off sinks or turns to mountain. Each stage reads the ground the last one left, so their
 * order matters. It needs some land and at least one tile in mustReach.
 */
namespace Vardholm.LocalServer;

/// <summary>Second steps of a region: rivers with bridges, and passes and fords until all land hangs together.</summary>
sealed class WaterMaker(RegionDraft draft, List<int> mustReach)
{
    const int Rivers = 9,
        RiverSpacing = 11,
        BridgeSpacing = 10,
        IsletSize = 8,
        IslandSize = 40;

    public void Make()
    {
        DigRivers();
        // Reach is stopped by shores and foothills only, so open water and peaks beside land must
        // be closed off before pieces are told apart.
        draft.Close();
        Connect();
        DropRest();
        // DropRest makes new peaks, and those beside water have to become foothills.
        draft.Close();
    }

    /// <summary>Rivers run from the foot of the mountains to the nearest water, one tile wide.</summary>
    void DigRivers()
    {
        var river = new HashSet<int>();
        var springs = new List<int>();
        // Taken once, before any digging, while Route reads altitudes as they change, so a later
        // river may end in an earlier one.
        var sea = RegionDraft.Distance(i => draft.Altitude[i] <= TileCode.Shore);
        foreach (
            int spring in Enumerable
                .Range(0, RegionGrid.Tiles)
                .Where(i => draft.Altitude[i] == TileCode.Foothill && sea[i] > 5)
                .OrderByDescending(i => sea[i] + 7 * draft.Dice.NextDouble())
        )
        {
            if (springs.Count >= Rivers)
                break;
            if (river.Any(r => RegionDraft.Steps(r, spring) < RiverSpacing))
                continue;
            // Cheapest where the wave is near 0.5, which bends the river: 0.5 costs 1, 0.6 costs
            // 5, rock or kept land 60.
            var path = RegionDraft.Route(
                spring,
                i => draft.Altitude[i] <= TileCode.Shore,
                i => draft.Altitude[i] >= TileCode.Foothill || draft.Kept[i] ? 60 : 1 + 40 * MathF.Abs(draft.Wave(i, 24, 77, 3) - 0.5f)
            );
            // The price of 60 only discourages kept land, so the path is still checked for it.
            if (path == null || path.Count is < 8 or > 70 || path.Any(i => draft.Kept[i] || RegionDraft.ToRim(i) < 3))
                continue;
            springs.Add(spring);
            // The spring stays a foothill. The last tile is water already and may be deep, which
            // Min preserves.
            foreach (int i in path.Skip(1))
            {
                if (draft.IsLand(i))
                    river.Add(i);
                draft.Altitude[i] = Math.Min(draft.Altitude[i], TileCode.Shore);
            }
        }
        var spans = new List<int>();
        // Sorted first because a HashSet promises no order, and the same seed must give the same
        // bridges.
        foreach (int i in river.Order().OrderBy(_ => draft.Dice.Next()))
            if (spans.All(s => RegionDraft.Steps(s, i) > BridgeSpacing) && TrySpan(i))
                spans.Add(i);
    }

    /// <summary>A bridge: its two ends on the banks, passable water between them. Only these two directions are joined by clients.</summary>
    bool TrySpan(int water)
    {
        var near = RegionDraft.Near[water];
        // This far from the rim no neighbour is -1, so they can serve as indexes.
        if (RegionDraft.ToRim(water) < 8 || near.Count(n => draft.Altitude[n] <= TileCode.Shore) > 2)
            return false;
        for (int d = 0; d < 2; d++)
        {
            int start = near[d],
                end = near[d + 3];
            if (!draft.IsPlain(start) || !draft.IsPlain(end) || RegionDraft.Near[start].Concat(RegionDraft.Near[end]).Count(draft.IsLand) < 7)
                continue;
            // Shore would stop armies; one lower lets them pass, and Spanned keeps Close from
            // turning it back into shore.
            draft.Altitude[water] = TileCode.Shore - 1;
            draft.Spanned[water] = true;
            draft.Type[start] = TileTypes.BridgeStart;
            draft.Type[end] = TileTypes.BridgeEnd;
            return true;
        }
        return false;
    }

    /// <summary>Cuts the cheapest way from every crossing, home and large piece of land to the main land.</summary>
    void Connect()
    {
        int root = Pieces().MaxBy(p => p.Count)![0];
        while (true)
        {
            var main = draft.Reach(root);
            int lost = mustReach.FirstOrDefault(i => !main[i], -1);
            if (lost < 0)
                lost = Pieces().FirstOrDefault(p => p.Count > IslandSize && !main[p[0]])?[0] ?? -1;
            if (lost < 0)
                return;
            // The path starts at the lost tile itself, so a required tile in water or rock becomes
            // land too. Two tiles of water cost 14 and two of rock 18, so a ford wins over an
            // equally long pass.
            var path = RegionDraft.Route(
                lost,
                i => main[i],
                i =>
                    draft.IsLand(i) ? 1
                    : RegionDraft.ToRim(i) < 3 ? 500
                    : draft.Altitude[i] >= TileCode.Foothill ? 9
                    : 7
            )!;
            foreach (int i in path.Where(i => !draft.IsLand(i) && !draft.Spanned[i]))
            {
                draft.Altitude[i] = TileCode.Land;
                draft.Kept[i] = true;
            }
            draft.Close();
        }
    }

    /// <summary>Land that nobody can reach: small bits by the water sink, the rest becomes mountain.</summary>
    void DropRest()
    {
        // Connect has joined all of mustReach to the main land, so its first tile serves as the
        // start.
        var main = draft.Reach(mustReach[0]);
        foreach (var piece in Pieces().Where(p => !main[p[0]]).ToList())
        {
            bool sinks = piece.Count < IsletSize && piece.Any(t => RegionDraft.Near[t].Any(n => draft.Altitude[n] <= TileCode.Shore));
            foreach (int i in piece)
            {
                draft.Altitude[i] = sinks ? TileCode.Shore : TileCode.Foothill + 1;
                // Bridge ends on dropped land go, and the spans beside them too, so no half bridge
                // is left.
                draft.Type[i] = TileTypes.Plain;
                foreach (int n in RegionDraft.Near[i].Where(n => n >= 0))
                    draft.Spanned[n] = false;
            }
        }
        // Shores and foothills that no longer border on land.
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (RegionDraft.ToRim(i) > 0 && TileCode.Blocks(draft.Altitude[i]) && !RegionDraft.Near[i].Any(draft.IsLand))
                draft.Altitude[i] = draft.Altitude[i] == TileCode.Shore ? TileCode.Shore - 1 : TileCode.Foothill + 1;
    }

    /// <summary>The pieces of land that hang together.</summary>
    List<List<int>> Pieces()
    {
        var pieces = new List<List<int>>();
        var done = new bool[RegionGrid.Tiles];
        for (int i = 0; i < done.Length; i++)
        {
            if (done[i] || !draft.IsLand(i))
                continue;
            // Reach crosses bridges, so both banks count as one piece, though the water between
            // isn't listed in it.
            var reach = draft.Reach(i);
            var piece = new List<int>();
            for (int k = 0; k < reach.Length; k++)
                if (reach[k] && draft.IsLand(k))
                {
                    done[k] = true;
                    piece.Add(k);
                }
            pieces.Add(piece);
        }
        return pieces;
    }
}
