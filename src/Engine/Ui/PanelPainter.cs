using System.Diagnostics;

namespace Vardholm.Engine;

/// <summary>Decides which panels are painted for a picture, and gives back the textures of those long hidden.</summary>
sealed class PanelPainter
{
    /// <summary>In seconds. A hundred hidden screens would hold more than a gigabyte.</summary>
    const double KeptWhenHidden = 10;

    /// <summary>In pictures.</summary>
    const int LongestWait = 20;

    const long first = 1; // so that "never seen", 0, is not "in the last one"

    readonly Canvas canvas;
    readonly List<Panel> waiting = [];
    readonly HashSet<Panel> painted = [];
    readonly Predicate<Panel> givesBack;
    double now,
        nextLook;
    long picture = first;

    public PanelPainter(Canvas canvas)
    {
        this.canvas = canvas;
        givesBack = GivesBack;
    }

    public void Draw(Scene scene)
    {
        bool begins = picture++ == first; // there is no older picture that could stay meanwhile
        float density = canvas.Density;
        waiting.Clear();
        Collect(canvas, density);
        PaintSome(begins ? double.PositiveInfinity : scene.PaintingTime, density);
        foreach (var p in waiting)
            HoldBack(p);
        if (waiting.Count > 0)
            scene.Stale = true;
        canvas.Compose(scene.Renderer, canvas.Pose, canvas.Opacity, picture);
    }

    void Collect(Widget around, float density)
    {
        if (around.Opacity <= 0)
            return;
        if (around is Panel p && p.NeedsPainting(density))
        {
            if (p.WaitingSince == 0)
                p.WaitingSince = picture;
            waiting.Add(p);
        }
        if (around is Panel { HoldsPanels: false })
            return;
        foreach (var w in around.Items)
            Collect(w, density);
    }

    /// <summary>At least one, and as many as there is time for; the longest waiting first.</summary>
    void PaintSome(double seconds, float density)
    {
        if (waiting.Count == 0)
            return;
        Panel[] order = [.. waiting.OrderBy(p => p.WaitingSince)];
        long start = Stopwatch.GetTimestamp();
        int done = 0;
        do
        {
            var p = order[done];
            // What is seen changes as a whole. What never comes to rest must appear all the same.
            bool whole = p.Seen >= picture - 1 || picture - p.WaitingSince > LongestWait;
            p.Paint(density, whole ? double.PositiveInfinity : seconds - Stopwatch.GetElapsedTime(start).TotalSeconds);
            painted.Add(p);
            if (p.NeedsPainting(density))
                break;
            done++;
            p.WaitingSince = 0;
        } while (done < order.Length && Stopwatch.GetElapsedTime(start).TotalSeconds < seconds);
        waiting.Clear();
        waiting.AddRange(order.AsSpan(done));
    }

    /// <summary>A screen appears as a whole. What is seen already keeps its old picture until the new one is painted.</summary>
    void HoldBack(Panel unpainted)
    {
        Panel? appearing = null;
        for (Widget? w = unpainted; w != canvas && w != null; w = w.Parent as Widget)
            if (w is Panel p && p.Seen < picture - 1)
                appearing = p;
        appearing?.HeldBack = picture;
    }

    public void GiveBackHidden(double time)
    {
        if (time < nextLook)
            return;
        now = time;
        nextLook = time + 1;
        painted.RemoveWhere(givesBack);
    }

    bool GivesBack(Panel p)
    {
        p.HiddenSince = p.Shown ? null : p.HiddenSince ?? now;
        bool over = p.Scene == null || now - p.HiddenSince >= KeptWhenHidden;
        if (over)
            p.Free();
        return over;
    }

    public void GiveBackAll()
    {
        foreach (var p in painted)
            p.Free();
        painted.Clear();
    }
}
