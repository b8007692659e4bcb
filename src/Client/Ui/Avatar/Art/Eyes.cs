/*
 * Paints a pair of eyes from two iris colours and a look. Human and Cat describe one eye in the
 * coordinates of the left half, paint it, mirror the canvas and paint the other; Both would not
 * do, as it repeats the same half and could not change the colour or swap in a patch. The canvas
 * is restored before a scar is drawn, since the scar has coordinates of the whole face. Skin tints
 * the scar, and hair the human brows.
 */
using SkiaSharp;
using static Vardholm.Client.Outlines;

namespace Vardholm.Client;

/// <summary>Eyes of humans and cats. Their colours may differ; a look is calm, narrow, or hidden behind a patch.</summary>
static class Eyes
{
    public enum Look
    {
        Calm,
        Narrow,
        /// <summary>
        /// Takes the place of the second eye, so the right colour goes unused.
        /// </summary>
        Patch,
        Scar,
    }

    public static PartPainter Human(uint left, uint right, Look look) =>
        (c, who) =>
        {
            c.Save();
            One(c, left, -1);
            // Maps x to 200 - x, so an eye drawn from 70 to 91 lands at 109 to 130.
            c.Scale(-1, 1, 100, 0);
            if (look == Look.Patch)
                Patch(c);
            else
                One(c, right, 1);
            c.Restore();
            if (look == Look.Scar)
                Scar(c, who.SkinRamp);

            // iris is a full ARGB value; nothing here adds the alpha.
            void One(SKCanvas half, uint iris, int side)
            {
                // The lower lid stays at y 90 and the upper one moves: to 76, or to 82 for a
                // narrow look.
                float open = look == Look.Narrow ? 8 : 14;
                var eye = SKRect.Create(70, 90 - open, 21, open);
                // Owned here and disposed after use, unlike the shared paths from Of.
                using var shape = Brush.Box(eye, open / 2);
                Brush.Fill(half, eye, open / 2, SKColors.White, new(0xffdfe4ea));
                half.Save();
                // Cuts the iris, which reaches from y 77 to 91, to the opening between the lids.
                half.ClipPath(shape, SKClipOperation.Intersect, true);
                Brush.Fill(half, SKRect.Create(75, 77, 12, 14), 6, new(iris), Brush.Mix(new(iris), SKColors.Black, .5f));
                Brush.Fill(half, SKRect.Create(78, 80.5f, 6, 7), 3, new(0xff140c08));
                half.Restore();
                // Keeps the glint on the same side of both eyes: 82 to 86 is mirrored to 114 to
                // 118, left in an iris from 113 to 125, just as 77 to 81 is left in the one from
                // 75 to 87.
                Brush.Fill(half, SKRect.Create(side < 0 ? 77 : 82, 79, 4, 4), 2, SKColors.White);
                Brush.Line(half, 69, 90 - open, 92, 90 - open + 1, 3.5f, Theme.Outline);
                if (who.IsFemale)
                    Brush.Line(
                        half,
                        Of(FormattableString.Invariant($"M70 {91 - open} L64 {87 - open} M72 {90 - open} L67 {83 - open}")),
                        2.6f,
                        Theme.Outline
                    );
                var brow = Of(look == Look.Narrow ? "M67 71 L91 77" : "M67 70 C74 64 84 65 91 69");
                Brush.Line(half, brow, who.IsFemale ? 3.6f : 6.5f, who.HairRamp.Dark);
            }
        };

    public static PartPainter Cat(uint left, uint right, Look look) =>
        (c, who) =>
        {
            c.Save();
            One(c, left);
            c.Scale(-1, 1, 100, 0);
            if (look == Look.Patch)
                Patch(c);
            else
                One(c, right);
            c.Restore();
            if (look == Look.Scar)
                Scar(c, who.SkinRamp);

            void One(SKCanvas half, uint iris)
            {
                var shape = Of(
                    look == Look.Narrow ? "M62 76 C70 74 84 76 92 86 C82 90 70 88 62 76 Z" : "M61 74 C67 66 84 66 92 86 C80 92 66 90 61 74 Z"
                );
                Brush.Line(half, shape, 7, Theme.Outline);
                Brush.Fill(half, shape, Brush.Mix(new(iris), SKColors.White, .35f), new(iris));
                half.Save();
                half.ClipPath(shape, SKClipOperation.Intersect, true);
                Brush.Fill(half, SKRect.Create(75.5f, 68, 6, 22), 3, new(0xff120a06));
                half.Restore();
                Brush.Fill(half, SKRect.Create(70, 74, 5, 4), 2, SKColors.White);
                if (who.IsFemale)
                    Brush.Line(half, Of("M63 76 L54 69"), 4, Theme.Outline);
            }
        };

    /// <summary>
    /// Called on the mirrored canvas, so the strap runs from (144, 66) to (72, 47) on the portrait.
    /// </summary>
    static void Patch(SKCanvas half)
    {
        Brush.Line(half, Of("M56 66 C76 58 100 52 128 47"), 4, Theme.Outline);
        Brush.Solid(half, Of("M64 70 C72 66 86 66 94 72 C96 88 90 98 80 98 C70 98 62 88 64 70 Z"), Theme.Smoke, 2, 2.5f);
    }

    static void Scar(SKCanvas c, Ramp skin)
    {
        Brush.Line(c, Of("M128 52 C122 72 126 92 118 112"), 5, skin.Dark);
        // Half as wide as the dark line below it, which stays visible as a rim of 1.25 on either
        // side.
        Brush.Line(c, Of("M128 52 C122 72 126 92 118 112"), 2.5f, Brush.Mix(skin.Light, new(0xffffb0a0), .5f));
    }
}
