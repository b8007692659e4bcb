/*
 * Shows a round medallion whose lower edge overlaps a plate with the button's name and, while
 * Price is active, the price under it. Content reserves the room, Place arranges icon, cooldown
 * and labels, and Ground paints disc and plate. Place and Ground share the rectangles from Disc
 * and Plate, so texts and background stay aligned when the price comes or goes.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What can be done with a city: a medallion standing on its name, with the price below.</summary>
public sealed class RingButton : TouchButton
{
    const float Overlap = 14,
        Pad = 12,
        LineHeight = 36;

    readonly Ramp face;
    readonly Icon icon;
    readonly Label word = new() { Style = Theme.LightStrong, Align = .5f };

    public RingButton(string icon, float diameter, Ramp face, string key)
    {
        (this.face, Diameter) = (face, diameter);
        this.icon = new(icon, Diameter * .66f);
        word.Key = key;
        Sink = 4;
        foreach (var part in (Widget[])[this.icon, Wait, word, Price])
            Add(part);
    }

    public float Diameter { get; }

    public Label Price { get; } =
        new()
        {
            Style = Theme.LightStrong.In(Theme.Gold.Light),
            Align = .5f,
            Active = false,
        };

    /// <summary>The share of the time for which the button still rests.</summary>
    public Cooldown Wait { get; } = new();

    float Lines => Price.Active ? 2 : 1;

    /// <summary>
    /// The wider text decides, plus 2 * 12 + 8 = 32; an inactive price counts as 0.
    /// </summary>
    float PlateWidth => Math.Max(word.Measure().X, Price.Active ? Price.Measure().X : 0) + 2 * Pad + 8;

    /// <summary>
    /// The height has to end where Plate ends: for a diameter of 128, 128 - 14 + 24 + 36 = 174
    /// without a price and 210 with one.
    /// </summary>
    protected override Vector2 Content(float room) => new(Math.Max(Diameter, PlateWidth), Diameter - Overlap + 2 * Pad + Lines * LineHeight);

    /// <summary>
    /// The disc starts at the very top, which MapRing.Place relies on when it centres a button by
    /// half its Diameter.
    /// </summary>
    SKRect Disc(Vector2 size) => SKRect.Create((size.X - Diameter) / 2, 0, Diameter, Diameter);

    SKRect Plate(Vector2 size) => SKRect.Create((size.X - PlateWidth) / 2, Diameter - Overlap, PlateWidth, 2 * Pad + Lines * LineHeight);

    protected override void Place(Vector2 size)
    {
        var (disc, plate) = (Disc(size), Plate(size));
        icon.Arrange(disc);
        Wait.Arrange(disc);
        word.Arrange(SKRect.Create(plate.Left, plate.Top + Pad, plate.Width, LineHeight));
        Price.Arrange(SKRect.Create(plate.Left, plate.Top + Pad + LineHeight, plate.Width, LineHeight));
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha)
    {
        Fittings.Disc(c, Disc(size), face, state, alpha);
        Frames.Plate(c, Plate(size), 14, alpha);
    }
}
