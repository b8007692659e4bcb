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
        Assert.Equal(SKRect.Create(1810, 1020, 100, 50), corner.Box);
        Assert.Equal(SKRect.Create(860, 490, 200, 100), middle.Box);
    }

    [Fact]
    public void A_click_reaches_the_button_and_a_blocked_one_stays_silent()
    {
        var scene = new Scene(new Clock());
        int clicks = 0;
        var button = new Button
        {
            Width = 200,
            Height = 80,
            Clicked = () => clicks++,
        };
        scene.Add(new Canvas { Children = [button] });
        void Click()
        {
            scene.Step(.016);
            (scene.Input.Pointer, scene.Input.Pressed) = (button.Centre, true);
            scene.Step(.016);
            scene.Input.Released = true;
            scene.Step(.016);
        }
        Click();
        Assert.Equal(1, clicks);
        button.Interactable = false;
        Click();
        Assert.Equal(1, clicks);
    }
}
