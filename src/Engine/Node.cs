namespace Vardholm.Engine;

/// <summary>An object of the scene: a name, components and children.</summary>
public class Node
{
    bool active = true,
        withheld;
    readonly List<Node> children = [];
    readonly List<Component> components = [];

    public string Name { get; init; } = "";
    public string Tag { get; init; } = "";
    public Node? Parent { get; private set; }

    /// <summary>None before the node is added and after it was destroyed: the test for "still exists".</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The node's own flag; see <see cref="Shown"/>.</summary>
    public bool Active
    {
        get => active && !withheld;
        set => Turn(value, withheld);
    }

    /// <summary>Kept away by somebody else. What is set meanwhile counts from the moment it may come back.</summary>
    public bool Withheld
    {
        get => withheld;
        set => Turn(active, value);
    }

    void Turn(bool active, bool withheld)
    {
        bool before = Active;
        (this.active, this.withheld) = (active, withheld);
        if (Active == before)
            return;
        Refresh();
        Parent?.ChildrenChanged();
    }

    /// <summary>Active, and so is everything above.</summary>
    public bool Shown
    {
        get
        {
            for (var n = this; n != null; n = n.Parent)
                if (!n.Active)
                    return false;
            return Scene != null;
        }
    }

    public IReadOnlyList<Node> Children
    {
        get => children;
        init
        {
            foreach (var c in value)
                Add(c);
        }
    }

    public IReadOnlyList<Component> Components
    {
        get => components;
        init
        {
            foreach (var c in value)
                Add(c);
        }
    }

    public void Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        if (Scene is not { } scene)
            return;
        scene.Reorder();
        scene.Call(component, Moment.SetUp);
        if (Shown)
            scene.Call(component, Moment.Create);
        if (Shown && component.Enabled)
            scene.Call(component, Moment.Enable);
    }

    /// <summary>Ends a component; the object stays.</summary>
    public void Remove(Component component)
    {
        if (!components.Remove(component) || Scene is not { } scene)
            return;
        scene.Reorder();
        scene.Call(component, Moment.Disable);
        scene.Call(component, Moment.Destroy);
    }

    public void Add(Node child) => Insert(child, children.Count);

    /// <summary>To a new parent, or to another place among its siblings; -1 is the last, drawn on top.</summary>
    public void MoveTo(Node parent, int index = -1)
    {
        var old = Parent;
        old?.children.Remove(this);
        old?.ChildrenChanged();
        parent.Insert(this, index < 0 ? parent.children.Count : Math.Min(index, parent.children.Count));
        Refresh();
    }

    void Insert(Node child, int index)
    {
        child.Parent = this;
        children.Insert(index, child);
        if (Scene != null && child.Scene != Scene)
            child.Enter(Scene);
        else
            Scene?.Reorder();
        ChildrenChanged();
    }

    /// <summary>A child came, went, appeared or disappeared.</summary>
    protected internal virtual void ChildrenChanged() { }

    public void Destroy()
    {
        var parent = Parent;
        Active = false;
        parent?.children.Remove(this);
        foreach (var c in All<Component>(true).ToList())
            Scene?.Call(c, Moment.Destroy);
        foreach (var n in Below(true).ToList())
            n.Scene = null;
        Parent = null;
        parent?.ChildrenChanged();
    }

    public void DestroyChildren()
    {
        foreach (var child in children.ToList())
            child.Destroy();
    }

    /// <summary>This node and all below it, in tree order.</summary>
    public IEnumerable<Node> Below(bool inactive = false)
    {
        var waiting = new Stack<Node>([this]);
        while (waiting.TryPop(out var node))
        {
            if (!node.Active && !inactive)
                continue;
            yield return node;
            for (int i = node.children.Count - 1; i >= 0; i--)
                waiting.Push(node.children[i]);
        }
    }

    /// <summary>Components here and below, in tree order; <typeparamref name="T"/> may be an interface.</summary>
    public IEnumerable<T> All<T>(bool inactive = false)
    {
        foreach (var node in Below(inactive))
        foreach (var component in node.components)
            if (component is T found)
                yield return found;
    }

    /// <summary>The component of this very node.</summary>
    public T? Get<T>()
    {
        foreach (var c in components)
            if (c is T found)
                return found;
        return default;
    }

    /// <summary>The nearest of a kind, a node or a component, looking upwards from this node.</summary>
    public T? Above<T>()
    {
        for (var n = this; n != null; n = n.Parent)
            if (n is T node)
                return node;
            else if (n.Get<T>() is { } found)
                return found;
        return default;
    }

    internal void Enter(Scene scene)
    {
        foreach (var n in Below(true))
            n.Scene = scene;
        foreach (var c in All<Component>(true).ToList())
            scene.Call(c, Moment.SetUp);
        Refresh();
    }

    internal void Refresh()
    {
        if (Scene is not { } scene)
            return;
        scene.Reorder();
        var all = All<Component>(true).ToList();
        foreach (var c in all)
            if (c.Node.Shown)
                scene.Call(c, Moment.Create);
        foreach (var c in all)
            scene.Call(c, c.Enabled && c.Node.Shown ? Moment.Enable : Moment.Disable);
    }

    /// <summary>The components that may be due in a frame: those of shown nodes, in tree order.</summary>
    internal void Collect(List<Component> into)
    {
        if (!Active)
            return;
        into.AddRange(components);
        foreach (var c in children)
            c.Collect(into);
    }
}
