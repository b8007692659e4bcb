/*
 * Checks the boxes that layout gives to widgets, by comparing them with sizes worked out by hand
 * for a screen of 1920 x 1080. Most tests build a small tree and hand it to Lay, which puts it
 * into a canvas of a scene and runs the layout itself, without a frame. The window test makes its
 * own scene instead, since the size of the renderer is what it varies, and takes a step to have
 * the canvas laid out.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine.Tests;

public class LayoutTests
{
    static Widget Lay(Widget widget)
    {
        var scene = new Scene(new Clock()) { Renderer = new PictureRenderer(1920, 1080) };
        var canvas = new Canvas { Children = [widget] };
        scene.Add(canvas);
        canvas.Layout();
        return widget;
    }

    static Stack Block(float width = 0, float height = 0, float grow = 0) =>
        new()
        {
            Width = width,
            Height = height,
            Grow = grow,
        };

    [Fact]
    public void Growing_children_of_a_row_line_up_whatever_they_hold()
    {
        // The fixed child and two gaps take 100 + 2 * 20 = 140 of 1920. The other 1780 are shared
        // 2 to 1, which gives 1186.67 and 593.33; the 900 inside the wide one do not count.
        var (wide, narrow) = (Block(grow: 2), Block(grow: 1));
        wide.Add(Block(900, 10));
        Lay(new Row { Gap = 20, Children = [Block(100), wide, narrow] });
        Assert.Equal(SKRect.Create(120, 0, 1186.67f, 1080).Width, wide.Box.Width, .1f);
        Assert.Equal(593.3f, narrow.Box.Width, .1f);
        Assert.Equal(1920, narrow.Box.Right, .1f);
    }

    [Fact]
    public void A_growing_child_of_a_column_gives_way()
    {
        var list = Block(grow: 1);
        list.Add(Block(10, 5000));
        var foot = Block(0, 80);
        Lay(new Column { Children = [Block(0, 200), list, foot] });
        // What is left is 1080 - 200 - 80 = 800, though the content asks for 5000.
        Assert.Equal(800, list.Box.Height, .1f);
        Assert.Equal(1080, foot.Box.Bottom, .1f);
    }

    [Fact]
    public void A_stack_places_by_anchor_and_centres_what_has_a_fixed_size()
    {
        var (corner, middle) = (
            new Stack
            {
                Width = 100,
                Height = 50,
                Anchor = Anchor.BottomRight,
                Margin = 10,
            },
            Block(200, 100)
        );
        Lay(new Stack { Children = [corner, middle] });
        // The margin counts from the anchored corner: 1920 - 10 - 100 = 1810 and 1080 - 10 - 50 =
        // 1020. The other is centred: (1920 - 200) / 2 = 860 and (1080 - 100) / 2 = 490.
        Assert.Equal(SKRect.Create(1810, 1020, 100, 50), corner.Box);
        Assert.Equal(SKRect.Create(860, 490, 200, 100), middle.Box);
    }

    /// <summary>
    /// The tighter side sets the scale: 1024 / 1920 = .533 against 768 / 1080 = .711, so the width
    /// stays 1920 units and the height becomes 768 / .533 = 1440.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(1024, 768, 1920, 1440)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(3840, 2160, 1920, 1080)]
    public void Every_window_shows_at_least_the_reference_and_corners_stay_corners(int width, int height, float units, float high)
    {
        var corner = new Stack
        {
            Width = 100,
            Height = 100,
            Anchor = Anchor.BottomRight,
        };
        var canvas = new Canvas { Children = [corner] };
        var scene = new Scene(new Clock()) { Renderer = new PictureRenderer(width, height) };
        scene.Add(canvas);
        scene.Step(.016);
        Assert.Equal((units, high), (MathF.Round(canvas.Box.Width), MathF.Round(canvas.Box.Height)));
        // Centre is in pixels here and the half size of 50 in units, so Density must convert it
        // before the two are added.
        Assert.Equal(0, Vector2.Distance(new(width, height), corner.Centre + new Vector2(50) * canvas.Density), .01f);
    }

    [Fact]
    public void A_wrapping_label_gets_the_height_that_its_width_asks_for()
    {
        var style = new TextStyle(Face.Body, 30, default);
        var text = new Label
        {
            Text = string.Join(' ', Enumerable.Repeat("word", 60)),
            Style = style,
            Lines = 0,
            Grow = 1,
        };
        var below = Block(0, 50);
        Lay(new Column { Width = 600, Children = [new Row { Children = [Block(200), text] }, below] });
        Assert.Equal(400, text.Box.Width);
        Assert.Equal(Fonts.Height(text.Text, 400, style), below.Box.Top, .1f);
        Assert.True(below.Box.Top > 300);
    }

    [Fact]
    public void A_change_is_laid_out_anew_and_only_where_it_matters()
    {
        int placed = 0;
        var calm = new Counting(() => placed++) { Height = 100 };
        var label = new Stack { Width = 10, Height = 10 };
        var column = new Column { Children = [calm, new Row { Children = [label, Block(5, 5)] }] };
        Lay(column);
        label.Height = 60;
        column.Above<Canvas>()!.Layout();
        // Only the row has become higher. The count stays at 1, from the first layout, because the
        // size of the calm widget is the same as before.
        Assert.Equal((60, 1), (((Widget)column.Children[1]).Box.Height, placed));
    }

    sealed class Counting(Action placed) : Stack
    {
        protected override void Place(Vector2 size) => placed();
    }
}
