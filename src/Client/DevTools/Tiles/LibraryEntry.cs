using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A prop to take from the library and carry to the tile.</summary>
public sealed class LibraryEntry(SKImage picture) : Control
{
    public required Action Taken { get; init; }
    public required Action Dropped { get; init; }

    /// <summary>The pointer came or went.</summary>
    public required Action<bool> Pointed { get; init; }

    protected override bool Grabs => true;

    protected override void Press(Vector2 at) => Taken();

    protected override void Release(Vector2 at, bool inside) => Dropped();

    protected override void StateChanged() => Pointed(Hovered);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var room = SKRect.Create(size.X, size.Y);
        Frames.Card(c, room, State != State.Normal);
        c.DrawImage(picture, room.Grown(-8), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>The prop on its own, filling the picture.</summary>
    public static SKImage Preview(IRenderer renderer, MeshSO prop, int pixels)
    {
        const float FieldOfView = .35f;
        var model = prop.lodMesh[0];
        float high = model.Vertices.Max(v => v.Point.Y),
            half = MathF.Max(model.Radius, high * .6f);
        var eye = new Vector3(0, high * .45f, 0) - MapView.Forward * (half * 1.15f / MathF.Sin(FieldOfView / 2));
        renderer.Shared["_LightSource"] = new Vector4(MapLight.Sun, 0); // the map may not have been drawn yet
        return renderer.Picture(
            pixels,
            pixels,
            new(eye, MapView.Forward, FieldOfView),
            () => renderer.Draw(model.Mesh, prop.material, [Matrix4x4.Identity])
        );
    }
}
