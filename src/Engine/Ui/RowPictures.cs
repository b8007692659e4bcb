using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The pictures of what a list shows: each row is painted when it comes into view, and then only moved.</summary>
sealed class RowPictures(Scroll scroll)
{
    readonly Dictionary<Widget, Row> rows = [];
    readonly List<Widget> gone = [];
    long painting;
    float density;

    sealed record Row(Surface Surface, Action<SKCanvas> Paint)
    {
        public long Painted { get; set; }
    }

    /// <summary>A widget has changed, or only its place: then its own picture is still good, but not that of a row around it.</summary>
    public void Forget(Widget changed, bool onlyMoved)
    {
        for (var w = onlyMoved ? changed.Parent as Widget : changed; w != null && w != scroll; w = w.Parent as Widget)
            if (rows.TryGetValue(w, out var row))
                row.Surface.Soil();
    }

    public void Paint(SKCanvas c, Widget page, float pixels)
    {
        density = pixels;
        painting++;
        Paint(c, page, Matrix3x2.Identity, SKRect.Create(scroll.Box.Width, scroll.Box.Height));
        foreach (var (widget, row) in rows)
            if (row.Painted < painting)
                gone.Add(widget);
        foreach (var widget in gone)
        {
            rows[widget].Surface.Dispose();
            rows.Remove(widget);
        }
        gone.Clear();
    }

    public void Clear()
    {
        foreach (var row in rows.Values)
            row.Surface.Dispose();
        rows.Clear();
    }

    /// <summary>Whatever is longer than the view is taken apart, so that its parts are the rows.</summary>
    void Paint(SKCanvas c, Widget w, Matrix3x2 around, SKRect view)
    {
        const float reach = 32;
        var place = w.Pose * around;
        var area = place.Around(SKRect.Create(w.Box.Width, w.Box.Height)).Grown(reach);
        if (w.Opacity <= 0 || !near(view).IntersectsWith(area))
            return;
        bool isLong = w.Items.Length > 0 && (w.Box.Height > view.Height || w.Box.Width > view.Width) && w.Opacity >= 1;
        if (!isLong)
        {
            PaintRow(c, w, place, seen: view.IntersectsWith(area));
            return;
        }
        c.Save();
        c.Concat(place.ToSkia());
        w.PaintSelf(c);
        c.Restore();
        foreach (var item in w.Items)
            Paint(c, item, place, view);

        // Rows just out of view keep their pictures: the hand may come back.
        static SKRect near(SKRect view) => view.Grown(view.Height / 2);
    }

    void PaintRow(SKCanvas c, Widget w, Matrix3x2 place, bool seen)
    {
        if (!rows.TryGetValue(w, out var row))
        {
            if (!seen)
                return;
            rows[w] = row = new(new(), w.Paint);
        }
        row.Painted = painting;
        if (!seen)
            return;
        if (row.Surface.Stale(density))
            row.Surface.Paint(SKRect.Create(w.Box.Width, w.Box.Height).Grown(64), density, row.Paint);
        if (row.Surface.Image is not { } pixels)
            return;
        using var image = SKImage.FromPixels(pixels);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * w.Opacity)) };
        var m = Panel.Sharp(row.Surface.Place * place * c.TotalMatrix.ToNumerics());
        c.Save();
        c.SetMatrix(m.ToSkia());
        c.DrawImage(image, 0, 0, m.M11 == 1 && m.M12 == 0 ? SKSamplingOptions.Default : new(SKFilterMode.Linear), paint);
        c.Restore();
    }
}
