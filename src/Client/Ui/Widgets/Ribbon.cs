using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A red ribbon on the corner of an offer: "-25%".</summary>
public sealed class Ribbon : Stack
{
    readonly Label label = new() { Style = Theme.OnMap.At(32), Align = .5f };

    public Ribbon(string text = "")
    {
        Text = text;
        Height = 52;
        Add(label);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override Vector2 Content(float room) => new(Math.Max(112, label.TextWidth + 44), 52);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Fittings.Ribbon(c, SKRect.Create(size.X, size.Y));
        c.Translate(5, 0); // the notch is on the left
    }
}
