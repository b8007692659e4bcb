using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Text with inline icons and tags. One that does not fit shrinks a little, then ends in "…".</summary>
public class Label : Widget
{
    public string Text
    {
        get;
        set => Set(ref field, value);
    } = "";

    /// <summary>The text by its key; follows the language by itself.</summary>
    public string Key
    {
        get;
        set => Set(ref field, value);
    } = "";

    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>0 left, 0.5 centre, 1 right.</summary>
    public float Align
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Most lines; 0 wraps freely.</summary>
    public int Lines
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>The icons that "sprite=0", "sprite=1" and so on mean in this label.</summary>
    public IReadOnlyList<string> Sprites
    {
        get;
        set => Set(ref field, value);
    } = [];

    /// <summary>The colour of bold words; none: that of the style.</summary>
    public SKColor? Strong
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>What is shown: the text of the key, else the text.</summary>
    public string Shows => Key == "" ? Text : Scene?.Texts[Key] ?? Key;

    /// <summary>The width of the text in one line.</summary>
    public float TextWidth => Fonts.Width(Shows, Style);

    /// <summary>Also a text of its own: its letters may have arrived.</summary>
    internal override void TextsChanged() => Refit();

    protected override Vector2 Content(float room)
    {
        float width = TextWidth;
        return Lines == 1 || width <= room && !Shows.Contains('\n')
            ? new(width, Style.Size * Fonts.Leading)
            : new(Math.Min(width, room), Fonts.Height(Shows, room, Style, Lines));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Lines == 1)
            Fonts.Draw(c, Shows, size.X * Align, size.Y / 2, Style, Align, size.X, Sprites, Strong);
        else
            Fonts.Block(
                c,
                Shows,
                0,
                (size.Y - Fonts.Height(Shows, size.X, Style, Lines)) / 2,
                size.X,
                Style,
                Align,
                Strong,
                maxLines: Lines,
                sprites: Sprites
            );
    }
}
