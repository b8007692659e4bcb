using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A message at the upper edge: a seal on a plate, a heading and a line below it.</summary>
public sealed class Toast : Panel
{
    const float SealSize = 132,
        LightSize = 100;

    public Toast()
    {
        Anchor = Anchor.Top;
        Add(Light);
        Button = new Button
        {
            Name = "Toast",
            Look = Plate,
            Children =
            [
                new Row
                {
                    Margin = 12,
                    Gap = 20,
                    Children = [Seal, Words = new Column { Align = .5f, Children = [Heading, Text] }, new Stack { Width = 24 }],
                },
            ],
        };
        Add(new Panel { Children = [Button] });
    }

    /// <summary>The colour of a plate that is to be told from all others at first sight.</summary>
    public Ramp? Cloth { get; set; }

    /// <summary>Behind the seal.</summary>
    public RayLight Light { get; } =
        new()
        {
            Width = LightSize,
            Height = LightSize,
            Anchor = Anchor.Left,
            Move = new(12 + (SealSize - LightSize) / 2, 0),
            Scale = 2.8f,
            Active = false,
        };

    public Button Button { get; }
    public Seal Seal { get; } = new("", SealSize);
    public Column Words { get; }
    public Label Heading { get; } = new() { Style = Theme.HeadingLight.At(46) };
    public Label Text { get; } = new() { Style = Theme.Light };

    protected override Vector2 Content(float room) => Vector2.Max(new(560, 0), base.Content(room));

    void Plate(SKCanvas c, Vector2 size, State state)
    {
        var plate = new SKRect(60, 22, size.X, size.Y - 22);
        Frames.Plate(c, plate, 28);
        if (Cloth is { } cloth)
            Brush.Fill(c, plate.Grown(-5), 24, cloth.Dark, cloth.Rim);
    }
}
