/*
 * Checks the tool that draws the border of a region: finding the rim, sorting it into sides,
 * building a mesh strip along each side, and writing the result as text and bytes. Some tests call
 * these steps directly; the painting test sends pointer and key input through the scene, one frame
 * at a time. The constructor steps one frame first, so the tool has been through a frame before a
 * test uses it.
 */
using System.Numerics;
using static Vardholm.Client.BorderDataSO;

namespace Vardholm.Client.Tests;

public sealed class RegionBorderTests : IDisposable
{
    readonly Scene scene = new(new Clock(DateTime.UnixEpoch)) { Renderer = new PictureRenderer(1920, 1080) };
    readonly RegionBorderMaker tool = new();

    public RegionBorderTests()
    {
        scene.Add(new Canvas { Children = [tool.Layout()] });
        scene.Step(.02);
    }

    public void Dispose() => scene.Quit();

    [Fact]
    public void The_rim_is_what_few_triangles_share()
    {
        // Two triangles share the edge from 1 to 2. Its ends lie in two triangles each, which is
        // still few enough for the rim.
        Assert.Equal([0, 1, 2, 3], Positionner.borderVertices([0, 1, 2, 2, 1, 3]));
        Assert.Equal(6 * RegionGrid.Radius, Positionner.Rim.Count);
        Assert.All(Positionner.Rim, tile => Assert.Equal((RegionGrid.Radius, RegionGrid.Index(tile.pos)), (tile.pos.Ring, tile.index)));
    }

    [Fact]
    public void Sorted_sides_can_all_be_built_and_have_a_ring_outside()
    {
        tool.SortAll();
        var borders = tool.CreateSO();
        Assert.All(borders.data, side => Assert.Equal(RegionGrid.Radius, side.Count));
        foreach (var side in borders.data)
        {
            var strip = BorderMesh.CreateMesh(side, BorderMesh.Outward(side))!;
            // Each triangle is one of the grid: no gap and no fold.
            foreach (var triangle in strip.Triangles.Chunk(3))
            {
                var corners = triangle.Select(corner => Hex.At(strip.Vertices[corner])).ToArray();
                Assert.Equal([1, 1, 1], [corners[0].StepsTo(corners[1]), corners[1].StepsTo(corners[2]), corners[2].StepsTo(corners[0])]);
            }
            Assert.Contains(strip.Vertices, at => Hex.At(at).Ring == RegionGrid.Radius + 1);
        }
        Assert.Equal(6 * (RegionGrid.Radius + 1), Positionner.Expand(borders).Count);
        // Four integers of 4 bytes make 16 bytes for each rim tile.
        Assert.Equal(6 * RegionGrid.Radius * 16, borders.Binary().Length);
    }

    [Fact]
    public void A_strip_has_its_corners_and_triangles_in_order()
    {
        PosNIndex[] side = [new(new(0, 0), 0), new(new(0, 1), 0), new(new(0, 2), 0)];
        var strip = BorderMesh.CreateMesh(side, 0)!;
        // Odd corners are the side's own tiles, even ones their neighbours outside. Three tiles
        // give 2 * 3 + 1 = 7 corners and 2 * 3 - 1 = 5 triangles. The order alternates, 0 1 2 and
        // then 3 2 1, so that all triangles face the same way.
        Assert.Equal([0, 1, 2, 3, 2, 1, 3, 4, 2, 5, 4, 3, 5, 6, 4], strip.Triangles);
        Assert.StartsWith("1;-1;0\n0;0;1\n1;0;2\n0;1;3\n", strip.CreateFile());
        Assert.Equal(4, strip.GetClosestPointInActiveMesh(Hex.World(new(1, 1)) + Vector3.UnitX * .1f));
        // The added tile jumps from (0, 2) back to (0, 0), and such a side gives no mesh.
        Assert.Null(BorderMesh.CreateMesh([.. side, side[0]], 0));
    }

    [Fact]
    public void A_painted_border_is_undone_copied_and_pasted_back()
    {
        var rim = (Widget)scene.Find("Rim")!;
        var input = scene.Input;
        input.Pointer = rim.Centre - new System.Numerics.Vector2(0, rim.Box.Height * .47f); // the farthest corner
        (input.Pressed, input.Down) = (true, true);
        scene.Step(.02);
        (input.Released, input.Down) = (true, false);
        scene.Step(.02);
        Press(Key.Copy);
        var painted = scene.Device.Clipboard;
        Assert.NotEmpty(painted);
        Press(Key.Undo);
        Press(Key.Copy);
        // Copying an empty border empties the clipboard, so the painted text has to be put back
        // before pasting.
        Assert.Empty(scene.Device.Clipboard);
        scene.Device.Clipboard = painted;
        Press(Key.Paste);
        Press(Key.Copy);
        Assert.Equal(painted, scene.Device.Clipboard);
    }

    [Fact]
    public void A_border_is_read_as_it_was_written()
    {
        // Reading ends at the empty line, so the second entry is not taken over.
        var read = BorderDataSO.Read("2;5;-7;300\n\n9;1;1;1\n")!;
        Assert.Equal("2;5;-7;300\n", read.Csv());
        // Each number takes 4 bytes with the low byte first: 300 is 0x012C and becomes 2C 01 00
        // 00.
        Assert.Equal([2, 0, 0, 0, 5, 0, 0, 0, 0xF9, 0xFF, 0xFF, 0xFF, 0x2C, 1, 0, 0], read.Binary());
        // The side is part of the search: the same place on side 1 is not found and gives -1.
        Assert.Equal((300, -1), (read.GetIndex(new(5, -7), 2), read.GetIndex(new(5, -7), 1)));
        Assert.Null(BorderDataSO.Read("2;5;west;300"));
    }

    void Press(Key key)
    {
        scene.Input.Keys.Add(key);
        scene.Step(.02);
    }
}
