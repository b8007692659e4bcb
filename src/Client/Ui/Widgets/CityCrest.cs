/*
 * Draws a crest in two layers: a shape made of shadow, rim and face, and over it an icon or the
 * level. Paint works in a square of 100 units and is scaled to the real width, so the outlines fit
 * any size.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The sign of a city on the map: its level, in the shape and the colour of whose it is. Main cities have a golden rim.</summary>
public sealed class CityCrest : Widget
{
    /// <summary>
    /// Indexed by the number of the CrestShape; a new shape needs its outline at the same position.
    /// </summary>
    static readonly string[] outlines =
    [
        "M50 3 L91 13 V52 C91 76 70 91 50 98 C30 91 9 76 9 52 V13 Z",
        "M50 4 A46 46 0 0 1 50 96 A46 46 0 0 1 50 4 Z",
        "M50 0 L58 4 L96 42 Q100 50 96 58 L58 96 Q50 100 42 96 L4 58 Q0 50 4 42 L42 4 Z",
        "M20 14 H80 L86 20 V80 L80 86 H20 L14 80 V20 Z",
        "M50 0 L62 15 L84 9 L85 31 L100 50 L85 69 L84 91 L62 85 L50 100 L38 85 L16 91 L15 69 L0 50 L15 31 L16 9 L38 15 Z",
    ];

    public int Level
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>In place of the level.</summary>
    public string Icon
    {
        get;
        set => Set(ref field, value);
    } = "";

    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    }

    public CrestShape Shape
    {
        get;
        set => Set(ref field, value);
    }

    public bool Golden
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 Content(float room) => new(64);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var (face, rim) = (Face, Golden ? Theme.Gold : Theme.Smoke);
        // The string tells the pictures apart by shape, face colour, rim and width. Anything new
        // that changes what Paint draws belongs in it too.
        Sliced.Draw(
            c,
            $"crest{Shape}{face.Mid}{Golden}{size.X}",
            SKRect.Create(size.X, size.Y),
            size.X / 2 - 2,
            8,
            true,
            (g, b) => Paint(g, b, face, rim)
        );
        // An icon takes the place of the number. From 100 on the text shrinks from 30 to 24 to fit
        // three digits.
        if (Icon != "")
            Icons.Draw(c, Icon, size.X / 2, size.Y / 2, size.X * .6f);
        else
            Fonts.Draw(c, $"{Level}", size.X / 2, size.Y / 2, Theme.OnBadge.At(Level > 99 ? 24 : 30) with { Edge = face.Rim, EdgeWidth = 4 }, .5f);
    }

    void Paint(SKCanvas g, SKRect b, Ramp face, Ramp rim)
    {
        g.Scale(b.Width / 100);
        using var outer = Brush.Svg(outlines[(int)Shape]);
        Brush.Shadow(g, outer, 5, 5, 150);
        Brush.Solid(g, outer, rim, 5, 5);
        // Shrinks about the centre, so the face spans 11 to 89 of the 100 units and the rim shows
        // around it.
        g.Scale(.78f, .78f, 50, 50);
        Brush.Solid(g, outer, face);
    }
}
