using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Text that the player writes.</summary>
public class TextField : Control
{
    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    public string Text
    {
        get;
        set => Set(ref field, value);
    } = "";

    /// <summary>Shown while the field is empty.</summary>
    public string Hint
    {
        get;
        set => Set(ref field, value);
    } = "";

    /// <summary>The hint by its key in the texts.</summary>
    public string HintKey
    {
        get;
        set => Set(ref field, value);
    } = "";

    public SKColor HintColor
    {
        get;
        set => Set(ref field, value);
    } = SKColors.Gray;

    /// <summary>Most characters; 0: no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Which characters may be typed; none: all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>1: one line. More, or 0 for any number: Enter starts a new line.</summary>
    public int Lines
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>The player pressed Enter in a single line.</summary>
    public Action<string>? Entered { get; set; }

    /// <summary>The caret went elsewhere.</summary>
    public Action<string>? Left { get; set; }

    public bool Focused { get; private set; }

    public void Focus() => Focused = true;

    internal override void TextsChanged() => Repaint();

    protected override Vector2 Content(float room) => new(400, Style.Size * 2);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Look?.Invoke(c, size, Focused ? State.Focused : State);
        Fonts.Draw(c, Text, 20, size.Y / 2, Style);
    }
}
