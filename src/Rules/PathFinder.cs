namespace Vardholm.Rules;

/// <summary>
/// Finds the way between two tiles or two regions. Each step costs 1 while the estimate counts twice the distance: the
/// search runs almost straight at the goal. Client and server must agree on the path, so costs, order of directions and
/// first-come order among equals are part of the rules.
/// </summary>
public static class PathFinder
{
    static readonly Loc[] TileSteps = [new(1, -1), new(1, 0), new(0, 1), new(-1, 1), new(-1, 0), new(0, -1)];
    static readonly Loc[] RegionSteps = [new(-1, 2), new(-1, -1), new(-2, 1), new(1, -2), new(2, -1), new(1, 1)];

    /// <summary>
    /// The path from the goal back to the start, both included; null without a way. `isFree` must be false beyond the
    /// known map, or a search for an unreachable goal would not end.
    /// </summary>
    public static Loc[]? FindTiles(Loc start, Loc goal, Func<Loc, bool> isFree) =>
        isFree(goal) || start == goal ? Find(start, goal, TileSteps, isFree) : null;

    /// <summary>The same over regions, in places of `RegionGrid.Reduce`.</summary>
    public static Loc[]? FindRegions(Loc start, Loc goal, Func<Loc, bool> isKnown) => Find(start, goal, RegionSteps, isKnown);

    static Loc[]? Find(Loc start, Loc goal, Loc[] steps, Func<Loc, bool> isFree)
    {
        var frontier = new Frontier();
        var seen = new Notes();
        seen[start] = new(start, 1);
        frontier.Add(0, start);
        while (frontier.TryTake(out var current))
        {
            if (current == goal)
                return Walk(seen, start, goal);
            int cost = seen[current].Cost + 1;
            foreach (var step in steps)
            {
                var next = current + step;
                ref var known = ref seen[next];
                if (known.Cost == 0)
                    known.Cost = isFree(next) ? int.MaxValue : Note.Blocked;
                if (cost >= known.Cost)
                    continue;
                known = new(current, cost);
                var left = goal - next;
                frontier.Add(cost + Math.Abs(left.X) + Math.Abs(left.Y) + Math.Abs(left.Z), next);
            }
        }
        return null;
    }

    static Loc[] Walk(Notes seen, Loc start, Loc goal)
    {
        var path = new List<Loc> { goal };
        while (path[^1] != start)
            path.Add(seen[path[^1]].From);
        return [.. path];
    }

    /// <summary>The places to go on from: those of the smallest sum first, and among these the one that came first.</summary>
    sealed class Frontier
    {
        readonly List<Queue<Loc>?> bySum = [];
        int smallest;

        public void Add(int sum, Loc place)
        {
            while (bySum.Count <= sum)
                bySum.Add(null);
            (bySum[sum] ??= new()).Enqueue(place);
            smallest = Math.Min(smallest, sum);
        }

        public bool TryTake(out Loc place)
        {
            for (; smallest < bySum.Count; smallest++)
                if (bySum[smallest]?.TryDequeue(out place) == true)
                    return true;
            place = default;
            return false;
        }
    }

    /// <summary>What is known of a place: from where it was reached, and the tiles from the start to it. 0: nothing yet.</summary>
    record struct Note(Loc From, int Cost)
    {
        /// <summary>No way is as cheap.</summary>
        public const int Blocked = -1;
    }

    /// <summary>A note for every place, kept in squares: most steps stay within one, and need no search for it.</summary>
    sealed class Notes
    {
        const int Bits = 5,
            Side = 1 << Bits;

        readonly Dictionary<Loc, Note[]> squares = [];
        Note[] last = [];
        Loc lastAt;

        public ref Note this[Loc place]
        {
            get
            {
                var at = new Loc(place.X >> Bits, place.Y >> Bits);
                if (at != lastAt || last.Length == 0)
                {
                    if (!squares.TryGetValue(at, out var square))
                        squares[at] = square = new Note[Side * Side];
                    (last, lastAt) = (square, at);
                }
                return ref last[((place.X & (Side - 1)) << Bits) | (place.Y & (Side - 1))];
            }
        }
    }
}
