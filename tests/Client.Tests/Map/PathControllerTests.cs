/*
 * Checks PathFinder against a plain search on 60 random fields: both must give the same tiles in
 * the same order, or both null. Plain works through a priority queue from the start, notes for
 * each reached tile where it came from, and reads the path back from the goal.
 */
namespace Vardholm.Client.Tests;

public class PathControllerTests
{
    /// <summary>
    /// This order helps to decide between ways of equal cost, so changing it can change the
    /// expected path.
    /// </summary>
    static readonly Loc[] steps = [new(1, -1), new(1, 0), new(0, 1), new(-1, 1), new(-1, 0), new(0, -1)];

    [Fact]
    public void The_quick_search_finds_the_very_path_of_the_plain_one()
    {
        var dice = new Dice(3);
        int ways = 0;
        for (int field = 0; field < 60; field++)
        {
            var free = Hex.Area(default, 25).Where(_ => dice.Next(100) < 65).ToHashSet();
            var (start, goal) = (free.ElementAt(dice.Next(free.Count)), free.ElementAt(dice.Next(free.Count)));
            var plain = Plain(start, goal, free);
            ways += plain == null ? 0 : 1;
            Assert.Equal(plain, PathFinder.FindTiles(start, goal, free.Contains));
        }
        // At least 20 fields must have a way and at least one must have none, so that both
        // outcomes are compared.
        Assert.InRange(ways, 20, 59);
    }

    /// <summary>The rules as they are told, with nothing done for speed.</summary>
    static List<Loc>? Plain(Loc start, Loc goal, HashSet<Loc> free)
    {
        var frontier = new PriorityQueue<double, Loc>();
        var cameFrom = new Dictionary<Loc, Loc> { [start] = start };
        var costSoFar = new Dictionary<Loc, double> { [start] = 0 };
        frontier.Enqueue(0, start);
        while (!frontier.IsEmpty)
        {
            var current = frontier.Dequeue();
            if (current == goal)
            {
                var path = new List<Loc> { goal };
                while (path[^1] != start)
                    path.Add(cameFrom[path[^1]]);
                return path;
            }
            foreach (var next in steps.Select(s => current + s).Where(free.Contains))
            {
                double cost = costSoFar[current] + 1;
                // A way of equal cost does not replace the one found first.
                if (costSoFar.TryGetValue(next, out double known) && cost >= known)
                    continue;
                costSoFar[next] = cost;
                frontier.Enqueue(cost + Math.Abs(next.X - goal.X) + Math.Abs(next.Y - goal.Y) + Math.Abs(next.Z - goal.Z), next);
                cameFrom[next] = current;
            }
        }
        return null;
    }
}
