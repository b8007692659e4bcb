/*
 * Builds the page of a contest: picture and packs on the left, goals on the right. Layout gives
 * only an empty row; Show clears it and builds everything again from the running event and its
 * look. The countdown ticks on its own, but the number of reached goals is fixed when Goals runs,
 * so the golden thread grows only with the next Show.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

partial class GamePlayEventPanel
{
    /// <summary>
    /// Goals uses it as the gap between the rows, and Thread to work out their spacing; both must
    /// use the same value, or the thread no longer fits the rows.
    /// </summary>
    const float Between = 12;
    readonly Row page = new() { Gap = 28 };

    public Widget Layout() => new Stack { Components = [this], Children = [page] };

    void Show(GamePlayEvent running, GPEvent look)
    {
        page.DestroyChildren();
        var left = new Column
        {
            Width = 800,
            Gap = 18,
            Children = [Picture(look)],
        };
        // Without packs the row is left out altogether, so it does not take 330 of height from the
        // picture.
        if (running.iapGain.Length > 0)
            left.Add(
                new Row
                {
                    Height = 330,
                    Gap = 16,
                    Children = [.. Packs(running).Select(pack => new GPEventShopItem(pack))],
                }
            );
        page.Add(left);
        page.Add(Goals(running.steps, look));
    }

    static Stack Picture(GPEvent look) =>
        new()
        {
            Grow = 1,
            Height = 100,
            Children =
            [
                new Drawing((c, size) => Paint(c, size, look.eventVisualImage)),
                new TimeLeft(
                    new Label
                    {
                        Style = Theme.LightStrong.At(28),
                        Width = 150,
                        Align = .5f,
                        Components = [new Ticker(() => Utils.FormatDate2Infos(events.getCurrentEndDate - Utils.dateNow))],
                    }
                )
                {
                    Anchor = Anchor.TopLeft,
                    Margin = 18,
                },
                new Column
                {
                    Anchor = Anchor.Bottom,
                    Margin = 20,
                    Width = 740,
                    Children =
                    [
                        new Label
                        {
                            Key = look.eventNameKey,
                            Style = Theme.Display.At(50),
                            Align = .5f,
                        },
                        new Label
                        {
                            Key = look.eventDescriptionKey,
                            Style = Theme.OnMap.At(28),
                            Align = .5f,
                            Lines = 2,
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Paints from back to front: scenery, glow, place, troops, and last a dark fade over the lower
    /// half, where the title stands. The clip keeps everything after the scenery 6 inside the edge,
    /// and Restore lifts it again.
    /// </summary>
    static void Paint(SKCanvas c, Vector2 size, string place)
    {
        var r = SKRect.Create(size.X, size.Y);
        Scenery.Place(c, r, "", true);
        c.Save();
        c.ClipRect(r.Grown(-6));
        Brush.Glow(c, new(size.X * .74f, size.Y * .5f), 360, new(255, 150, 60, 170));
        // The icon takes 70 percent of the height but at most 320: a height of 400 gives 280, one
        // of 500 gives 320 instead of 350.
        Icons.Draw(c, place, size.X * .76f, size.Y * .36f, Math.Min(320, size.Y * .7f));
        foreach (var (icon, x, y, s) in new[] { ("armies", .12f, .4f, 126f), ("soldier", .26f, .44f, 118f), ("cavalry", .4f, .41f, 130f) })
            Icons.Draw(c, icon, size.X * x, size.Y * y, s);
        Brush.Fill(c, new SKRect(0, size.Y * .5f, size.X, size.Y), 0, SKColors.Black.WithAlpha(0), new(20, 8, 10, 235));
        c.Restore();
    }

    static Stack Goals(GamePlayEventStep[] steps, GPEvent look)
    {
        // Only the number of reached goals goes to Thread, which gilds that many rows from the
        // top. This fits only if the steps are sorted by rising goal.
        int reached = steps.Count(step => step.goal <= events.Counter);
        var rows = new Column { Gap = Between };
        for (int i = 0; i < steps.Length; i++)
        {
            var row = new GamePlayEventStepItem(look.eventStepKey, steps[i], i);
            rows.Add(row);
        }
        return new() { Grow = 1, Children = [new Drawing((c, size) => Thread(c, size, steps.Length, reached)), rows] };
    }

    /// <summary>It is golden as far as the player has come.</summary>
    static void Thread(SKCanvas c, Vector2 size, int steps, int reached)
    {
        const float x = 48;
        // Adding one gap makes the division even, as there is one gap fewer than rows. Five steps
        // on a height of 588 give 600 / 5 = 120: a row of 108 and a gap of 12.
        float row = (size.Y + Between) / steps;
        Brush.Line(c, x, row / 2, x, size.Y - row / 2, 14, Theme.Outline);
        Brush.Line(c, x, row / 2, x, size.Y - row / 2, 8, Theme.Walnut.Light);
        // The small extra leads the gold just into the following row: with a spacing of 120 and
        // two goals reached it ends at 246, and the third row begins at 240. The minimum stops it
        // at the end of the thread once the last goal is reached.
        if (reached > 0)
            Brush.Line(c, x, row / 2, x, Math.Min(row * (reached + .05f), size.Y - row / 2), 8, Theme.Gold.Mid);
    }
}
