using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The name of what is seen, in gold on blue: as above a window, where there is none.</summary>
public sealed class Plaque : Panel
{
    const float Ends = 190;
    readonly Label title = new() { Style = Theme.Title, Align = .5f };

    public Plaque()
    {
        (Height, Anchor) = (WindowFrame.PlaqueHeight, Anchor.Top);
        Add(title);
    }

    public string Text
    {
        get => title.Text;
        set => (title.Key, title.Text) = ("", value);
    }

    public string Key
    {
        get => title.Key;
        set => title.Key = value;
    }

    protected override Vector2 Content(float room) => new(title.TextWidth + Ends, Height);

    protected override void Draw(SKCanvas c, Vector2 size) => WindowFrame.Plaque(c, SKRect.Create(size.X, size.Y));
}
