using System.Numerics;
using SkiaSharp;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

/// <summary>What a player would complain about in a screen: raw keys, cut or spilling texts, things that push each other out, buttons under others.</summary>
static class ScreenFaults
{
    const float Slack = 1.5f;

    /// <summary>Letters never shrink below this size, nor below this share of their own.</summary>
    const float Smallest = 24,
        Least = .86f;

    public static IEnumerable<string> Of(Scene scene, Filling filling)
    {
        var canvas = (Canvas)scene.First<Sharpness>()!.Node;
        var shown = Shown(canvas).ToList();
        foreach (var w in shown)
        {
            if (w is Label label && label.Above<ChatGlobalThumbnailItem>() == null) // what others say is only hinted at on the map
                foreach (var fault in Texts(label, filling).Concat(AtTheEdge(canvas, label)))
                    yield return fault;
            if (w is Line line && w.Children.OfType<Widget>().FirstOrDefault(c => c.Active && Spills(c, line)) is { } spilled)
                yield return $"{Name(spilled)} stands {spilled.Box} in a {w.GetType().Name} of {w.Box.Width:0} x {w.Box.Height:0}";
        }
        // What lies behind an open screen is not to be touched.
        int front = shown.FindLastIndex(w => w is Window or Backdrop or Spotlight);
        foreach (var control in shown.Skip(front).OfType<Control>())
            if (InView(control) && !Touchable(canvas, control))
                yield return $"{Name(control)} cannot be touched in its middle";
    }

    static IEnumerable<Widget> Shown(Widget w) => [w, .. w.Children.OfType<Widget>().Where(c => c.Active && c.Opacity > 0).SelectMany(Shown)];

    static IEnumerable<string> Texts(Label label, Filling filling)
    {
        if (label.Shows == "")
            yield break;
        if (label.Shows.Contains("VH_"))
            yield return $"no text for {label.Shows}";
        // A little smaller is fine, and a very long word may end in dots.
        bool stretched = filling == Filling.Long && label.Scene!.Texts.Language == "English";
        float size = label.Style.Size;
        var smaller = label.Style.At(stretched ? size / 2 : Math.Min(size, Math.Max(Smallest, MathF.Floor(size * Least))));
        if (label.Lines == 1 && label.Box.Width < label.TextWidth && label.Box.Width + .5f < Fonts.Width(label.Shows, smaller))
            yield return $"\"{label.Shows}\" has {label.Box.Width:0} of {label.TextWidth:0}";
        if (
            label.Lines > 1
            && Fonts.Height(label.Shows, label.Box.Width, smaller) > Fonts.Height(label.Shows, label.Box.Width, smaller, label.Lines) + Slack
        )
            yield return $"\"{label.Shows}\" has more than its {label.Lines} lines";
        if (label.Lines != 1 && Fonts.Height(label.Shows, label.Box.Width, label.Style, label.Lines) > label.Box.Height + Slack)
            yield return $"\"{label.Shows}\" is higher than its {label.Box.Height:0}";
    }

    /// <summary>What is scrolled away may well lie outside.</summary>
    static IEnumerable<string> AtTheEdge(Canvas canvas, Label label)
    {
        var (text, window) = (On(label), On(canvas));
        if (label.Shows != "" && label.Above<Scroll>() == null && (text.Left < window.Left || text.Right > window.Right))
            yield return $"\"{label.Shows}\" reaches over the edge of the window: {text.Left:0} to {text.Right:0} of {window.Width:0}";

        static SKRect On(Widget w) => w.OnWindow.Around(SKRect.Create(w.Box.Width, w.Box.Height));
    }

    static bool Spills(Widget child, Line around)
    {
        float slack = Slack + Math.Max(0, -around.Gap); // what is laid over its neighbour on purpose
        var (c, box) = (child.Box, around.Box);
        return c.Left < -slack || c.Top < -slack || c.Right > box.Width + slack || c.Bottom > box.Height + slack;
    }

    /// <summary>A list cuts off what is scrolled away.</summary>
    static bool InView(Control control)
    {
        Node? list = control;
        while (list is not (null or Scroll))
            list = list.Parent;
        if (list is not Scroll { Box: var view } scroll)
            return true;
        Matrix3x2.Invert(scroll.OnWindow, out var back);
        var at = Vector2.Transform(control.Centre, back);
        return at.Y > 0 && at.Y < view.Height && at.X > 0 && at.X < view.Width;
    }

    static bool Touchable(Canvas canvas, Control control)
    {
        for (var hit = canvas.Hit(control.Centre); hit != null; hit = hit.Parent as Widget)
            if (hit == control)
                return true;
        return false;
    }

    static string Name(Widget w) => $"{w.GetType().Name} \"{string.Join(" ", Gallery.Labels(w).Select(l => l.Shows).Where(t => t != ""))}\"";
}
