using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Draws text with the tags of <see cref="Markup"/>. Texts are shaped once and kept.</summary>
public static class Fonts
{
    /// <summary>Height of a line for each unit of a style's size.</summary>
    public const float Leading = 1.28f;

    static readonly FontSet files = new();
    static readonly Typesetter setter = new(files);

    static readonly SKPaint fill = new() { IsAntialias = true };
    static readonly SKPaint edge = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>Draws an inline icon by its name, centred on a point, in a size: set once by the game.</summary>
    public static Action<SKCanvas, string, float, float, float> Sprite { get; set; } = (_, _, _, _, _) => { };

    /// <summary>The language whose shapes are used for signs that several languages share.</summary>
    public static string Language
    {
        set
        {
            files.Language = value;
            setter.Clear();
        }
    }

    /// <summary>Where the game's own fonts lie.</summary>
    public static string Folder => FontSet.Folder;

    /// <summary>The script that has to be fetched to write the language; none when its letters are here.</summary>
    public static string? Missing => files.Missing;

    /// <summary>Hears of each script, once, that somebody else has written in and whose letters are not here.</summary>
    public static Action<string> Lacks
    {
        set => files.Lacks = value;
    }

    public static bool CanWrite(string text) => files.CanWrite(text);

    /// <summary>Fonts have arrived since the start.</summary>
    public static void Refresh()
    {
        files.Refresh();
        setter.Clear();
    }

    /// <summary>Font files that stand in for letters which the game's own fonts lack, the first ones first.</summary>
    public static IReadOnlyList<string> Fallbacks
    {
        set
        {
            files.Fallbacks = value;
            Refresh();
        }
    }

    public static float Width(string text, TextStyle style) => Set(text, style, float.PositiveInfinity, 0, false).Width;

    /// <summary>The height that <see cref="Block"/> uses.</summary>
    public static float Height(string text, float width, TextStyle style, int maxLines = 0) => Set(text, style, width, maxLines, false).Height;

    /// <summary>One line whose capitals are centred on cy. Align: 0 starts at x, 0.5 is centred on it, 1 ends there.
    /// A text longer than max shrinks a little, then ends in "…". Answers the width used.</summary>
    public static float Draw(
        SKCanvas c,
        string text,
        float x,
        float cy,
        TextStyle style,
        float align = 0,
        float max = 0,
        IReadOnlyList<string>? sprites = null,
        SKColor? strong = null
    )
    {
        var block = Set(text, style, max > 0 ? max : float.PositiveInfinity, 1, false);
        Draw(c, block, block.Lines[0], x - block.Width * align, cy, style, strong, sprites);
        return block.Width;
    }

    /// <summary>Wraps a text into a column. Bold words may have a colour of their own. Centred lines are made about equally long.
    /// Answers the height used.</summary>
    public static float Block(
        SKCanvas c,
        string text,
        float x,
        float top,
        float width,
        TextStyle style,
        float align = 0,
        SKColor? strong = null,
        int maxLines = 0,
        IReadOnlyList<string>? sprites = null
    )
    {
        var block = Set(text, style, width, maxLines, align == .5f);
        float y = top;
        foreach (var line in block.Lines)
        {
            Draw(c, block, line, x + (width - line.Width) * align, y + line.Height / 2, style, strong, sprites);
            y += line.Height;
        }
        return block.Height;
    }

    static TextBlock Set(string text, TextStyle style, float room, int maxLines, bool even) =>
        setter.Set(new(text, style.Face, style.Size, room, maxLines, even));

    static void Draw(SKCanvas c, TextBlock block, TextLine line, float x, float cy, TextStyle style, SKColor? strong, IReadOnlyList<string>? sprites)
    {
        float y = cy + block.CapHeight / 2;
        // All rims first: the rim of a word must not cover the letter before it.
        if (style.Edge is { } rim && style.EdgeWidth > 0)
        {
            edge.StrokeWidth = style.EdgeWidth;
            foreach (var (word, wx) in line.Words)
            {
                edge.Color = rim.WithAlpha((byte)(rim.Alpha * (word.Part.Emphasis.Color?.Alpha ?? 255) / 255));
                foreach (var (blob, bx) in word.Glyphs.Runs)
                {
                    c.DrawText(blob, x + wx + bx, y + 2, edge);
                    c.DrawText(blob, x + wx + bx, y, edge);
                }
            }
        }
        using var shade = style.Fill2 is { } low
            ? SKShader.CreateLinearGradient(new(0, y - block.CapHeight), new(0, y), [style.Fill, low], SKShaderTileMode.Clamp)
            : null;
        foreach (var (word, wx) in line.Words)
        {
            var own = word.Part.Emphasis.Color ?? (word.Part.Emphasis.Bold ? strong : null);
            if (word.Part.Sprite is { } sprite)
            {
                Icon(c, Name(sprite, sprites), x + wx + word.Width / 2, cy, word.Width * .96f, word.Part, own ?? style.Fill);
                continue;
            }
            fill.Color = own ?? style.Fill;
            fill.Shader = own == null ? shade : null;
            foreach (var (blob, bx) in word.Glyphs.Runs)
                c.DrawText(blob, x + wx + bx, y, fill);
        }
        fill.Shader = null;
    }

    static string Name(string sprite, IReadOnlyList<string>? sprites) =>
        int.TryParse(sprite, out int index) && index >= 0 && index < sprites?.Count ? sprites[index] : sprite;

    static void Icon(SKCanvas c, string name, float x, float y, float size, Markup.Part part, SKColor color)
    {
        if (part.Emphasis.Color is { Alpha: 0 })
            return;
        if (!part.Tinted)
        {
            Sprite(c, name, x, y, size);
            return;
        }
        // One colour, by the brightness of the icon's own.
        const float strength = 1.4f;
        float r = color.Red / 255f * strength,
            g = color.Green / 255f * strength,
            b = color.Blue / 255f * strength;
        using var filter = SKColorFilter.CreateColorMatrix([
            .3f * r,
            .59f * r,
            .11f * r,
            0,
            0,
            .3f * g,
            .59f * g,
            .11f * g,
            0,
            0,
            .3f * b,
            .59f * b,
            .11f * b,
            0,
            0,
            0,
            0,
            0,
            color.Alpha / 255f,
            0,
        ]);
        using var tint = new SKPaint { ColorFilter = filter };
        c.SaveLayer(SKRect.Create(x - size, y - 2 * size, 4 * size, 4 * size), tint);
        Sprite(c, name, x, y, size);
        c.Restore();
    }
}
