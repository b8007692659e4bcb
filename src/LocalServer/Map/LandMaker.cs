/*
 * Shapes the ground of one region in a shared draft, writing altitudes, bridge types and the Kept
 * marks. Make runs the steps in a fixed order: noise gives land and sea, tongues of land tie the
 * crossings to the interior, homes are cleared, and mountains rise on what is left. Kept marks
 * tongues and homes, and MayRise bars mountains from them. All chance comes from noise, so the
 * same seed and neighbours give the same ground.
 */
namespace Vardholm.LocalServer;

/// <summary>First steps of a region: land and sea, crossings to the neighbours, open places for main cities, mountains.</summary>
sealed class LandMaker(RegionDraft draft, IReadOnlyCollection<Loc> regions)
{
    /// <summary>Open land around the place of a main city.</summary>
    public const int OpenRadius = 8;

    const int HomeDistance = 42,
        HomesWanted = 4;

    /// <summary>The tile of each bridge that leads out of the region.</summary>
    public List<int> Crossings { get; } = [];

    /// <summary>Tiles for main cities, the best first.</summary>
    public List<int> Homes { get; } = [];

    public void Make()
    {
        RaiseLand();
        BuildCrossings();
        ClearHomes();
        RaiseMountains();
        draft.Close();
    }

    void RaiseLand()
    {
        for (int i = 0; i < RegionGrid.Tiles; i++)
        {
            int rim = RegionDraft.ToRim(i);
            // The nearer the rim, the higher the wave must be. Land needs a Wave above about 0.35
            // at 34 steps or more from the rim, 0.57 at 9 steps and 0.82 at 2.
            float inland = Smooth(0, 34, rim) * 0.95f - 0.8f * (1 - Smooth(1, 9, rim)),
                wave = draft.Wave(i, 58, 1, 5) - 0.5f;
            bool land = rim > 1 && inland + wave * 3.6f > 0.40f;
            draft.Altitude[i] =
                land ? TileCode.Land
                : rim == 0 ? TileCode.Shore
                : TileCode.Shore - 1;
        }
    }

    /// <summary>Two crossings on every side with a neighbour. Both regions work out the same pairs of tiles.</summary>
    void BuildCrossings()
    {
        foreach (var d in RegionGrid.Dirs)
        {
            var other = draft.Centre + d;
            if (!regions.Contains(other))
                continue;
            // Ordering the two centres gives both regions the same a and b, and with them the same
            // pairs and noise.
            bool first = (draft.Centre.X, draft.Centre.Y).CompareTo((other.X, other.Y)) < 0;
            Loc a = first ? draft.Centre : other,
                b = first ? other : draft.Centre;
            // Each rim tile of a that touches b's rim gives one pair. Take(1) keeps a tile with
            // two such neighbours from counting twice.
            var pairs = (
                from o in RegionGrid.Offsets
                where o.Ring == RegionGrid.Radius
                from step in Hex.Dirs.Where(s => (a + o + s).StepsTo(b) == RegionGrid.Radius).Take(1)
                select (A: a + o, B: a + o + step)
            ).ToList();
            for (int k = 0; k < 2; k++)
            {
                // The ranges for k = 0 and k = 1 lie apart, so the crossings do too. With 40 pairs
                // and noise from 0 to 1, they fall near 8 to 14 and 26 to 32.
                float along = (k == 0 ? 0.2f : 0.65f) + 0.15f * Noise.Unit(a.X + b.X, a.Y + b.Y, draft.Seed + k);
                var pair = pairs[(int)(along * pairs.Count)];
                int end = RegionGrid.Index((first ? pair.A : pair.B) - draft.Centre);
                BuildTongue(end, k);
                draft.Type[end] = first ? TileTypes.BridgeStart : TileTypes.BridgeEnd;
                Crossings.Add(end);
            }
        }
    }

    /// <summary>A winding tongue of land from a crossing to the interior, widening as it goes.</summary>
    void BuildTongue(int end, int bend)
    {
        var from = RegionGrid.Offsets[end];
        float length = MathF.Sqrt(from.X * from.X + from.Y * from.Y + from.X * from.Y);
        for (int step = 0; step < 36; step++)
        {
            // The sway runs across the line to the middle and starts at zero, so step 0 is exactly
            // the crossing. The bend shifts the curve, so that the two tongues of a side differ.
            float left = 1 - step / (float)RegionGrid.Radius,
                sway = MathF.Sin(step * 0.33f + bend * 2) * 2.2f * Math.Min(1, step / 6f);
            int i = RegionGrid.Index(
                new((int)MathF.Round(from.X * left - sway * from.Y / length), (int)MathF.Round(from.Y * left + sway * from.X / length))
            );
            if (i < 0)
                continue;
            // Ends once the tongue has reached natural land. Without the test of Kept it could
            // stop on ground it has just laid itself.
            if (step > 12 && draft.IsLand(i) && !draft.Kept[i] && RegionDraft.Near[i].All(draft.IsLand))
                return;
            int width = step == 0 ? 0 : 1 + (int)(step / 9f * (0.6f + 0.8f * draft.Wave(i, 9, 15, 1)));
            // On the rim only the crossing itself becomes land, so a widened tongue opens no
            // second way to the neighbour.
            foreach (var l in Hex.Area(RegionGrid.Offsets[i], width))
                if (RegionGrid.Index(l) is >= 0 and var tile && (RegionDraft.ToRim(tile) > 0 || tile == end))
                    Keep(tile);
        }
    }

    /// <summary>Wide open ground, far from each other and in the first region near its middle.</summary>
    void ClearHomes()
    {
        var water = RegionDraft.Distance(i => !draft.IsLand(i));
        var middle = RegionGrid.Index(default);
        // Low scores come first: 10 steps from the middle with water 9 away gives -8, 30 steps
        // with water 14 away gives 2. Water beyond 14 earns nothing more. The filter ensures that
        // the whole cleared area is already land inside the region.
        foreach (
            int i in Enumerable
                .Range(0, RegionGrid.Tiles)
                .Where(i => water[i] > OpenRadius && RegionDraft.ToRim(i) > 20)
                .OrderBy(i => RegionDraft.Steps(i, middle) - 2 * Math.Min(water[i], 14))
        )
        {
            if (Homes.Count == HomesWanted)
                return;
            // The world's origin is left out. Poor ground may yield fewer homes than wanted.
            if (draft.Centre + RegionGrid.Offsets[i] == default || Homes.Any(h => RegionDraft.Steps(h, i) < HomeDistance))
                continue;
            Homes.Add(i);
            foreach (var l in Hex.Area(RegionGrid.Offsets[i], OpenRadius))
                Keep(RegionGrid.Index(l));
        }
    }

    /// <summary>Chains follow the zero line of one noise and are broad where a second one is high.</summary>
    void RaiseMountains()
    {
        var high = new bool[RegionGrid.Tiles];
        // A second wave of 0.7 lets the first stray 0.09 from 0.5; at 0.40 or less nothing rises.
        for (int i = 0; i < high.Length; i++)
            high[i] =
                MayRise(i) && RegionDraft.ToRim(i) > 6 && MathF.Abs(draft.Wave(i, 85, 40, 3) - 0.5f) < (draft.Wave(i, 60, 60, 2) - 0.40f) * 0.30f;
        // Smooths the chains: tiles with fewer than two high neighbours sink, and gaps with five
        // or more fill up. Each pass reads a copy, so the order of tiles has no effect.
        for (int pass = 0; pass < 2; pass++)
        {
            var before = (bool[])high.Clone();
            for (int i = 0; i < high.Length; i++)
            {
                int neighbours = RegionDraft.Near[i].Count(n => n >= 0 && before[n]);
                high[i] = neighbours > 1 && (high[i] || neighbours >= 5 && MayRise(i));
            }
        }
        // Counts steps to the nearest tile that is not high, so 1 is the edge and heights grow
        // inwards.
        var inside = RegionDraft.Distance(i => !high[i]);
        for (int i = 0; i < high.Length; i++)
            if (high[i])
                draft.Altitude[i] = inside[i] switch
                {
                    1 => TileCode.Foothill,
                    2 => 7,
                    3 => 7 + (int)(Noise.Unit(i, 3, draft.Seed) * 1.8f),
                    _ => 8 + (int)(Noise.Unit(i, 4, draft.Seed) * 2),
                };
    }

    bool MayRise(int tile) => draft.IsLand(tile) && !draft.Kept[tile];

    void Keep(int tile)
    {
        draft.Altitude[tile] = TileCode.Land;
        draft.Kept[tile] = true;
    }

    /// <summary>
    /// Eases from 0 to 1 with flat ends, and values outside the range are clamped: Smooth(0, 34,
    /// 17) is 0.5.
    /// </summary>
    static float Smooth(float from, float to, float value)
    {
        value = Math.Clamp((value - from) / (to - from), 0, 1);
        return value * value * (3 - 2 * value);
    }
}
