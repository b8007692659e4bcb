using System.Numerics;

namespace Vardholm.Client;

/// <summary>Shows on the real map what a designer made, until the next piece comes or the game ends.</summary>
public sealed class MapExhibit : Component
{
    (Mesh Mesh, Material Material)[] pieces = [];
    Vector3 place;

    /// <summary>The camera goes there.</summary>
    public static void Show(Loc tile, params (Mesh? Mesh, Material Material)[] pieces)
    {
        var exhibit = hub.Scene.First<MapExhibit>();
        if (exhibit == null)
            hub.Scene.Find("Map")!.Add(new Node { Components = [exhibit = new()] });
        exhibit.Clear();
        exhibit.pieces = [.. pieces.Where(piece => piece.Mesh != null).Select(piece => (piece.Mesh!, piece.Material))];
        exhibit.place = Hex.World(tile);
        hub.camController.GoToPosition(tile);
    }

    protected override void OnDraw()
    {
        foreach (var (mesh, material) in pieces)
            Scene.Renderer.Draw(mesh, material, [Matrix4x4.CreateTranslation(place)]);
    }

    protected override void OnDestroy() => Clear();

    void Clear()
    {
        foreach (var (mesh, _) in pieces)
            mesh.Dispose();
    }
}
