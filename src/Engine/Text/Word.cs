using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Letters that stay together, or an icon, with what follows it.</summary>
readonly record struct Word(Markup.Part Part, Face Face, Glyphs Glyphs, float Size, float Space = 0, bool MayBreak = false, bool NewLine = false)
{
    public float Width => Glyphs.Width;
}

/// <summary>Shaped letters; more than one run when they come from several fonts.</summary>
sealed record Glyphs((SKTextBlob Blob, float X)[] Runs, float Width);

/// <summary>A line of words, each with its place.</summary>
sealed record TextLine((Word Word, float X)[] Words, float Width, float Height);

/// <summary>Text as it is drawn: broken into lines, maybe smaller than asked for.</summary>
sealed record TextBlock(TextLine[] Lines, float Size, float CapHeight)
{
    public float Width => Lines.Length == 0 ? 0 : Lines.Max(l => l.Width);
    public float Height => Lines.Sum(l => l.Height);
}
