using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The counter on the corner of a button: red counts news, green marks a gift to take. It hides at 0.</summary>
public sealed class Badge : Stack
{
    const int Most = 99;
    readonly Label label;

    public Badge()
    {
        Height = 38;
        Active = false;
        Add(label = new Label { Style = Theme.OnBadge, Align = .5f });
    }

    public int Count
    {
        get;
        set
        {
            field = value;
            Text = value > 0 ? Math.Min(value, Most).ToString() : "";
        }
    }

    /// <summary>A sign instead of a number.</summary>
    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Active = value != "";
        }
    }

    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    } = Theme.Red;

    protected override Vector2 Content(float room) => new(Math.Max(38, label.TextWidth + 20), 38);

    protected override void Draw(SKCanvas c, Vector2 size) => Fittings.Badge(c, SKRect.Create(size.X, size.Y), Face);
}
