/*
 * Draws violet dust behind a widget, with share setting how much. The constructor adds the
 * painting before the victim, so that the victim stands on top. A share of 1 means total loss and
 * also makes the victim paler.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Something that crumbles: the more of it goes, the more violet dust rises.</summary>
sealed class DustScene : Stack
{
    public DustScene(Widget victim, float share)
    {
        (Grow, Height) = (1, 100);
        victim.Anchor = Anchor.Centre;
        victim.Opacity = share < 1 ? 1 : .72f;
        Add(new Drawing((c, size) => Paint(c, SKRect.Create(size.X, size.Y), share)));
        Add(victim);
    }

    static void Paint(SKCanvas c, SKRect r, float share)
    {
        Scenery.Rays(c, r, Theme.Rarity[2]);
        // The fixed seed puts the grains in the same places at each painting.
        var random = new Random(4);
        // A share of 1 gives 130 grains, .35 gives 46.
        for (int grain = 0; grain < 130 * share; grain++)
        {
            float up = random.NextSingle();
            Brush.Glow(
                c,
                new(r.MidX + (random.NextSingle() - .5f) * (150 + up * 260), r.Bottom - 30 - up * (r.Height - 50)),
                3 + random.NextSingle() * 8,
                random.Next(3) == 0 ? SKColors.White : new(232, 170, 255, 230)
            );
        }
    }
}
