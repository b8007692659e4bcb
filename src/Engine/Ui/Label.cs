using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public sealed class Label : Widget
{
    public string Text
    {
        get;
        set => Set(ref field, value);
    } = "";
    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 Content() => new(Fonts.Width(Text, Style), Style.Size * 1.3f);

    protected override void Draw(SKCanvas c, Vector2 size) => Fonts.Draw(c, Text, 0, size.Y / 2, Style);
}
