using System.Numerics;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>Hand and eyes of a script: it finds things as a player does, and touches them for as long as a finger would.</summary>
/// <param name="patience">How long a thing may take to appear.</param>
sealed class Player(Scene scene, TimeSpan patience)
{
    const double Touch = .08,
        DoubleClick = .5;
    const float Near = 20;

    Widget? tapped;
    Vector2 hand;
    double rested;

    /// <summary>Goes on in the next frame, before the scene reads the input.</summary>
    public Task Frame() => scene.Until(() => true);

    /// <summary>Waits in real time, since servers know no other. The last reason why it is not so yet tells what went wrong.</summary>
    public async Task Until(Func<string?> missing, TimeSpan? longer = null)
    {
        var since = System.Diagnostics.Stopwatch.StartNew();
        while (missing() is { } reason)
        {
            if (since.Elapsed > (longer ?? patience))
                throw new ScriptException(reason);
            await Frame();
        }
    }

    /// <summary>A shown widget by its name, else the control that shows this text.</summary>
    public Widget? Find(string name) =>
        Shown<Widget>().FirstOrDefault(w => w.Name == name)
        ?? Shown<Label>().Where(l => l.Shows == name).Select(ControlAround).FirstOrDefault(c => c != null);

    /// <summary>What a widget says: its own text, else all labels in it.</summary>
    public static string Read(Widget widget) =>
        widget switch
        {
            Label l => l.Shows,
            TextField f => f.Text,
            _ => string.Join(' ', widget.Below().OfType<Label>().Select(l => l.Shows)),
        };

    public async Task Tap(string name)
    {
        Widget? widget = null;
        await Until(() =>
        {
            widget = Find(name);
            return widget == null ? $"nothing named or labelled \"{name}\" is to be seen" : Covered(widget, name);
        });
        await Tap(() => widget!.Centre, widget);
    }

    public async Task Tap(Loc tile)
    {
        Vector2 Place() => scene.Renderer.Camera.ToScreen(Hex.World(tile), scene.Renderer.Size);
        await Until(() =>
        {
            var (at, size) = (Place(), scene.Renderer.Size);
            return at.X >= 0 && at.Y >= 0 && at.X < size.X && at.Y < size.Y ? null : $"tile {tile.X} {tile.Y} is not in view";
        });
        await Tap(Place);
    }

    /// <summary>Touches the label of the city of a kind that is nearest to the middle of the picture, once the map stands still.</summary>
    public async Task TapCity(Func<CityData, bool> wanted)
    {
        var (label, seen) = ((Widget?)null, default(Vector3));
        await Until(() =>
        {
            var (moves, middle) = (seen != scene.Renderer.Camera.Place, scene.Renderer.Size / 2);
            seen = scene.Renderer.Camera.Place;
            label = Shown<CityLabel>()
                .Where(l => l.Opacity == 1 && Covered(l, "") == null && l.Above<CityUIFiller>()?.City is { isTemple: false } city && wanted(city))
                .MinBy(l => Vector2.DistanceSquared(l.Centre, middle));
            return label == null ? "there is no such city in view"
                : moves ? "the map does not stand still"
                : null;
        });
        await Tap(() => label!.Centre);
    }

    /// <summary>Does what a lesson asks for, step by step.</summary>
    /// <param name="goal">The step to stop at; empty: the end of the lesson.</param>
    public async Task Learn(string goal)
    {
        var lesson = scene.First<TutorialFSM>(true)!;
        await Until(() => lesson.IsCurrentStateNull() ? "no lesson has begun" : null, TimeSpan.FromMinutes(1));
        while (lesson.CurrentStateId != goal)
        {
            string step = lesson.CurrentStateId;
            await Until(() => lesson.CurrentStateId != step || lesson.Wanted != null ? null : $"nothing can be tapped in {step}");
            if (lesson.CurrentStateId == step)
                await Tap(() => lesson.Wanted ?? scene.Input.Pointer);
            if (goal != "" && lesson.IsCurrentStateNull())
                throw new ScriptException($"the lesson ended without {goal}");
        }
    }

    /// <summary>The thing may move while it is touched.</summary>
    /// <param name="widget">None for the map.</param>
    async Task Tap(Func<Vector2> place, Widget? widget = null)
    {
        // What came up under the hand is meant too: the game would take it for the rest of a double click.
        if (widget != tapped && Vector2.Distance(place(), hand) < Near)
            await scene.Until(() => scene.Clock.Now >= rested);
        (tapped, hand) = (widget, place());
        await Point(place()); // a moment to answer to the pointer, as under a real hand
        scene.Input.Pressed = true;
        double end = scene.Clock.Now + Touch;
        do
        {
            scene.Input.Down = true;
            await Point(place());
        } while (scene.Clock.Now < end);
        Release();
        await Point(place());
        rested = scene.Clock.Now + DoubleClick;
    }

    public async Task Drag(Vector2 from, Vector2 to, double seconds)
    {
        await Point(from);
        scene.Input.Pressed = true;
        double start = scene.Clock.Now;
        for (double passed = 0; passed < seconds; passed = scene.Clock.Now - start)
        {
            scene.Input.Down = true;
            await Point(Vector2.Lerp(from, to, (float)(passed / seconds)));
        }
        Release();
        await Point(to);
    }

    public async Task Wheel(float steps)
    {
        scene.Input.Wheel = steps;
        await Frame();
    }

    public async Task Type(string text)
    {
        scene.Input.Typed = text;
        await Frame();
    }

    public async Task Press(string key)
    {
        if (key == "Escape")
            scene.Input.Back = true;
        else if (Enum.TryParse<Key>(key, out var known))
            scene.Input.Keys.Add(known);
        else
            throw new ScriptException($"there is no key \"{key}\"; there are Escape, {string.Join(", ", Enum.GetNames<Key>())}");
        await Frame();
    }

    async Task Point(Vector2 at)
    {
        scene.Input.Pointer = at;
        await Frame();
        scene.Input.Pointer = at; // the window has read the real one meanwhile
    }

    void Release()
    {
        scene.Input.Down = false;
        scene.Input.Released = true;
    }

    /// <summary>What lies around a control that is just appearing is touched in its place.</summary>
    string? Covered(Widget widget, string name)
    {
        var hit = widget.Canvas!.Hit(widget.Centre);
        if (hit?.Above<Control>() is { } control && !widget.Canvas.Allows(control))
            return $"\"{name}\" is on its way out";
        return hit != null && (Inside(hit, widget) || widget is not Control && Inside(widget, hit))
            ? null
            : $"\"{name}\" lies under {(hit == null ? "nothing that can be touched" : Describe(hit))}";
    }

    static bool Inside(Node? inner, Node outer)
    {
        while (inner != null && inner != outer)
            inner = inner.Parent;
        return inner != null;
    }

    static string Describe(Node node)
    {
        while (node.Name == "" && node.Parent is { } above)
            node = above;
        return node.Name == "" ? "another widget" : $"\"{node.Name}\"";
    }

    static Widget? ControlAround(Node label)
    {
        for (Node? n = label; n != null; n = n.Parent)
            if (n is Control or Widget { Tag: "City" }) // labels on the map answer too
                return (Widget)n;
        return null;
    }

    IEnumerable<T> Shown<T>()
        where T : Widget => Root.Below().OfType<T>();

    Node Root
    {
        get
        {
            var node = scene.First<Component>()!.Node;
            while (node.Parent is { } above)
                node = above;
            return node;
        }
    }
}
