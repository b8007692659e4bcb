/*
 * Paints the grounds of controls and small signs, each as a painter handed to Sliced.Draw with a
 * key, a target rectangle and edge sizes. The painter works on its own canvas g and bounds b,
 * laying Brush calls from the shadow up to the shine. The picture is cached under its key, so a
 * value that changes the look, such as a ramp's Mid, the state or the width, has to be in the key,
 * or two looks would share one picture. Alpha stays out of the keys and goes to Sliced.Draw
 * separately.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What the hand touches: the grounds of buttons, medallions, tabs, knobs, and the small signs on them.</summary>
public static class Fittings
{
    static readonly SKColor glow = new(0xffffe08a),
        white = SKColors.White;

    /// <summary>Gold rim, cushion of colour, and a dark lip that closes when pressed.</summary>
    public static void Cushion(SKCanvas c, SKRect r, Ramp face, State state, byte alpha = 255)
    {
        // Done before the key is made, so disabled cushions share one grey picture whatever ramp
        // they were given. Both hover mixes read the ramp as passed in, so Mid moves towards the
        // Light from before it was brightened.
        face = state switch
        {
            State.Disabled => Theme.Grey,
            State.Hover => face with { Light = Brush.Mix(face.Light, white, .4f), Mid = Brush.Mix(face.Mid, face.Light, .4f) },
            _ => face,
        };
        Sliced.Draw(c, $"cushion{face.Mid}{state}", r, 30, 14, true, (g, b) => PaintCushion(g, b, face, state), alpha);
    }

    static void PaintCushion(SKCanvas g, SKRect b, Ramp m, State state)
    {
        const float Radius = 18;
        bool down = state == State.Pressed;
        var rim = state == State.Disabled ? Theme.Grey : Theme.Gold;
        using var outer = Brush.Box(b, Radius);
        // When pressed, the shadow is tighter and nearer, as if the button had sunk towards the
        // surface.
        Brush.Shadow(g, outer, down ? 3 : 5, down ? 2 : 6, 150);
        if (state == State.Hover)
        {
            // With no offset these shadows become a halo on all sides: a wide golden one, then a
            // narrower pale one over it.
            Brush.Shadow(g, outer, 7, 0, 255, new(0xffffd34a));
            Brush.Shadow(g, outer, 5, 0, 255, new(0xfffff0b0));
        }
        // The rim filled next covers the inner half of this stroke, leaving 2.5 units of outline
        // outside.
        Brush.Line(g, outer, 5, Theme.Outline);
        Brush.Fill(g, outer, rim.Light, rim.Dark, rim.Mid);

        // Pressing lowers the upper edge by 4 while the lower edge stays. In bounds 60 high the
        // inside runs from 5 to 55 at rest and from 9 to 55 when pressed.
        var inside = new SKRect(b.Left + 5, b.Top + (down ? 9 : 5), b.Right - 5, b.Bottom - 5);
        using var lip = Brush.Box(inside, Radius - 4);
        Brush.Line(g, lip, 3, m.Rim);
        Brush.Fill(g, lip, m.Dark);

        // At rest the face ends 7 above the inside's lower edge, and the dark fill below it shows
        // as the lip. Pressed, the face covers it all and the lip is gone.
        var top = inside with { Bottom = inside.Bottom - (down ? 0 : 7) };
        using var face = Brush.Box(top, Radius - 4);
        // A pressed face is dark at the top with a shadow falling in, and leaves before the shine
        // is drawn.
        if (down)
        {
            Brush.Fill(g, face, m.Dark, m.Mid);
            Brush.Hollow(g, face, 6, 4, 120);
            return;
        }
        // The middle stop is already 62 percent of the way to Mid, so the face darkens faster in
        // its upper half than in its lower.
        Brush.Fill(g, face, m.Light, m.Mid, Brush.Mix(m.Light, m.Mid, .62f));
        g.Save();
        g.ClipPath(face, SKClipOperation.Intersect, true);
        var shine = new SKRect(top.Left + 5, top.Top + 4, top.Right - 5, top.Top + top.Height * .46f);
        Brush.Fill(g, shine, Radius - 8, white.WithAlpha(88), white.WithAlpha(16));
        // The line fades to nothing at its lower end, so just the upper edge looks lit; the clip
        // cuts off what the shift pushes outside.
        Brush.Line(g, Brush.Move(top, 0, 1.5f), Radius - 4, 2.5f, white.WithAlpha(190), white.WithAlpha(0));
        g.Restore();
    }

    /// <summary>The round ground of a medallion.</summary>
    public static void Disc(SKCanvas c, SKRect r, Ramp face, State state, byte alpha = 255)
    {
        // Corner radii and insets come from the width alone, so r should be square to give a
        // circle; the width is in the key because they scale with it.
        float d = r.Width;
        bool down = state == State.Pressed,
            blocked = state == State.Disabled;
        var m = blocked ? Theme.Grey : face;
        Sliced.Draw(
            c,
            $"disc{m.Mid}{d}{state}",
            r,
            d / 2 - 4,
            14,
            true,
            (g, b) =>
            {
                using var outer = Brush.Box(b, d / 2);
                Brush.Shadow(g, outer, 6, 6, 160);
                if (state == State.Hover)
                    Brush.Shadow(g, outer, 8, 0, 255, glow);
                Brush.Solid(g, outer, blocked ? Theme.Grey : Theme.Gold);
                // Leaves a ring of 7.5 percent of the width, 7.5 units at 100. The radius is then
                // larger than half the inner box, and Skia scales it down to fit, which keeps it
                // round.
                using var inner = Brush.Box(b.Grown(-d * .075f), d / 2);
                Brush.Line(g, inner, 3, m.Rim);
                Brush.Fill(g, inner, down ? m.Dark : m.Light, m.Dark, m.Mid);
                // Pressed, the shadow falls in from the top like a dent; at rest the negative
                // offset darkens the lower edge and the disc looks raised.
                Brush.Hollow(g, inner, 4, down ? 6 : -3, 110);
                if (down)
                    return;
                g.Save();
                g.ClipPath(inner, SKClipOperation.Intersect, true);
                using var shine = new SKPaint { IsAntialias = true, Color = white.WithAlpha(state == State.Hover ? (byte)70 : (byte)34) };
                // At a width of 100 the oval reaches from 55 to 5 above the middle, so the clip is
                // needed to cut its top at the inner disc.
                g.DrawOval(b.MidX, b.MidY - d * .30f, d * .42f, d * .25f, shine);
                g.Restore();
            },
            alpha
        );
    }

    /// <summary>The ground of a counter on the corner of a button.</summary>
    public static void Badge(SKCanvas c, SKRect r, Ramp face) =>
        Sliced.Draw(
            c,
            $"badge{face.Mid}",
            r,
            18,
            8,
            true,
            (g, b) =>
            {
                using var outer = Brush.Box(b, 19);
                Brush.Shadow(g, outer, 3, 3, 150);
                Brush.Line(g, outer, 4, Theme.Outline);
                // The pale fill stays visible as a border of 3 around the coloured one.
                Brush.Fill(g, outer, white, new(0xffe9cfae));
                using var inner = Brush.Box(b.Grown(-3), 16);
                Brush.Fill(g, inner, face.Light, face.Dark, face.Mid);
            }
        );

    /// <summary>A hollow that fills from the left.</summary>
    public static void Bar(SKCanvas c, SKRect r, float value, Ramp face)
    {
        // Drawn before the check, so an empty bar still shows its hollow.
        Frames.Well(c, r, r.Height / 2);
        if (value <= 0)
            return;
        var full = r.Grown(-4);
        // The filling is never narrower than it is high, so its round ends fit, and values above 1
        // count as 1. In a bar of 200 by 20 the room is 192 by 12: .03 gives 5.76, raised to 12,
        // and .5 gives 96.
        full.Right = full.Left + Math.Max(full.Height, full.Width * Math.Min(value, 1));
        Sliced.Draw(
            c,
            $"bar{face.Mid}",
            full,
            full.Height / 2,
            2,
            true,
            (g, b) =>
            {
                using var p = Brush.Box(b, b.Height / 2);
                Brush.Fill(g, p, face.Light, face.Dark, face.Mid);
                var shine = new SKRect(b.Left + b.Height * .3f, b.Top + b.Height * .14f, b.Right - b.Height * .3f, b.Top + b.Height * .42f);
                Brush.Fill(g, shine, b.Height, white.WithAlpha(130), white.WithAlpha(30));
            }
        );
    }

    /// <summary>The golden handle of a switch, or with a stone that of a slider.</summary>
    public static void Knob(SKCanvas c, SKRect r, State state, bool stone)
    {
        // Disabled turns the setting grey, and the stone below too.
        var gold = state == State.Disabled ? Theme.Grey : Theme.Gold;
        Sliced.Draw(
            c,
            $"knob{stone}{state}{r.Width}",
            r,
            r.Width / 2 - 4,
            14,
            true,
            (g, b) =>
            {
                using var p = Brush.Box(b, b.Width / 2);
                Brush.Shadow(g, p, 5, 5, 170);
                if (state == State.Hover)
                    Brush.Shadow(g, p, 8, 0, 255, glow);
                Brush.Solid(g, p, gold, 4);
                if (stone)
                    Brush.Gem(g, b.MidX, b.MidY, b.Width * .32f, state == State.Disabled ? Theme.Grey : Theme.Red);
            }
        );
    }

    /// <summary>Tabs hang on the upper edge of the page: the chosen one is lacquer, the others wood.</summary>
    public static void Tab(SKCanvas c, SKRect r, bool chosen, State state, byte alpha = 255) =>
        Sliced.Draw(
            c,
            $"tab{chosen}{state}",
            r,
            24,
            10,
            true,
            (g, b) =>
            {
                var m = chosen ? Theme.Lacquer : Theme.Walnut;
                // The new Mid is mixed with the old Light, as both mixes read m before it is
                // replaced. A chosen tab doesn't react to hovering.
                if (state == State.Hover && !chosen)
                    m = m with { Light = Brush.Mix(m.Light, Theme.Gold.Mid, .3f), Mid = Brush.Mix(m.Mid, m.Light, .6f) };
                // Left and top are fixed numbers, so the path takes b to start at 0, 0. The
                // corners are rounded at the top only, and the foot runs to the bottom edge.
                // Invariant formatting matters: a decimal comma would split 40.5 into two numbers
                // of the path.
                using var p = Brush.Svg(
                    FormattableString.Invariant($"M2 {b.Bottom} V16 Q2 2 16 2 H{b.Right - 16} Q{b.Right - 2} 2 {b.Right - 2} 16 V{b.Bottom} Z")
                );
                Brush.Shadow(g, p, 4, 2, 120);
                Brush.Line(g, p, 4, Theme.Outline);
                if (state == State.Pressed && !chosen)
                    Brush.Fill(g, p, m.Dark, m.Mid);
                else
                    Brush.Fill(g, p, m.Light, m.Dark, m.Mid);
                // The golden line comes last so that the fill can't cover its inner half.
                if (chosen)
                    Brush.Line(g, p, 3, Theme.Gold.Light, Theme.Gold.Mid);
                else
                    Brush.Line(g, p, 2, Theme.Gold.Dark);
            },
            alpha
        );

    /// <summary>The thumb of a scroll bar.</summary>
    public static void Thumb(SKCanvas c, SKRect r) =>
        Sliced.Draw(
            c,
            "thumb",
            r,
            8,
            4,
            false,
            (g, b) =>
            {
                using var p = Brush.Box(b, b.Width / 2);
                Brush.Solid(g, p, Theme.Gold, 2, 2);
            }
        );

    /// <summary>A red ribbon on the corner of an offer.</summary>
    public static void Ribbon(SKCanvas c, SKRect r) =>
        Sliced.Draw(
            c,
            "ribbon",
            r,
            40,
            10,
            true,
            (g, b) =>
            {
                // The left side is notched 14 units deep at mid height, which gives the ribbon its
                // cut tail.
                using var p = Brush.Svg(FormattableString.Invariant($"M0 0 H{b.Right} V{b.Bottom} H0 L14 {b.MidY} Z"));
                Brush.Shadow(g, p, 4, 4, 150);
                Brush.Solid(g, p, Theme.Red);
            }
        );

    /// <summary>The ground of a name on the map.</summary>
    public static void Name(SKCanvas c, SKRect r, Ramp realm, byte alpha = 255) =>
        Sliced.Draw(
            c,
            $"name{realm.Mid}",
            r,
            22,
            8,
            true,
            (g, b) =>
            {
                using var p = Brush.Box(b, 14);
                Brush.Shadow(g, p, 4, 4, 140);
                Brush.Line(g, p, 5, Theme.Outline);
                // Reads Mid and Dark only; a caller that wants another look has to change Mid, the
                // one colour in the key.
                Brush.Fill(g, p, Brush.Mix(realm.Mid, realm.Dark, .35f), realm.Dark);
                Brush.Line(g, b.Grown(-1.5f), 12, 2, white.WithAlpha(110), white.WithAlpha(10));
            },
            alpha
        );

    /// <summary>The six-sided shield that carries a level.</summary>
    public static void Shield(SKCanvas c, SKRect r, Ramp face) =>
        Sliced.Draw(
            c,
            $"shield{r.Width}{face.Mid}",
            r,
            r.Width / 2 - 2,
            8,
            true,
            (g, b) =>
            {
                // The shields are drawn in a square of 100 units and scaled by width alone, so r
                // should be square. Strokes scale too: at a width of 60 the outline of 5 becomes
                // 3.
                g.Scale(b.Width / 100);
                using var outer = Brush.Svg("M50 2 L96 26 V74 L50 98 L4 74 V26 Z");
                using var inner = Brush.Svg("M50 14 L85 32 V68 L50 86 L15 68 V32 Z");
                Brush.Shadow(g, outer, 5, 5, 150);
                Brush.Solid(g, outer, Theme.Gold, 5, 5);
                Brush.Solid(g, inner, face);
            }
        );
}
