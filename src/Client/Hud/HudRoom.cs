using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Where the HUD lies over the map: what belongs to a place on the map keeps clear of it.</summary>
public sealed class HudRoom : Component
{
    const double untilLooked = .25;

    readonly List<SKRect> taken = [];
    readonly List<Widget> others = [];
    double nextLook;

    /// <summary>Something more that lies over the map while it is shown.</summary>
    public void Add(Widget other) => others.Add(other);

    /// <summary>Lies a part of the HUD over this place of the canvas?</summary>
    public bool Covers(SKRect place)
    {
        foreach (var part in Taken())
            if (part.IntersectsWith(place))
                return true;
        return false;
    }

    /// <summary>How much of a place is covered, in square units.</summary>
    public float Covered(SKRect place)
    {
        float sum = 0;
        foreach (var part in Taken())
            if (part.IntersectsWith(place))
                sum += Area(SKRect.Intersect(part, place));
        return sum;
    }

    static float Area(SKRect place) => place.Width * place.Height;

    List<SKRect> Taken()
    {
        if (Scene.Clock.Now < nextLook)
            return taken;
        nextLook = Scene.Clock.Now + untilLooked;
        taken.Clear();
        Look((Widget)Node, Matrix3x2.Identity);
        foreach (var other in others)
            Look(other, Matrix3x2.Identity);
        return taken;
    }

    void Look(Widget part, Matrix3x2 around)
    {
        if (!part.Active || part.Opacity <= 0 || part is FadeGroup { Here: false })
            return;
        var pose = part.Pose * around;
        if (part is Control or Plate or Chip or Window or Seal or ProgressBar or Label { Shows: not "" })
            taken.Add(pose.Around(SKRect.Create(part.Box.Width, part.Box.Height)));
        else
            foreach (var child in part.Children.OfType<Widget>())
                Look(child, pose);
    }
}
