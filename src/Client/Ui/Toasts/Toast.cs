using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A message at the upper edge: a seal on a plate, a heading and a line below it.</summary>
public sealed class Toast : Panel
{
    const float SealSize = 132;

    public Toast()
    {
        Anchor = Anchor.Top;
        Add(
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
            }
        );
    }

    public Button Button { get; }
    public Seal Seal { get; } = new("", SealSize);
    public Column Words { get; }
    public Label Heading { get; } = new() { Style = Theme.HeadingLight.At(46) };
    public Label Text { get; } = new() { Style = Theme.Light };

    protected override Vector2 Content(float room) => Vector2.Max(new(560, 0), base.Content(room));

    static void Plate(SKCanvas c, Vector2 size, State state) => Frames.Plate(c, new(60, 22, size.X, size.Y - 22), 28);
}
