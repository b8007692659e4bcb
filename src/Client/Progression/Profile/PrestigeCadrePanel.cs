/*
 * Draws the prestige steps as a staircase with the player's portrait on each, and tells what is
 * missing to the next one. OnEnable copies prestige, thresholds and avatar into fields, writes the
 * texts and asks for a repaint; DrawStair later works from those copies alone. Both rest on
 * GetPrestigeLvlInt for the step reached, and the drawing also on Progression for the length of
 * the carpet. Thresholds are expected in ascending order.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The frames of honour on a stair: the player stands where the prestige has led, and the carpet reaches as far as the next one.</summary>
public sealed class PrestigeCadrePanel : Component
{
    readonly Label currentPrestigeTMP = new() { Name = "Prestige", Style = Theme.Display.At(84) },
        next = new() { Style = Theme.Light };
    readonly Drawing stair;
    /// <summary>
    /// One step from the start, so a drawing made before OnEnable neither divides by zero nor
    /// indexes an empty array.
    /// </summary>
    int[] prestigeLvl = [0];
    int currentPrestige;
    Person who = Person.Of();

    /// <summary>
    /// Made in the constructor because a field initializer can't refer to the instance method
    /// DrawStair.
    /// </summary>
    public PrestigeCadrePanel() => stair = new(DrawStair);

    public Widget Layout() =>
        new Stack
        {
            Components = [this],
            Children =
            [
                stair,
                new Column
                {
                    Width = 700,
                    Anchor = Anchor.TopLeft,
                    Margin = 40,
                    Gap = 12,
                    Children =
                    [
                        new Row
                        {
                            Gap = 20,
                            Children =
                            [
                                new Icon("prestige", 104),
                                new Column { Children = [new Label { Key = "VH_PRESTIGE_YOURS", Style = Theme.HeadingLight }, currentPrestigeTMP] },
                            ],
                        },
                        next,
                        new Label { Key = "VH_PRESTIGE_HOW", Style = Theme.Light.At(26).In(Theme.CreamSoft) },
                    ],
                },
            ],
        };

    protected override void OnEnable()
    {
        (currentPrestige, prestigeLvl, who) = (me.prestige, hub.seasonController.GetPrestigeLvls(), me.GetAvatar());
        currentPrestigeTMP.Text = NumberFormat.Prestige(currentPrestige);
        int reached = GetPrestigeLvlInt(currentPrestige, prestigeLvl);
        // The index after the reached one exists only below the top, so it is tested before it is
        // read. The same index picks the frame's text key. With thresholds 0, 10, 30 and a
        // prestige of 12, the text names 18 and frame 2.
        next.Text =
            reached + 1 < prestigeLvl.Length
                ? Utils.texts.Format("VH_PRESTIGE_NEXT", prestigeLvl[reached + 1] - currentPrestige, Utils.Text($"VH_PRESTIGE_FRAME_{reached + 1}"))
                : Utils.Text("VH_PRESTIGE_ALL");
        stair.Repaint();
    }

    /// <summary>The place of the last frame that is reached.</summary>
    public static int GetPrestigeLvlInt(int prestige, int[] thresholds) => Math.Max(0, Array.FindLastIndex(thresholds, step => prestige >= step));

    /// <summary>How far the player has come on the whole stair, whose steps all count the same: 0 to 1.</summary>
    public static float Progression(int prestige, int[] thresholds)
    {
        // With thresholds 0, 10, 30, 60 and a prestige of 20, reached is 1, the share of the way
        // to 30 is 0.5, and (1 + 0.5) / 3 gives 0.5.
        int reached = GetPrestigeLvlInt(prestige, thresholds),
            steps = thresholds.Length - 1;
        // Ends here on the top step, where no next threshold could be read, and for a single
        // threshold, where steps is 0 and would be divided by.
        if (reached >= steps)
            return 1;
        float share = (float)(prestige - thresholds[reached]) / (thresholds[reached + 1] - thresholds[reached]);
        // A prestige below the first threshold still counts as step 0 and makes the share
        // negative; the clamp turns that into 0.
        return Math.Clamp((reached + share) / steps, 0, 1);
    }

    void DrawStair(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create(size.X, size.Y);
        using var edge = Brush.Box(r, 18);
        NightSky.Draw(c, r);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Brush.Glow(c, new(size.X * .9f, size.Y * .3f), 520, new(255, 214, 120, 130));
        int reached = GetPrestigeLvlInt(currentPrestige, prestigeLvl);
        // Multiplying by the number of steps undoes the division in Progression: walked is a
        // position in steps, such as 1.5 for halfway from step 1 to step 2.
        float wide = size.X / prestigeLvl.Length,
            walked = Progression(currentPrestige, prestigeLvl) * (prestigeLvl.Length - 1);
        var stone = new Ramp(new(0xffd8d2cc), new(0xff8f8a90), new(0xff4a4858), Theme.Outline);
        var shade = new Ramp(new(0xff8088a4), new(0xff4c5474), new(0xff262c48), Theme.Outline);
        for (int i = 0; i < prestigeLvl.Length; i++)
        {
            // Two units wider than its share, so no seam shows between neighbours, and 20 deeper
            // than the picture, so the rounded lower corners fall outside the clip.
            var step = new SKRect(i * wide, Top(i, size), (i + 1) * wide + 2, size.Y + 20);
            using var block = Brush.Box(step, 6);
            Brush.Solid(c, block, i <= reached ? stone : shade, 7, 4);
            Brush.Fill(c, new SKRect(step.Left, step.Top + 14, step.Right, step.Bottom), 0, SKColors.Transparent, new(10, 14, 40, 150));
            // Steps already passed and the top one are covered fully, the step the player stands
            // on by the fraction walked. At 1.5 that is all of step 0 and half of step 1; just
            // after arriving, at least 0.06 keeps a strip visible.
            if (i <= reached)
                Carpet(c, i, step, i < reached || i == prestigeLvl.Length - 1 ? 1 : Math.Max(.06f, walked - i));
        }
        // A second pass, since a portrait can be wider than its step and the next block would
        // otherwise be painted over it.
        for (int i = 0; i < prestigeLvl.Length; i++)
            Stand(c, i, reached, new((i + .5f) * wide, Top(i, size)));
        c.Restore();
    }

    /// <summary>
    /// Y grows downwards, so higher steps have smaller values: in a picture 1000 high, step 0 lies
    /// at 850 and step 3 at 622.
    /// </summary>
    static float Top(int step, Vector2 size) => size.Y - 150 - step * 76;

    static void Carpet(SKCanvas c, int step, SKRect block, float share)
    {
        var cloth = new SKRect(block.Left, block.Top - 6, block.Left + block.Width * share, block.Top + 16);
        Brush.Line(c, cloth, 4, 7, Theme.Outline);
        Brush.Fill(c, cloth, 4, Theme.Red.Light, Theme.Red.Dark, Theme.Red.Mid);
        Brush.Line(c, cloth.Left + 4, cloth.Bottom - 6, cloth.Right - 4, cloth.Bottom - 6, 3, Theme.Gold.Mid);
        // The piece hanging down the front of the step. Its 92 units are the 76 between two steps
        // plus 16, so it ends level with the lower edge of the carpet below. Step 0 has nothing
        // below it to join.
        if (step > 0)
            Brush.Fill(c, new SKRect(block.Left - 2, block.Top, block.Left + 14, block.Top + 92), 0, Theme.Red.Mid, Theme.Red.Dark);
    }

    /// <summary>The player in one of the frames; those to come are pale.</summary>
    void Stand(SKCanvas c, int i, int reached, SKPoint at)
    {
        float size = i == reached ? 214 : 156;
        if (i == reached)
            Brush.Glow(c, new(at.X, at.Y - size * .6f), size * 1.15f, new(255, 226, 130, 255));
        // The layer makes the whole portrait paler as one picture rather than each stroke by
        // itself. It has to be closed by the Restore below under the same condition, or later
        // drawing would stay in it.
        if (i > reached)
            c.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha(190) });
        // If there are more thresholds than frames drawn, the steps beyond repeat the last frame.
        PrestigePortrait.Draw(c, new(at.X, at.Y - size / 2 - 24), size, who, Math.Min(i, PrestigeArt.Count - 1));
        if (i > reached)
            c.Restore();
        if (i == reached && i < prestigeLvl.Length - 1)
            Kitten.Sit(c, at.X + 182, at.Y - 70, 66, Kitten.Ginger, 2); // one step ahead
        var style = Theme.OnMap.At(36).In(i <= reached ? Theme.Cream : Theme.CreamSoft);
        Fonts.Draw(c, $"{prestigeLvl[i]} <sprite=prestige>", at.X, at.Y + 58, style, .5f);
        // Only steps that are reached go on to get the green check mark.
        if (i > reached)
            return;
        Fittings.Disc(c, SKRect.Create(at.X - 24, at.Y + 84, 48, 48), Theme.Green, State.Normal);
        Icons.Draw(c, "check", at.X, at.Y + 108, 32);
    }
}
