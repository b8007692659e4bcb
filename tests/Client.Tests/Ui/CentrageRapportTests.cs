/*
 * Checks the component that scrolls a list to the entry it is added to. The list is 200 high and
 * holds twenty rows of 50, so it can scroll by 800 at most.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class CentrageRapportTests : IDisposable
{
    readonly TestScene test = new();
    readonly Column rows = new();
    readonly Scroll list;

    public CentrageRapportTests()
    {
        list = new()
        {
            Width = 300,
            Height = 200,
            Children = [rows],
        };
        for (int i = 0; i < 20; i++)
            rows.Add(new Stack { Height = 50 });
        test.scene.Add(new Canvas { Children = [list] });
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Entry 5 starts at 5 * 50 = 250. Entry 19 starts at 950, beyond the end, so the list stops at
    /// 800.
    /// </summary>
    [Theory]
    [InlineData(5, 250)]
    [InlineData(19, 800)]
    public void The_list_moves_to_the_entry_as_far_as_it_can_and_then_rests(int entry, float place)
    {
        rows.Children.ElementAt(entry).Add(new CentrageRapport());
        test.Wait(2);
        Assert.Equal(place, list.Position, 1f);
        list.Position = 0;
        test.Wait(1);
        Assert.Equal(0, list.Position);
    }

    [Fact]
    public void Whoever_moves_the_list_himself_is_left_alone()
    {
        rows.Children.ElementAt(5).Add(new CentrageRapport());
        test.Step(4);
        // After four steps the move is under way, and a position set from outside must end it.
        list.Position = 600;
        test.Wait(1);
        Assert.Equal(600, list.Position);
    }
}
