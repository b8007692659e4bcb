/*
 * Writes the city's name on a coloured bar beside the crest, with the marks at its right end.
 * Content reserves the room that Draw fills with marks, so both must count them by MarkSize.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The crest, and the name in the colour of whose city it is.</summary>
public class MediumCWP : CityWorldPanel
{
    const float MarkSize = 30,
        Top = 9;
    protected const float BarHeight = 46;
    readonly Label name = new() { Style = Theme.OnMap.At(28) };

    public MediumCWP() => Add(name);

    protected override void Refresh() => name.Text = info.cityName;

    /// <summary>
    /// A name 100 wide with two marks needs 64 + 100 + 26 + 60 = 250.
    /// </summary>
    protected override Vector2 Content(float room) => new(CrestSize + name.TextWidth + 26 + info.marks.Count * MarkSize, CrestSize);

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        name.Arrange(SKRect.Create(CrestSize + 6, Top, name.TextWidth, BarHeight));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Fittings.Name(c, new(CrestSize / 2 - 4, Top, size.X, Top + BarHeight), Ramp.Of(info.color));
        // This is the centre of the first mark; further ones go leftwards. At a width of 250 they
        // stand at 227 and 197.
        float x = size.X - 8 - MarkSize / 2;
        foreach (var icon in info.marks)
        {
            Icons.Draw(c, icon, x, Top + BarHeight / 2, MarkSize);
            x -= MarkSize;
        }
    }
}
