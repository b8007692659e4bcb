using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// A tree of spheres, to find what lies near a point. A query enters only nodes whose sphere it meets; those without children
/// carry the data.
/// </summary>
/// <param name="radius">Of the node's sphere.</param>
/// <param name="alwaysTrue">Every query enters the node, wherever it looks.</param>
public sealed class DistanceTree<T>(Vector3 position, float radius, T data, bool alwaysTrue = false)
{
    readonly List<DistanceTree<T>> childs = [];
    readonly float radius = radius;

    public readonly Vector3 position = position;
    public readonly T data = data;

    /// <summary>The top of a tree that grows.</summary>
    public DistanceTree(bool head)
        : this(default, 0, default!, head) { }

    public void AddChild(DistanceTree<T> child) => childs.Add(child);

    /// <summary>This node and all below, parents first.</summary>
    public IEnumerable<DistanceTree<T>> GetAllTrees() => childs.SelectMany(c => c.GetAllTrees()).Prepend(this);

    /// <summary>Outlines the sphere of every node without children.</summary>
    /// <param name="drawWireSphere">Given its middle and its radius.</param>
    public void DrawGizmos(Action<Vector3, float> drawWireSphere)
    {
        foreach (var leaf in GetAllTrees().Where(tree => tree.childs.Count == 0))
            drawWireSphere(leaf.position, leaf.radius);
    }

    public List<T> GetDataInRange(Vector3 center, float range) => GetTreeInRange(center, range).ConvertAll(t => t.data);

    /// <summary>The nodes without children whose sphere is met.</summary>
    public List<DistanceTree<T>> GetTreeInRange(Vector3 center, float range)
    {
        var found = new List<DistanceTree<T>>();
        Collect(center, range, found);
        return found;
    }

    void Collect(Vector3 center, float range, List<DistanceTree<T>> found)
    {
        if (!alwaysTrue && !IsInRange(center, range))
            return;
        if (childs.Count == 0)
            found.Add(this);
        foreach (var child in childs)
            child.Collect(center, range, found);
    }

    public DistanceTree<T>? GetClosestDirectChild(Vector3 position) => childs.MinBy(c => Vector3.DistanceSquared(c.position, position));

    /// <summary>Goes down to the nearest child of each node; the sphere's sizes do not count.</summary>
    public DistanceTree<T> GetClosestChild(Vector3 position) => GetClosestDirectChild(position)?.GetClosestChild(position) ?? this;

    /// <summary>Touching counts.</summary>
    public bool IsInRange(Vector3 center, float range) => Vector3.DistanceSquared(position, center) <= (radius + range) * (radius + range);
}
