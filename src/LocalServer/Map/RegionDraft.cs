namespace Vardholm.LocalServer;

/// <summary>A region while it is being made, and the ways to look around in it. Tiles are numbered as in `RegionGrid.Offsets`.</summary>
sealed class RegionDraft(Loc centre, int seed)
{
    /// <summary>The six neighbours of each tile; -1 beyond the region.</summary>
    public static readonly int[][] Near = [.. RegionGrid.Offsets.Select(o => Hex.Dirs.Select(d => RegionGrid.Index(o + d)).ToArray())];

    public Loc Centre { get; } = centre;
    public int Seed { get; } = seed;
    public Random Dice { get; } = new(seed ^ (int)Noise.Hash(centre.X, centre.Y, 5));

    public int[] Altitude { get; } = new int[RegionGrid.Tiles];
    public int[] Type { get; } = new int[RegionGrid.Tiles];
    public int[] Prop { get; } = new int[RegionGrid.Tiles];

    /// <summary>Land that must stay open: no mountain, no river.</summary>
    public bool[] Kept { get; } = new bool[RegionGrid.Tiles];

    /// <summary>Water under a bridge: armies pass.</summary>
    public bool[] Spanned { get; } = new bool[RegionGrid.Tiles];

    public bool IsLand(int tile) => tile >= 0 && Altitude[tile] == TileCode.Land;

    /// <summary>Land on which nothing stands yet.</summary>
    public bool IsPlain(int tile) => IsLand(tile) && Type[tile] == TileTypes.Plain;

    /// <summary>Rings between a tile and the rim of the region.</summary>
    public static int ToRim(int tile) => RegionGrid.Radius - RegionGrid.Offsets[tile].Ring;

    public static int Steps(int a, int b) => RegionGrid.Offsets[a].StepsTo(RegionGrid.Offsets[b]);

    /// <summary>Smooth noise over the world, so that it runs on across regions.</summary>
    public float Wave(int tile, float scale, int salt, int octaves)
    {
        var at = Hex.World(Centre + RegionGrid.Offsets[tile]);
        return Noise.Fbm(at.X / scale + 91.7f, at.Z / scale - 33.1f, Seed + salt, octaves);
    }

    /// <summary>Steps from each tile to the nearest that fits; 999 when none does.</summary>
    public static int[] Distance(Func<int, bool> fits)
    {
        var distance = new int[RegionGrid.Tiles];
        Array.Fill(distance, 999);
        var queue = new Queue<int>();
        for (int i = 0; i < distance.Length; i++)
        {
            if (!fits(i))
                continue;
            distance[i] = 0;
            queue.Enqueue(i);
        }
        while (queue.TryDequeue(out int i))
            foreach (int n in Near[i])
                if (n >= 0 && distance[n] == 999)
                {
                    distance[n] = distance[i] + 1;
                    queue.Enqueue(n);
                }
        return distance;
    }

    /// <summary>Everything an army can reach from a tile.</summary>
    public bool[] Reach(int from)
    {
        var reached = new bool[RegionGrid.Tiles];
        var queue = new Queue<int>();
        reached[from] = true;
        queue.Enqueue(from);
        while (queue.TryDequeue(out int i))
            foreach (int n in Near[i])
                if (n >= 0 && !reached[n] && !TileCode.Blocks(Altitude[n]))
                {
                    reached[n] = true;
                    queue.Enqueue(n);
                }
        return reached;
    }

    /// <summary>Cheapest way from a tile to the first one that fits; null without a way.</summary>
    public static List<int>? Route(int from, Func<int, bool> fits, Func<int, float> cost)
    {
        var back = new int[RegionGrid.Tiles];
        var best = new float[RegionGrid.Tiles];
        Array.Fill(best, float.MaxValue);
        best[from] = 0;
        back[from] = from;
        var queue = new PriorityQueue<int, float>();
        queue.Enqueue(from, 0);
        while (queue.TryDequeue(out int i, out float paid))
        {
            if (paid > best[i])
                continue;
            if (i != from && fits(i))
            {
                var path = new List<int> { i };
                while (i != from)
                    path.Add(i = back[i]);
                path.Reverse();
                return path;
            }
            foreach (int n in Near[i])
            {
                if (n < 0 || paid + cost(n) is var total && total >= best[n])
                    continue;
                best[n] = total;
                back[n] = i;
                queue.Enqueue(n, total);
            }
        }
        return null;
    }

    /// <summary>
    /// Only shore and foothills stop an army, so open water and peaks must never touch the land: water beside land becomes
    /// shore, a peak beside land becomes a foothill.
    /// </summary>
    public void Close()
    {
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (Altitude[i] < TileCode.Shore && !Spanned[i] && Near[i].Any(n => n >= 0 && Altitude[n] >= TileCode.Land))
                Altitude[i] = TileCode.Shore;
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (Altitude[i] > TileCode.Foothill && Near[i].Any(n => n >= 0 && Altitude[n] <= TileCode.Land))
                Altitude[i] = TileCode.Foothill;
    }

    public RegionData Finish(int biome) =>
        new(Centre, biome, [.. Type.Select(t => (byte)t)], [.. Altitude.Zip(Prop, (altitude, prop) => (short)TileCode.Of(altitude, prop))]);
}
