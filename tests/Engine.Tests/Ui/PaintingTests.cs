/*
 * Checks pixels of the bitmap that a scene draws, above all that pictures kept from earlier frames
 * are renewed when they must be and only then. Show is the usual path: a step of the scene, an
 * emptied bitmap, then a draw, after which At reads single pixels. Tests that care about the
 * moment of painting call Step and Draw themselves. The renderer and its scene are made anew for
 * each test, and the test of slow painting puts a second scene on the same renderer.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine.Tests;

public class PaintingTests
{
    /// <summary>
    /// Paints 20 units beyond each side of the box, so a panel of 100 is red over 140.
    /// </summary>
    static readonly Painter red = (c, size, _) => c.DrawRect(-20, -20, size.X + 40, size.Y + 40, new() { Color = SKColors.Red });

    readonly PictureRenderer renderer = new(1920, 1080);
    readonly Scene scene;

    public PaintingTests() => scene = new(new Clock()) { Renderer = renderer };

    SKColor At(int x, int y) => renderer.Bitmap.GetPixel(x, y);

    /// <summary>
    /// The bitmap is emptied between step and draw, so a pixel can only have its colour from this
    /// draw and not from one before.
    /// </summary>
    void Show()
    {
        scene.Step(.016);
        renderer.Bitmap.Erase(SKColors.Empty);
        scene.Draw();
    }

    [Fact]
    public void A_panel_keeps_what_it_paints_beyond_its_box()
    {
        scene.Add(
            new Canvas
            {
                Children =
                [
                    new Panel
                    {
                        Width = 100,
                        Height = 100,
                        Anchor = Anchor.Centre,
                        Look = red,
                    },
                ],
            }
        );
        Show();
        // From the centre the red reaches 50 + 20 = 70 to the left: 65 lies within it, beyond the
        // box itself, and 75 outside.
        Assert.Equal(SKColors.Red, At(960 - 65, 540));
        Assert.Equal(SKColors.Empty, At(960 - 75, 540));
    }

    /// <summary>As a screenshot is, when something has just changed.</summary>
    [Fact]
    public void A_picture_taken_between_two_frames_holds_what_is_new()
    {
        var canvas = new Canvas();
        scene.Add(canvas);
        Show();
        canvas.Add(
            new Panel
            {
                Width = 100,
                Height = 100,
                Anchor = Anchor.Centre,
                Look = red,
            }
        );
        // No step comes between adding the panel and this draw, so the draw itself has to see to
        // the layout and painting of what is new.
        scene.Draw();
        Assert.Equal(SKColors.Red, At(960, 540));
    }

    [Fact]
    public void A_change_leaves_no_trace_of_the_old_picture()
    {
        var moving = new Picture
        {
            Width = 50,
            Height = 50,
            Anchor = Anchor.TopLeft,
            Look = (c, size, _) => c.DrawRect(0, 0, size.X, size.Y, new() { Color = SKColors.Blue }),
        };
        var panel = new Panel
        {
            Width = 1000,
            Height = 800,
            Look = (c, size, _) => c.DrawRect(0, 0, size.X, size.Y, new() { Color = SKColors.White }),
        };
        panel.Add(moving);
        scene.Add(new Canvas { Children = [panel] });
        Show();
        // The panel is centred, so its corner is at (460, 140) and the blue square begins there.
        // Moved by (400, 300) it covers 860 to 910 and 440 to 490. The first pixel below is thus
        // in its old place, the second in its new one.
        moving.Move = new(400, 300);
        Show();
        Assert.Equal(SKColors.White, At(470, 150));
        Assert.Equal(SKColors.Blue, At(870, 450));
        moving.Active = false;
        Show();
        Assert.Equal(SKColors.White, At(870, 450));
    }

    [Fact]
    public void A_panel_whose_content_has_gone_shows_nothing()
    {
        var content = new Panel
        {
            Width = 100,
            Height = 100,
            Look = red,
        };
        // This panel has no size of its own and takes that of its content. With the content
        // inactive nothing may be left at (50, 50), not even from a picture kept earlier.
        var around = new Panel { Look = red, Children = [content] };
        scene.Add(new Canvas { Children = [new Row { Anchor = Anchor.TopLeft, Children = [around] }] });
        Show();
        Assert.Equal(SKColors.Red, At(50, 50));
        content.Active = false;
        Show();
        Assert.Equal(SKColors.Empty, At(50, 50));
    }

    [Fact]
    public void A_large_screen_is_painted_in_pieces_and_appears_as_a_whole()
    {
        // One call sleeps for at least 2 ms and so overruns the PaintingTime of .001 s given
        // below. That is why the large panel needs several draws.
        Painter slow = (c, size, state) =>
        {
            Thread.Sleep(2);
            red(c, size, state);
        };
        var hurried = new Scene(new Clock()) { Renderer = renderer, PaintingTime = .001 };
        var screen = new Panel
        {
            Look = slow,
            Children =
            [
                new Panel
                {
                    Look = slow,
                    Width = 10,
                    Height = 10,
                },
            ],
        };
        var mark = new Panel
        {
            Look = slow,
            Width = 10,
            Height = 10,
            Anchor = Anchor.TopLeft,
        };
        var canvas = new Canvas { Children = [mark] };
        hurried.Add(canvas);
        hurried.Step(.016);
        hurried.Draw();
        Assert.Equal(SKColors.Red, At(5, 5)); // the first picture has none before it that could stay meanwhile
        canvas.Add(screen);
        hurried.Step(.016);
        int pictures = 0;
        // Each draw paints a part, and Stale stays true until the last is done. Until then the
        // pixel must remain empty: a half painted screen may not show. The bitmap is not emptied
        // in this loop, so a piece that appeared too early would be caught.
        for (; hurried.Stale; pictures++)
        {
            Assert.Equal(SKColors.Empty, At(100, 100));
            hurried.Draw();
        }
        Assert.InRange(pictures, 5, 15);
        Assert.Equal(SKColors.Red, At(100, 100));

        // What is seen changes at once.
        screen.Look = (c, size, _) => c.DrawColor(SKColors.Blue);
        hurried.Step(.016);
        hurried.Draw();
        // One draw must be enough for a panel already on the screen. A pixel near the top and one
        // near the bottom show that no piece of the old red has stayed.
        Assert.Equal((SKColors.Blue, SKColors.Blue), (At(100, 5), At(100, 1075)));
    }

    [Fact]
    public void A_panel_hidden_for_long_is_painted_anew()
    {
        int paintings = 0;
        var panel = new Panel { Look = (_, _, _) => paintings++ };
        panel.Add(new Drawing((c, _) => c.DrawColor(SKColors.Red)));
        scene.Add(new Canvas { Children = [panel] });
        Show();
        // The first Show counts as painting 1. After 5 hidden seconds the kept picture is used
        // again and the count stays; after 15 it has been given up, and the count becomes 2. The
        // limit thus has to lie between the two.
        foreach (var (seconds, wanted) in new[] { (5, 1), (15, 2) })
        {
            panel.Active = false;
            for (int i = 0; i < seconds; i++)
                scene.Step(1);
            panel.Active = true;
            Show();
            Assert.Equal(wanted, paintings);
            Assert.Equal(SKColors.Red, At(100, 100));
        }
    }

    /// <summary>Whatever changes, the parts painted again must give the same picture as painting everything.</summary>
    [Fact]
    public void Parts_and_whole_give_the_same_picture()
    {
        // The fixed seed gives the same changes in each run, so a round that fails can be
        // repeated.
        var dice = new Dice(5);
        var style = new TextStyle(Face.Strong, 40, SKColors.White, null, SKColors.Black, 6);
        // The labels stand in a grid of four columns and three rows. Label 7 has 7 % 4 / 3f = 1
        // and, by whole division, 7 / 4 / 2f = .5: the right edge at half height.
        Label[] labels =
        [
            .. Enumerable
                .Range(0, 12)
                .Select(i => new Label
                {
                    Text = "Label " + i,
                    Style = style,
                    Anchor = new(i % 4 / 3f, i / 4 / 2f),
                    Margin = 60,
                }),
        ];
        var panel = new Panel { Look = (c, size, _) => c.DrawRect(0, 0, size.X, size.Y, new() { Color = SKColors.SaddleBrown }), Children = labels };
        scene.Add(new Canvas { Children = [panel] });
        Show();
        for (int round = 0; round < 12; round++)
        {
            // The loop includes 0, so a round makes one to four changes, and the same label may be
            // hit more than once.
            for (int i = dice.Next(4); i >= 0; i--)
            {
                var label = labels[dice.Next(labels.Length)];
                switch (dice.Next(6))
                {
                    case 0:
                        label.Move = new(dice.Next(300), dice.Next(200));
                        break;
                    case 1:
                        label.Opacity = dice.Real();
                        break;
                    case 2:
                        label.Active = !label.Active;
                        break;
                    case 3:
                        label.Turn = dice.Next(90);
                        break;
                    case 4:
                        label.Scale = .5f + dice.Real();
                        break;
                    default:
                        // The length may be 0, so a label can also lose its text altogether.
                        label.Text = new('x', dice.Next(20));
                        break;
                }
            }
            Show();
            // A copy is needed because the next Show empties and fills the same bitmap.
            var parts = renderer.Bitmap.Copy();
            // Hidden for 13 seconds, the panel has to give up its kept picture and be painted as a
            // whole. If the limit were longer, the kept picture would be compared with itself and
            // the test would prove nothing.
            panel.Active = false;
            for (int second = 0; second < 13; second++)
                scene.Step(1);
            panel.Active = true;
            Show();
            // The bytes are compared without any tolerance, so even an edge smoothed differently
            // in a part counts as a difference.
            Assert.True(parts.GetPixelSpan().SequenceEqual(renderer.Bitmap.GetPixelSpan()), $"round {round}");
        }
    }
}
