/*
 * Checks searches in a tree of spheres laid out along the x axis. The constructor hangs west, with
 * two children, and east under a head without data. A range search enters a branch only if the
 * range meets its sphere, and returns the data of leaves.
 */
using System.Numerics;

namespace Vardholm.Client.Tests;

public class DistanceTreeTests
{
    static DistanceTree<string> At(float x, float radius, string name) => new(new(x, 0, 0), radius, name);

    readonly DistanceTree<string> head = new(head: true);

    public DistanceTreeTests()
    {
        var west = At(-100, 10, "west");
        west.AddChild(At(-105, 1, "far west"));
        // Reaches beyond its parent: not found where the parent is missed.
        west.AddChild(At(-95, 50, "wide"));
        head.AddChild(west);
        head.AddChild(At(100, 10, "east"));
    }

    /// <summary>
    /// East begins at 100 - 10 = 90, which 85 + 5 just reaches. The range around -60 lies inside
    /// wide, but west ends at -90, so wide is never tried.
    /// </summary>
    [Theory]
    [InlineData(85, 5, "east")] // touching
    [InlineData(84, 5, "")]
    [InlineData(-110, 5, "far west, wide")]
    [InlineData(-60, 5, "")]
    [InlineData(0, 500, "far west, wide, east")]
    public void Finds_what_a_sphere_meets(float x, float range, string expected) =>
        Assert.Equal(expected, string.Join(", ", head.GetDataInRange(new(x, 0, 0), range)));

    /// <summary>
    /// From 0, west and east are both 100 away and west wins; below it, wide at -95 is nearer than
    /// far west at -105.
    /// </summary>
    [Theory]
    [InlineData(1, "east")]
    [InlineData(0, "wide")] // equally far: the first one added
    [InlineData(-200, "far west")]
    public void Goes_down_to_the_nearest(float x, string expected) => Assert.Equal(expected, head.GetClosestChild(new(x, 0, 0)).data);

    [Fact]
    public void Lists_parents_first()
    {
        Assert.Equal([null, "west", "far west", "wide", "east"], head.GetAllTrees().Select(t => t.data));
        Assert.Null(At(0, 0, "leaf").GetClosestDirectChild(Vector3.Zero));
    }
}
