/*
 * Draws one kind of supply as a button: glow, flattened shadow, picture and name by hand, with the
 * amount as a Badge child. Draw takes its look from Chosen and the hover state.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One kind of thing on a shelf of the supplies, and how many there are.</summary>
public sealed class ConsoItem : Button
{
    readonly RewardScriptable look;

    public ConsoItem(RewardScriptable look, int count)
    {
        (this.look, Grow) = (look, 1);
        Add(
            new Badge
            {
                Text = NumberFormat.FormatLong(count),
                Face = Theme.Lacquer,
                Anchor = Anchor.Top,
                Move = new(62, 40),
            }
        );
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // Centre of the picture, measured from the bottom edge like the shadow and the name, so
        // all three stay together at any height.
        var at = new SKPoint(size.X / 2, size.Y - 118);
        bool lit = Chosen || State == State.Hover;
        if (lit)
            Brush.Glow(c, at, 136, new(255, 216, 110, Chosen ? (byte)230 : (byte)110));
        c.Save();
        c.Translate(at.X, size.Y - 54);
        // Squashes the round glow into a shadow on the board: radius 84 becomes about 13 in
        // height.
        c.Scale(1, .16f);
        Brush.Glow(c, default, 84, SKColors.Black.WithAlpha(200));
        c.Restore();
        Goods.Draw(c, look.image, at.X, at.Y, Chosen ? 152 : 128);
        Fonts.Draw(c, look.name, at.X, size.Y - 25, Theme.OnMap.At(28), .5f, size.X - 16);
    }
}
