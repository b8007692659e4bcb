/*
 * Checks the outline that is laid around an area of hexagons: its number of points, its closed
 * loop, its distance from the centre and its removal by an event.
 */
using System.Numerics;

namespace Vardholm.Client.Tests;

public class AreaTests
{
    [Fact]
    public void An_area_is_outlined_once_around_and_goes_when_it_is_told()
    {
        using var test = new TestScene();
        var area = new AreaMeshCreator();
        test.Add(area);
        test.Step();
        area.Build(default, 1);
        Assert.Empty(area.Positions);

        area.Build(default, 2);
        var line = area.Positions;
        // 12 tiles show 30 corners to the outside; the loop closes on the first of them.
        Assert.Equal(4 * 31, line.Length);
        Assert.Equal(line[0], line[^4]);
        // The longest gap between neighbouring points shows that the line never jumps across the
        // area.
        float step = line.Zip(line.Skip(1)).Max(pair => Vector3.Distance(pair.First, pair.Second));
        Assert.InRange(step, 0, GameSettings.gridSize);
        Assert.All(line, point => Assert.InRange(point.Length(), 3 * GameSettings.gridSize, 5 * GameSettings.gridSize));

        // Size 1 has no outline of its own and must leave the standing one untouched.
        area.Build(default, 1);
        Assert.Equal(line, area.Positions);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.HideAreaOfEffet));
        Assert.Empty(area.Positions);
    }
}
