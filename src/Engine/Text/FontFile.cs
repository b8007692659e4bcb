using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Vardholm.Engine;

/// <summary>One font: what it can write, and the shaping of a run of letters.</summary>
sealed class FontFile
{
    const int Units = 4096;

    /// <summary>Lining figures of equal width: numbers stand on the line and columns do not dance.</summary>
    static readonly Feature[] table = [Feature.Parse("lnum"), Feature.Parse("tnum"), Feature.Parse("kern")];
    static readonly Feature[] running = [Feature.Parse("lnum"), Feature.Parse("kern")];

    readonly SKTypeface typeface;
    readonly HarfBuzzSharp.Font shaper;
    readonly Dictionary<(float Size, bool Italic, bool Bold), SKFont> sizes = [];
    readonly SKFont any;

    FontFile(SKTypeface typeface)
    {
        this.typeface = typeface;
        var blob = typeface.OpenStream(out int index).ToHarfBuzzBlob();
        shaper = new(new HarfBuzzSharp.Face(blob, index) { UnitsPerEm = typeface.UnitsPerEm });
        shaper.SetScale(Units, Units);
        shaper.SetFunctionsOpenType();
        any = Size(16, false, false);
    }

    /// <summary>None when the file is missing or no font.</summary>
    public static FontFile? Open(string path)
    {
        try
        {
            return File.Exists(path) && SKTypeface.FromFile(path) is { GlyphCount: > 0 } face ? new(face) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    public bool Has(int letter) => any.ContainsGlyph(letter);

    public float CapHeight(float size) => Size(size, false, false).Metrics.CapHeight is > 0 and var height ? height : size * .7f;

    /// <summary>Bold thickens a font that is not bold by itself: the far scripts ship in one weight. Some letters have their own shape in
    /// some cultures: a Turkish i keeps its dot as a capital.</summary>
    public (SKTextBlob? Blob, float Width) Shape(string text, string culture, float size, bool italic, bool bold, bool figuresInColumns)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text);
        buffer.Language = new Language(culture);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, figuresInColumns ? table : running);
        var (info, positions) = (buffer.GlyphInfos, buffer.GlyphPositions);
        if (info.Length == 0)
            return (null, 0);
        using var builder = new SKTextBlobBuilder();
        var run = builder.AllocatePositionedRun(Size(size, italic, bold && typeface.FontWeight < 600), info.Length);
        float x = 0,
            scale = size / Units;
        for (int i = 0; i < info.Length; i++)
        {
            run.Glyphs[i] = (ushort)info[i].Codepoint;
            run.Positions[i] = new(x + positions[i].XOffset * scale, -positions[i].YOffset * scale);
            x += positions[i].XAdvance * scale;
        }
        return (builder.Build(), x);
    }

    SKFont Size(float size, bool italic, bool bold)
    {
        if (sizes.TryGetValue((size, italic, bold), out var font))
            return font;
        return sizes[(size, italic, bold)] = new(typeface, size)
        {
            SkewX = italic ? -.2f : 0,
            Embolden = bold,
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.None,
        };
    }
}
