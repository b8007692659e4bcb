/*
 * Makes the seven regions of a small world from a seed and checks them tile by tile: altitudes,
 * bridges, cities, temples and camps. Tiles are plain indices from 0 to RegionGrid.Tiles - 1;
 * RegionDraft.Near gives the neighbours of an index, with negative entries where the region ends,
 * and Place turns an index into a place in the world. Rules within a region use the indices, while
 * rules across borders, such as bridges and distances between cities, collect places over the
 * whole world first. The last test covers the file format instead.
 */
namespace Vardholm.LocalServer.Tests;

/// <summary>The rules that clients rely on, over whole worlds of several seeds.</summary>
public class RegionMakerTests
{
    /// <summary>
    /// A negative seed must work like the others.
    /// </summary>
    public static TheoryData<int> Seeds => [1, 2, 1007, 9032, -5];

    [Theory, MemberData(nameof(Seeds))]
    public void Only_shores_and_foothills_stand_between_land_and_the_rest(int seed)
    {
        foreach (var region in Make(seed))
        {
            // The water under a bridge has a start and an end on opposite sides, found at
            // Near[i][d] and Near[i][d + 3]. It may therefore touch land and is excepted from the
            // rule for open water.
            var spans = Spans(region);
            for (int i = 0; i < RegionGrid.Tiles; i++)
            {
                var near = RegionDraft.Near[i].Where(n => n >= 0).Select(region.Altitude);
                // Altitudes rise from water over shore, land and foothill to peaks. Water may
                // touch nothing above shore, and a peak nothing below foothill.
                if (region.Altitude(i) < TileCode.Shore && !spans.Contains(i))
                    Assert.All(near, a => Assert.True(a <= TileCode.Shore, $"open water at {Place(region, i)}"));
                if (region.Altitude(i) > TileCode.Foothill)
                    Assert.All(near, a => Assert.True(a >= TileCode.Foothill, $"open peak at {Place(region, i)}"));
                // Near knows no tiles beyond the rim, so the checks above cannot see across it.
                // The rim is pinned to fixed altitudes instead: shore on plain tiles, land where
                // something else stands.
                if (RegionDraft.ToRim(i) == 0)
                    Assert.Equal(region.Type(i) == TileTypes.Plain ? TileCode.Shore : TileCode.Land, region.Altitude(i));
            }
            // Every piece of land and every bridge hangs together, and no army leaves the land but over a bridge.
            var reached = Reach(region, Enumerable.Range(0, RegionGrid.Tiles).First(i => region.Type(i) == TileTypes.NeutralCity));
            for (int i = 0; i < RegionGrid.Tiles; i++)
                Assert.True(reached[i] == (region.Altitude(i) == TileCode.Land || spans.Contains(i)), $"{Place(region, i)} reached: {reached[i]}");
        }
    }

    [Theory, MemberData(nameof(Seeds))]
    public void Bridges_join_exactly_their_own_two_ends(int seed)
    {
        var world = Make(seed);
        List<Loc> starts = [.. Places(world, t => t == TileTypes.BridgeStart)],
            ends = [.. Places(world, t => t == TileTypes.BridgeEnd)];
        Assert.Equal(starts.Count, ends.Count);
        // Asked in both directions, so that starts and ends pair off one to one. Two bridges too
        // close together fail as well, because a start would then find two ends.
        Assert.All(starts, s => Assert.Single(ends, e => (s - e).Square < 5));
        Assert.All(ends, e => Assert.Single(starts, s => (s - e).Square < 5));
        // Two bridges for each of the twelve pairs of neighbours.
        Assert.Equal(24, starts.Count(s => ends.Any(e => s.StepsTo(e) == 1 && RegionGrid.CentreOf(s) != RegionGrid.CentreOf(e))));
    }

    [Theory, MemberData(nameof(Seeds))]
    public void Cities_have_room_and_camps_nearby(int seed)
    {
        var world = Make(seed);
        var cities = Places(world, TileTypes.IsCity).ToList();
        Assert.DoesNotContain(default, cities);
        // Cities keep at least six steps between them. The list spans the whole world, so this
        // holds across the borders of regions too.
        Assert.All(cities, c => Assert.DoesNotContain(cities, other => other != c && other.StepsTo(c) < 6));
        foreach (var region in world)
        {
            var types = Enumerable.Range(0, RegionGrid.Tiles).Select(region.Type).ToList();
            Assert.InRange(types.Count(TileTypes.IsCity), 140, 160);
            // One temple of each of the five types in every region.
            Assert.Equal([10, 11, 12, 13, 14], types.Where(TileTypes.IsTemple).Order());
            for (int i = 0; i < RegionGrid.Tiles; i++)
                if (TileTypes.IsCity(types[i]))
                    Assert.True(Camps(region, i, 10) >= 2, $"no camps near {Place(region, i)}");
        }
    }

    [Fact]
    public void A_region_survives_its_file_and_a_damaged_file_is_refused()
    {
        var region = RegionMaker.Make(new(151, -76), RegionGrid.Centres(1), 3);
        var file = region.ToFile();
        var read = RegionData.FromFile(file)!;
        Assert.Equal(file, read.ToFile());
        Assert.Equal((region.Centre, region.Biome), (read.Centre, read.Biome));
        // The file starts with the centre as two big-endian integers: 151 is 0, 0, 0, 151, and -76
        // in two's complement is 255, 255, 255, 180, since 256 - 76 = 180.
        Assert.Equal([0, 0, 0, 151, 255, 255, 255, 180], file[..8]);
        // One byte too few and four too many both give null, so the length has to match exactly.
        Assert.Null(RegionData.FromFile(file.AsSpan(0, file.Length - 1)));
        Assert.Null(RegionData.FromFile([.. file, .. file[^4..]]));
        // The same centre, centres and seed give the same bytes again.
        Assert.Equal(file, RegionMaker.Make(new(151, -76), RegionGrid.Centres(1), 3).ToFile());
    }

    static List<RegionData> Make(int seed)
    {
        var centres = RegionGrid.Centres(1);
        // The regions are made in parallel; AsOrdered keeps them in the order of the centres.
        return [.. centres.AsParallel().AsOrdered().Select(c => RegionMaker.Make(c, centres, seed))];
    }

    static IEnumerable<Loc> Places(List<RegionData> world, Func<int, bool> ofType) =>
        from region in world
        from i in Enumerable.Range(0, RegionGrid.Tiles)
        where ofType(region.Type(i))
        select Place(region, i);

    static Loc Place(RegionData region, int tile) => region.Centre + RegionGrid.Offsets[tile];

    /// <summary>Water that lies between the two ends of a bridge.</summary>
    static HashSet<int> Spans(RegionData region) =>
        [
            .. Enumerable
                .Range(0, RegionGrid.Tiles)
                .Where(i =>
                    region.Altitude(i) < TileCode.Shore
                    && RegionDraft.Near[i] is var n
                    && Enumerable.Range(0, 2).Any(d => n[d] >= 0 && n[d + 3] >= 0 && region.Type(n[d]) == 3 && region.Type(n[d + 3]) == 6)
                ),
        ];

    /// <summary>
    /// Index is negative for places outside the region. They are dropped, so near the rim only the
    /// part inside counts.
    /// </summary>
    static IEnumerable<int> Around(int tile, int radius) => Hex.Area(RegionGrid.Offsets[tile], radius).Select(RegionGrid.Index).Where(i => i >= 0);

    static int Camps(RegionData region, int tile, int radius) =>
        Around(tile, radius).Count(i => region.Type(i) == 0 && PropIds.IsClearing(region.Prop(i)));

    /// <summary>
    /// Breadth-first fill over tiles that do not block. A tile is marked when it is queued, not
    /// when it is taken out, so none is queued twice. The first tile is taken as passable without a
    /// check.
    /// </summary>
    static bool[] Reach(RegionData region, int from)
    {
        var reached = new bool[RegionGrid.Tiles];
        var queue = new Queue<int>([from]);
        reached[from] = true;
        while (queue.TryDequeue(out int i))
            foreach (int n in RegionDraft.Near[i].Where(n => n >= 0 && !reached[n] && !TileCode.Blocks(region.Altitude(n))))
            {
                reached[n] = true;
                queue.Enqueue(n);
            }
        return reached;
    }
}
