/*
 * Turns one SVG file into a recorded picture on a field of 128 by 128. Read loads the file, and
 * the constructor indexes all elements with an id, so that clips and gradients can be found by
 * reference. Draw then walks the tree and hands inherited brushes down to Paint, which fills and
 * strokes each path with the help of Colour. An instance serves a single reading, because it holds
 * the canvas of that recording.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Reads the drawing of an icon. The files keep to few words: paths, groups that clip or move, gradients from above. A reader for all
/// of SVG takes fifty times as long, and a screen shows forty icons when it opens.
/// </summary>
sealed class IconFile
{
    /// <summary>What a group hands down to its shapes.</summary>
    readonly record struct Brushes(string Fill, string Stroke, float Width, float FillOpacity, float StrokeOpacity);

    const float Outline = 10;
    readonly Dictionary<string, XElement> named;
    readonly SKCanvas c;
    readonly float thinner;

    IconFile(XElement svg, SKCanvas canvas, float thinner)
    {
        // Two elements with the same id make this throw, and so does a file without an element
        // "rim" in the next step.
        named = svg.Descendants().Where(e => e.Attribute("id") != null).ToDictionary(e => e.Attribute("id")!.Value);
        // One direct child of the rim with a stroke of exactly 10 is enough for the outline to be
        // thinned; otherwise thinner becomes 0 and widths stay as written.
        bool usual = named["rim"].Elements().Any(e => Number(e, "stroke-width", 0) == Outline); // places are drawn finer anyway
        (c, this.thinner) = (canvas, usual ? thinner : 0);
    }

    /// <param name="thinner">By how much the outline is thinner, so that it looks the same on large pictures.</param>
    public static SKPicture Read(string path, float thinner)
    {
        var svg = XElement.Load(path);
        using var recorder = new SKPictureRecorder();
        var file = new IconFile(svg, recorder.BeginRecording(SKRect.Create(128, 128)), thinner);
        // Drawing starts at the children of the root, so attributes on the svg element itself have
        // no effect. The start values are a black fill, no stroke, width 1 and full opacity.
        foreach (var part in svg.Elements())
            file.Draw(part, new("#000", "none", 1, 1, 1), false);
        return recorder.EndRecording();
    }

    void Draw(XElement part, Brushes from, bool rim)
    {
        // A part's own attribute replaces the inherited value. Opacities are replaced too, not
        // multiplied: .5 inside a group of .5 stays .5.
        var brushes = new Brushes(
            Text(part, "fill", from.Fill),
            Text(part, "stroke", from.Stroke),
            Number(part, "stroke-width", from.Width),
            Number(part, "fill-opacity", from.FillOpacity),
            Number(part, "stroke-opacity", from.StrokeOpacity)
        );
        c.Save();
        // The referenced clip must hold exactly one element, and that needs a "d"; Single throws
        // otherwise.
        if (part.Attribute("clip-path") is { } clip)
            using (var shape = Shape(named[Reference(clip.Value)].Elements().Single()))
                c.ClipPath(shape, SKClipOperation.Intersect, true);
        if (part.Attribute("transform") is { } move)
            Move(move.Value);
        switch (part.Name.LocalName)
        {
            // Definitions are not drawn where they stand; they are reached only through named.
            case "defs":
                break;
            case "g":
                // Once inside the rim, everything deeper counts as rim, however many groups lie
                // between.
                foreach (var inner in part.Elements())
                    Draw(inner, brushes, rim || part.Attribute("id")?.Value == "rim");
                break;
            case "path":
                // A rim stroke of 10 with thinner 4.5 is drawn 5.5 wide. The fill is not affected.
                Paint(part, rim ? brushes with { Width = brushes.Width - thinner } : brushes);
                break;
            default:
                throw new FormatException($"Icons have no <{part.Name.LocalName}>.");
        }
        c.Restore();
    }

    void Paint(XElement path, Brushes b)
    {
        using var shape = Shape(path);
        using var p = new SKPaint
        {
            IsAntialias = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        // The fill comes first, so that the inner half of the stroke lies over it.
        if (b.Fill != "none")
        {
            using var gradient = Colour(p, b.Fill, b.FillOpacity, shape.Bounds);
            c.DrawPath(shape, p);
        }
        if (b.Stroke == "none")
            return;
        (p.Style, p.StrokeWidth) = (SKPaintStyle.Stroke, b.Width);
        using var line = Colour(p, b.Stroke, b.StrokeOpacity, shape.Bounds);
        c.DrawPath(shape, p);
    }

    /// <summary>
    /// Sets the paint and returns the gradient for the caller to dispose, or null for a plain
    /// colour. The plain case also clears the shader, since the stroke uses the same paint as the
    /// fill and would otherwise keep its gradient.
    /// </summary>
    SKShader? Colour(SKPaint p, string value, float opacity, SKRect area)
    {
        byte alpha = (byte)MathF.Round(255 * opacity);
        if (!value.StartsWith("url"))
        {
            (p.Shader, p.Color) = (null, SKColor.Parse(value).WithAlpha(alpha));
            return null;
        }
        var stops = named[Reference(value)].Elements().ToList();
        var colours = stops.Select(s => SKColor.Parse(Text(s, "stop-color", "#000"))).ToArray();
        var places = stops.Select(s => Number(s, "offset", 0)).ToArray();
        // With a shader only the alpha of the paint's colour counts, and it fades the whole
        // gradient.
        p.Color = SKColors.Black.WithAlpha(alpha);
        // The gradient runs from the top to the bottom of the shape, whatever direction the file
        // gives. Clamp carries the end colours on into the part of a stroke that lies outside
        // these bounds.
        return p.Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom), colours, places, SKShaderTileMode.Clamp);
    }

    void Move(string transform)
    {
        // Takes a translate with two numbers only: "translate(3, 4)" is cut to "3, 4" and split
        // into 3 and 4.
        var by = transform["translate(".Length..^1].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        c.Translate(Number(by[0]), Number(by[1]));
    }

    static SKPath Shape(XElement path) => Brush.Svg(path.Attribute("d")!.Value);

    static string Reference(string url) => url["url(#".Length..^1];

    static string Text(XElement part, string name, string or) => part.Attribute(name)?.Value ?? or;

    static float Number(XElement part, string name, float or) => part.Attribute(name) is { } a ? Number(a.Value) : or;

    /// <summary>
    /// The files write a decimal point, which must be read the same under any regional setting.
    /// </summary>
    static float Number(string value) => float.Parse(value, CultureInfo.InvariantCulture);
}
