using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Reuses the copies of one template. An instance is free while its node is inactive or, for those who keep all of them
/// active, while it stands at <see cref="hiddenUIPosition"/>.
/// </summary>
public sealed class Pool<T>
    where T : Component
{
    readonly List<T> _pool = [];
    readonly Func<T> _template;
    readonly Node _parent;
    readonly bool _autoIncrement;

    public readonly Vector3 hiddenUIPosition = new(0, -10, 0);

    /// <param name="template">Builds a new tree and gives the component on its top node.</param>
    /// <param name="autoIncrement">Makes another instance when none is free.</param>
    public Pool(Func<T> template, int preferedSize, Node parent, bool autoIncrement)
    {
        _template = template;
        _parent = parent;
        _autoIncrement = autoIncrement;
        for (int i = 0; i < preferedSize; i++)
            AddElementInPool();
    }

    public IReadOnlyList<T> elements => _pool;

    /// <summary>How often an instance was asked for since the last clearing.</summary>
    public int Count { get; private set; }

    public T AddElementInPool()
    {
        var made = _template();
        made.Node.Active = false;
        _parent.Add(made.Node);
        _pool.Add(made);
        return made;
    }

    /// <summary>The caller activates what it gets; until then the same instance would be given again.</summary>
    public T? GetFree() => Take(e => !e.Node.Active);

    public void Clear()
    {
        Count = 0;
        foreach (var e in _pool)
            e.Node.Active = false;
    }

    /// <summary>The caller moves what it gets.</summary>
    public T? GetFreeHiddenObject() => Take(e => Vector3.DistanceSquared(((IPlaced)e).Position, hiddenUIPosition) < 1e-10f);

    public void ClearHiddenObject()
    {
        Count = 0;
        foreach (var e in _pool)
            ((IPlaced)e).Position = hiddenUIPosition;
    }

    T? Take(Predicate<T> free)
    {
        Count++;
        return _pool.Find(free) ?? (_autoIncrement ? AddElementInPool() : null);
    }
}
