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
        var frontier = new PriorityQueue<Loc, (int Cost, int Order)>();
        var reached = new Dictionary<Loc, (Loc From, int Cost)> { [start] = (start, 0) };
        frontier.Enqueue(start, default);
        for (int order = 1; frontier.TryDequeue(out var current, out _); )
        {
            if (current == goal)
                return Walk(reached, start, goal);
            int cost = reached[current].Cost + 1;
            foreach (var step in steps)
            {
                var next = current + step;
                if (reached.TryGetValue(next, out var known) ? cost >= known.Cost : !isFree(next))
                    continue;
                reached[next] = (current, cost);
                var left = goal - next;
                frontier.Enqueue(next, (cost + Math.Abs(left.X) + Math.Abs(left.Y) + Math.Abs(left.Z), order++));
            }
        }
        return null;
    }

    static Loc[] Walk(Dictionary<Loc, (Loc From, int Cost)> reached, Loc start, Loc goal)
    {
        var path = new List<Loc> { goal };
        while (path[^1] != start)
            path.Add(reached[path[^1]].From);
        return [.. path];
    }
}
