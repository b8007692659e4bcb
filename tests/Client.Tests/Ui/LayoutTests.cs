/*
 * Checks the geometry of grids and lines, and the behaviour of small controls: toggles, sort
 * buttons and a component with a time limit. The grid tests arrange a grid directly and compare
 * the resulting boxes, without a scene. The control tests put their widgets into a TestScene and
 * drive them by clicks and time steps. xUnit creates the class anew for each test, so the scene is
 * fresh and is disposed afterwards.
 */
using System.Numerics;
using SkiaSharp;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly TestScene test = new();

    public void Dispose() => test.Dispose();

    /// <summary>Cells of 10 with gaps of 2 in a grid of 100 x 100; "x,y" of each.</summary>
    static string Cells(int count, Action<CustomGridLayout> set)
    {
        // Cell plus gap makes a step of 12, so the second column or row starts at 12.
        var grid = new CustomGridLayout { cellSize = new(10), spacing = new(2) };
        set(grid);
        for (int i = 0; i < count; i++)
            grid.Add(new Stack());
        grid.Arrange(SKRect.Create(100, 100));
        return string.Join(" ", grid.Children.Cast<Widget>().Select(w => $"{w.Box.Left:0},{w.Box.Top:0}"));
    }

    [Fact]
    public void A_flexible_grid_keeps_to_two_rows_and_aligns_the_last_on_its_own()
    {
        Assert.Equal("0,0 12,0", Cells(2, _ => { }));
        // Two columns are 22 wide, so the centred block starts at (100 - 22) / 2 = 39. The lone
        // third cell is centred in its own row, at (100 - 10) / 2 = 45.
        Assert.Equal("39,39 51,39 45,51", Cells(3, g => g.childAlignment = new(.5f)));
        Assert.Equal("0,0 12,0 24,0 0,12 12,12", Cells(5, _ => { }));
    }

    [Fact]
    public void A_grid_can_start_in_any_corner_and_run_down_first()
    {
        // The corner changes the order of filling within the block, not where the block lies: the
        // first cell is at 12, still next to the left edge.
        Assert.Equal("12,0 0,0 12,12", Cells(3, g => g.startCorner = CustomGridLayout.Corner.UpperRight));
        Assert.Equal("51,39 39,39 45,51", Cells(3, g => (g.startCorner, g.childAlignment) = (CustomGridLayout.Corner.UpperRight, new(.5f))));
        Assert.Equal("0,12 12,12 0,0", Cells(3, g => g.startCorner = CustomGridLayout.Corner.LowerLeft));
        // With three rows filled downwards, the fourth cell opens a second column.
        Assert.Equal(
            "0,0 0,12 0,24 12,0",
            Cells(
                4,
                g => (g.startAxis, g.constraint, g.constraintCount) = (CustomGridLayout.Axis.Vertical, CustomGridLayout.Constraint.FixedRowCount, 3)
            )
        );
    }

    /// <summary>
    /// Three cells take 3 * 10 + 2 * 2 = 34 and two take 22; the padding adds 3 each way, giving 37
    /// and 25. The test leaves constraintCount unset, and a fixed column count then gives two
    /// columns.
    /// </summary>
    [Theory]
    [InlineData(CustomGridLayout.Constraint.Flexible, 5, 37, 25)]
    [InlineData(CustomGridLayout.Constraint.FixedColumnCount, 5, 25, 37)]
    [InlineData(CustomGridLayout.Constraint.FixedRowCount, 5, 37, 25)]
    public void A_grid_wants_the_room_of_its_cells(CustomGridLayout.Constraint constraint, int count, float width, float height)
    {
        var grid = new CustomGridLayout
        {
            cellSize = new(10),
            spacing = new(2),
            padding = new(1, 2, 2, 1),
            constraint = constraint,
        };
        for (int i = 0; i < count; i++)
            grid.Add(new Stack());
        Assert.Equal(new Vector2(width, height), grid.Measure());
    }

    [Fact]
    public void A_segment_without_length_has_no_width()
    {
        var line = new UILineRenderer { thickness = 2 };
        // The thickness is applied to both sides of the line, so a thickness of 2 makes a band 4
        // high.
        Assert.Equal([new(0, -2), new(5, -2), new(5, 2), new(0, 2)], line.DrawLine(new(0, 0), new(5, 0)));
        // Normalizing a direction of zero length would yield NaN. The corners must fall together
        // on the point instead.
        Assert.All(line.DrawLine(new(3, 4), new(3, 4)), p => Assert.Equal(new Vector2(3, 4), p));
        Assert.Equal(4, line.DrawPoint(default, 2).Length);
    }

    [Fact]
    public void A_toggle_tells_of_clicks_only_and_before_it_changes()
    {
        var heard = new List<string>();
        var toggle = new VHToggle();
        // Records the value passed in next to the picture still shown. "False True" thus means
        // that the callback gets the new state before the widgets switch, and the single entry
        // shows that setting isOn from code is silent.
        toggle.callback = on => heard.Add($"{on} {toggle.onGO!.Active}");
        test.scene.Add(new Canvas { Children = [toggle.Layout()] });
        toggle.isOn = true;
        Assert.True(toggle.onGO!.Active && !toggle.offGO!.Active);
        toggle.buttonToggle!.Click();
        Assert.Equal(["False True"], heard);
        Assert.False(toggle.onGO!.Active);
    }

    [Fact]
    public void Sort_buttons_turn_the_order_round_and_start_anew_on_another_column()
    {
        var heard = new List<string>();
        var (name, power) = (new SortButton(), new SortButton());
        var order = new OrderListController
        {
            orderButtons = [new("name", name), new("power", power)],
            onClickOrder = (id, up) => heard.Add($"{id} {up}"),
        };
        test.scene.Add(new Canvas { Components = [order], Children = [name, power] });
        test.scene.Step(.1);
        foreach (var button in new[] { name, name, power, power })
            button.Click();
        // Init goes back to the first column in its first order, though power was the last one
        // chosen.
        order.Init();
        Assert.Equal(["name False", "name True", "name False", "power False", "power True", "name False"], heard);
        Assert.True(name.Chosen && !power.Chosen);
    }

    [Fact]
    public void A_timed_component_ends_itself_and_leaves_its_node()
    {
        // The first step ends at .1, before the limit of .15, and the second at .3, past it.
        var button = new Button { Components = [new DestroyByTime { timeBeforeDestroy = .15f }] };
        test.scene.Add(new Canvas { Children = [button] });
        test.scene.Step(.1);
        Assert.NotNull(button.Get<DestroyByTime>());
        test.scene.Step(.2);
        Assert.Null(button.Get<DestroyByTime>());
        Assert.NotNull(button.Scene);
    }
}
