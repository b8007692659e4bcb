/*
 * Holds one Step of a scene with a hundred hidden panels beside one visible row to an upper limit
 * of .3, as the best of 200 runs, and then demands that a hundred further steps allocate nothing.
 */
namespace Vardholm.Engine.Tests;

/// <summary>Figures with generous room, since machines are noisy: the best of many runs counts.</summary>
public class SpeedTests
{
    sealed class Ticking : Component
    {
        /// <summary>
        /// Left empty, so that what is measured is the scene's own work of finding and calling
        /// components.
        /// </summary>
        protected override void OnUpdate() { }
    }

    [Fact]
    public void Hidden_screens_cost_nothing()
    {
        var style = new TextStyle(Face.Body, 30, default);
        var canvas = new Canvas();
        for (int screen = 0; screen < 100; screen++)
            canvas.Add(
                new Panel
                {
                    Active = false,
                    Components = [new Ticking()],
                    Children = [.. Enumerable.Range(0, 50).Select(_ => new Label { Style = style, Components = [new Ticking()] })],
                }
            );
        canvas.Add(
            new Row { Children = [.. Enumerable.Range(0, 50).Select(_ => new Button { Children = [new Label { Text = "seen", Style = style }] })] }
        );
        var scene = new Scene(new Clock());
        scene.Add(canvas);
        scene.Step(.016);
        // Makes each panel one that has been active before, not merely one never shown. Take(100)
        // leaves out the visible row, the last child.
        foreach (var screen in canvas.Children.Take(100))
        {
            screen.Active = true;
            screen.Active = false;
        }
        Assert.InRange(Work.Best(200, () => scene.Step(.016)), 0, .3);
        // Counted after the 200 timed steps, so what is allocated just once at the beginning does
        // not count.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            scene.Step(.016);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
