/*
 * Renders one tile with its props into a cached picture and shows it in a rounded frame. Show does
 * the costly part: it gathers models and shadows, then has the renderer draw them with the meadow
 * and the edge. Draw only paints that picture and calls Marks over it, so ShowMarks can repaint
 * without rendering again. Pointer input goes on to the callbacks set by the owner.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The tile and what stands on it, drawn by the map's own shaders, with the marks of the tool above.</summary>
public sealed class TileView : Control
{
    /// <summary>Meadow around the tile, in tiles.</summary>
    const int Around = 9;
    /// <summary>
    /// Seven points for six corners: the last falls on the first again and closes the outline.
    /// </summary>
    static readonly Mesh ground = Meadow(),
        edge = FlatShapes.Line([.. Enumerable.Range(0, 7).Select(i => ModelMaker.OnRing(i + .5f, 6, Hex.Size, .02f))], .05f);
    readonly Material standing = Model.Paint(Vector3.One),
        lying = FlatShapes.Paint(Vector4.One),
        line = FlatShapes.Paint(new(1, .92f, .6f, .9f));
    /// <summary>
    /// Null until Show first succeeds; disposed when the next picture replaces it.
    /// </summary>
    SKImage? picture;

    public Action<Vector2> Pressed { get; init; } = _ => { };
    public Action<Vector2> Dragged { get; init; } = _ => { };
    public Action Released { get; init; } = () => { };

    /// <summary>Drawn over the picture.</summary>
    public Action<SKCanvas> Marks { get; init; } = _ => { };

    public Vector2 Size => new(Box.Width, Box.Height);

    protected override bool Grabs => true;

    /// <summary>A point of the window in this view.</summary>
    public Vector2 Own(Vector2 pointer) => Matrix3x2.Invert(OnWindow, out var back) ? Vector2.Transform(pointer, back) : default;

    /// <summary>Takes a new picture.</summary>
    public void Show(IEnumerable<PropInTileListElement> props, BiomeSO biome, Camera eye)
    {
        // Without a size or a renderer the old picture stays and nothing is queued, so the caller
        // has to call again.
        if (Size is not { X: > 1, Y: > 1 } || Scene?.Renderer is not { } renderer)
            return;
        var shadows = new StillModels();
        var copies = new List<(Mesh, Matrix4x4)>();
        foreach (var prop in props.Where(prop => prop.isShown))
        {
            var (model, place) = (prop.prop.In(prop.go.scale).lodMesh[0], TileTurntable.OnMap(prop.go).mat);
            copies.Add((model.Mesh, place));
            shadows.Add(model, place, Vector3.One);
        }
        // Freed when this method returns, so the drawing callback below, which uses them, must not
        // run later than that.
        using var meshes = shadows.Finish();
        picture?.Dispose();
        renderer.Shared["_LightSource"] = new Vector4(MapLight.Sun, 0);
        // A view 300 wide at density 2 gets a picture 600 pixels wide, which Draw fits back into
        // 300.
        float density = Canvas!.Density;
        picture = renderer.Picture(
            (int)(Size.X * density),
            (int)(Size.Y * density),
            eye,
            () =>
            {
                foreach (var (mesh, place) in copies)
                    renderer.Draw(mesh, standing, [place]);
                renderer.Draw(ground, biome.ground[GroundKind.Land, false]);
                renderer.Draw(edge, line);
                if (meshes.Flat != null)
                    renderer.Draw(meshes.Flat, lying);
            }
        );
        Repaint();
    }

    /// <summary>Only the marks have changed.</summary>
    public void ShowMarks() => Repaint();

    protected override void Press(Vector2 at) => Pressed(at);

    protected override void Drag(Vector2 at) => Dragged(at);

    protected override void Release(Vector2 at, bool inside) => Released();

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var room = SKRect.Create(size.X, size.Y);
        c.Save();
        c.ClipRoundRect(new SKRoundRect(room, 14), antialias: true);
        Brush.Fill(c, room, 0, new(0xffbfe0ee), new(0xff8dbb6a));
        if (picture != null)
            c.DrawImage(picture, room, new SKSamplingOptions(SKFilterMode.Linear));
        // Still inside the clip, so the marks are cut at the rounded corners; the frame comes
        // after Restore and lies over them.
        Marks(c);
        c.Restore();
        Furnishing.Frame(c, room);
    }

    /// <summary>Open grass, woven like the ground of a region.</summary>
    static Mesh Meadow()
    {
        // Tile centres are the corners of the triangles. Each centre adds two of the triangles
        // around it and its neighbours add the others, so none is laid twice; nine rings give 6 ×
        // 9² = 486.
        var tiles = Hex.Area(default, Around).ToList();
        var vertices = new List<GroundVertex>();
        foreach (var tile in tiles)
        foreach (int side in (int[])[0, 1])
        {
            Loc next = tile + Hex.Dirs[side + 1],
                last = tile + Hex.Dirs[side];
            if (next.Ring <= Around && last.Ring <= Around)
                vertices.AddRange([Corner(tile), Corner(next), Corner(last)]);
        }
        return Mesh.Of<GroundVertex>(CollectionsMarshal.AsSpan(vertices));

        static GroundVertex Corner(Loc tile)
        {
            // The noise depends on the place alone, so a centre shared by several triangles gets
            // the same value in each.
            var at = Hex.World(tile);
            return new(at, new(Vector3.One, 0), new(new Vector3(0, Noise.Perlin(at.X * .37f, at.Z * .37f), 0), PropIds.Grass * .001f));
        }
    }
}
