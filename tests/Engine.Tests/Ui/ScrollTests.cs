/*
 * Checks a scrolling list of 100 rows: what is painted, what a press, drag or wheel does, and
 * where the position ends. Each row notes its number in painted when its look runs and in clicked
 * when it is clicked, and the tests read these two lists. The list is 600 x 500 in the middle of
 * the screen, so its view begins at (660, 290) and holds five rows of 100. Show takes a frame and
 * leaves only the rows painted by its draw in the list.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine.Tests;

public class ScrollTests
{
    readonly List<int> painted = [],
        clicked = [];
    readonly Column rows = new();
    readonly Scroll scroll;
    readonly TestCanvas test;

    public ScrollTests()
    {
        for (int i = 0; i < 100; i++)
            rows.Add(Row(i));
        scroll = new()
        {
            Width = 600,
            Height = 500,
            Bar = (_, _, _) => { },
            Children = [rows],
        };
        test = new(scroll);
    }

    Button Row(int i) =>
        new()
        {
            Height = 100,
            Clicked = () => clicked.Add(i),
            Look = (c, size, _) =>
            {
                painted.Add(i);
                // The row number is the red of its colour, so a pixel tells which row is there.
                c.DrawRect(0, 0, size.X, size.Y, new() { Color = new SKColor((byte)i, 0, 0) });
            },
        };

    void Show()
    {
        test.Step();
        // Cleared after the step and before the draw, so that paintings of earlier frames do not
        // count.
        painted.Clear();
        test.Scene.Draw();
    }

    [Fact]
    public void Only_rows_that_come_into_view_are_painted()
    {
        Show();
        Assert.Equal([0, 1, 2, 3, 4, 5], painted.Order()); // the shadow of the last one would be seen
        scroll.Position = 250;
        Show();
        // The view now covers 250 to 750, which is rows 2 to 7. Rows 2 to 5 were painted before
        // and are kept; back at 200 nothing new is needed.
        Assert.Equal([6, 7], painted.Order());
        scroll.Position = 200;
        Show();
        Assert.Empty(painted);
        // 150 below the top of the view is 200 + 150 = 350 in the list, which is in row 3.
        Assert.Equal(new SKColor(3, 0, 0), test.Renderer.Bitmap.GetPixel(900, 290 + 150));
    }

    /// <summary>It is not taken for the rest of a double click: the player has brought the row there himself.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_row_that_the_list_brings_under_the_hand_answers_at_once(bool byWheel)
    {
        var at = new Vector2(900, 340);
        test.Press(at);
        if (!byWheel)
            test.Drag(at - new Vector2(0, 200));
        test.Release();
        test.Input.Wheel = byWheel ? -1 : 0;
        test.Step(8);
        // Press and release may have clicked row 0 already, which lay under the hand at first.
        // Only the click that follows, 8 frames later, is to count.
        clicked.Clear();
        test.Click(at);
        Assert.NotEqual(0, Assert.Single(clicked));
    }

    [Fact]
    public void A_row_that_changes_is_painted_again_alone()
    {
        Show();
        ((Button)rows.Children[2]).Add(new Drawing((_, _) => { }));
        Show();
        Assert.Equal([2], painted);
    }

    [Fact]
    public void A_drag_scrolls_instead_of_clicking_and_goes_on_a_little()
    {
        var at = ((Widget)rows.Children[3]).Centre;
        test.Press(at);
        test.Drag(at - new Vector2(0, 150));
        Assert.Equal(150, scroll.Position, 1f);
        test.Release();
        test.Step(60);
        Assert.Empty(clicked);
        Assert.InRange(scroll.Position, 200, 1500);
        test.Click(at);
        Assert.Single(clicked);
    }

    [Fact]
    public void The_wheel_glides_and_stops_at_the_ends()
    {
        test.Input.Pointer = scroll.Centre;
        test.Input.Wheel = -1;
        test.Step(60);
        // One notch is worth 160 and is used up by one frame, though 60 pass. Five notches back
        // would lead to 160 - 800 = -640, so the position stops at 0.
        Assert.Equal(160, scroll.Position);
        test.Input.Wheel = 5;
        test.Step(60);
        Assert.Equal(0, scroll.Position);
    }

    [Fact]
    public void The_bar_is_dragged()
    {
        // A point 5 units inside the right edge of the view, where the bar answers although its
        // look paints nothing.
        float right = scroll.Centre.X + 300 - 5,
            top = scroll.Centre.Y - 250;
        test.Press(new(right, top + 28));
        test.Drag(new(right, top + 500));
        Assert.Equal(scroll.End, scroll.Position);
        test.Release();
        Assert.Empty(clicked);
    }

    [Fact]
    public void A_row_is_brought_into_view_and_the_end_holds_while_the_list_grows()
    {
        var row = (Widget)rows.Children[50];
        Assert.False(scroll.Sees(row));
        scroll.Reveal(row);
        // Row 50 ends at 5100 and is moved just far enough for that to be the lower edge of the
        // view. Later the 101 rows end at 10100.
        Assert.Equal(5100 - 500, scroll.Position);
        Assert.True(scroll.Sees(row));
        scroll.Position = float.MaxValue;
        rows.Add(Row(100));
        test.Step();
        Assert.Equal(10100 - 500, scroll.Position);
    }

    [Fact]
    public void What_is_out_of_view_cannot_be_touched()
    {
        // Row 5 begins where the view ends, so its centre lies 50 below it.
        test.Click(((Widget)rows.Children[5]).Centre);
        Assert.Empty(clicked);
    }
}
