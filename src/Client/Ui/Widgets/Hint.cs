/*
 * Shows a Tooltip on the node's canvas once the pointer has rested on the node for Patience
 * seconds. OnUpdate drives it through two fields: since holds when the pointer came, 0 while it is
 * away, and shown is null while no tooltip is up. Hide resets both, so each new visit waits anew.
 * Title and text are read in Show, so a later change does not reach a tooltip that is already up.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>Explains a widget while the pointer rests on it: <c>Components = [new Hint { Text = ... }]</c>. Blocked ones say here why.</summary>
public sealed class Hint : Component
{
    const double Patience = .45;
    const float Away = 22;
    Tooltip? shown;
    double since;

    public string Title { get; set; } = "";
    public string TitleKey { get; set; } = "";
    public string Text { get; set; } = "";

    /// <summary>The text by its key.</summary>
    public string Key { get; set; } = "";

    string Heading => TitleKey == "" ? Title : Scene.Texts[TitleKey];
    string Says => Key == "" ? Text : Scene.Texts[Key];

    bool Hovered => Node is Control control ? control.Hovered : Under();

    protected override void OnUpdate()
    {
        if (!Hovered || Says + Heading == "")
            Hide();
        else if (since == 0)
            since = Scene.Clock.Now;
        else if (shown == null && Scene.Clock.Now >= since + Patience)
            Show();
    }

    protected override void OnDisable() => Hide();

    /// <summary>The pointer is within it, and nothing else lies between.</summary>
    bool Under()
    {
        var widget = (Widget)Node;
        if (!Matrix3x2.Invert(widget.OnWindow, out var back))
            return false;
        var at = Vector2.Transform(Scene.Input.Pointer, back);
        if (at.X < 0 || at.Y < 0 || at.X >= widget.Box.Width || at.Y >= widget.Box.Height)
            return false;
        var hit = widget.Canvas?.Hit(Scene.Input.Pointer);
        // The hit may be the widget itself or one of its ancestors, which counts for widgets that
        // are not hit themselves. A hit on a child or a neighbour ends in false.
        for (Node? around = widget; around != null; around = around.Parent)
            if (around == hit)
                return true;
        return false;
    }

    void Show()
    {
        var widget = (Widget)Node;
        var canvas = widget.Canvas!;
        shown = new Tooltip
        {
            Title = Heading,
            Text = Says,
            Anchor = Anchor.TopLeft,
        };
        var size = shown.Measure(canvas.Box.Width);
        float half = widget.Box.Height / 2;
        var at = widget.Centre / canvas.Density;
        var place = at - new Vector2(size.X / 2, half + Away + size.Y);
        // Too near the upper edge, it goes below the widget instead and is told so through Under.
        if (place.Y < 8)
            (shown.Under, place.Y) = (true, at.Y + half + Away);
        // The inner Max keeps the upper bound from falling below 8 when the tooltip is nearly as
        // wide as the canvas; Math.Clamp throws when its bounds are crossed.
        place.X = Math.Clamp(place.X, 8, Math.Max(8, canvas.Box.Width - size.X - 8));
        // A fraction of the width, taken after the clamp so that it still points at the widget: .5
        // when centred, but with at.X 100 and a width of 300 the place moves from -50 to 8 and the
        // tip to 92 / 300, about .31.
        shown.Tip = (at.X - place.X) / size.X;
        shown.Move = place;
        canvas.Add(shown);
        shown.Pops();
    }

    void Hide()
    {
        since = 0;
        shown?.Destroy();
        shown = null;
    }
}
