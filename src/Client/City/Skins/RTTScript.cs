using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The picture of a city or a temple as it stands on the map, made once for each look.</summary>
public sealed class RTTScript : Stack
{
    const int pixels = 512;

    /// <summary>The model is seen from a little above its roofs, with the gate in front.</summary>
    const float tilt = 30 * MathF.PI / 180,
        fieldOfView = 20 * MathF.PI / 180;
    readonly Picture image = new();

    public RTTScript() => Add(image);

    static CitySkinDataBase Skins => hub.citySkinDataBase;

    /// <param name="whose">Gives the roofs their colour.</param>
    public void SetImage(MeshSO meshSO, Relation whose = Relation.Own)
    {
        var name = $"{meshSO.name} {whose}";
        if (!Skins.IsTextureAlreadyGenerated(name))
            Skins.AddGeneratedTexture(name, Render(meshSO, whose));
        image.Image = Skins.GetGeneratedTexture(name);
    }

    public void SetImage(CityData city) => SetImage(Skins.GetMeshSO(city), Relations.To(city));

    public void SetImageForTemple() => SetImage(Skins.GetMeshSOFromTemples(), Relation.Neutral);

    public void SetImageForNeutral() => SetImage(Skins.GetMinMeshSOFromSkin(0), Relation.Neutral);

    public SKImage? GetTexture() => image.Image;

    SKImage Render(MeshSO meshSO, Relation whose)
    {
        var model = meshSO.GetLodMesh(0)!;
        var material = new Material(meshSO.material.Shader) { Values = { ["_MainColor"] = new Vector4(whose.Color(), 1) } };
        var (sin, cos) = MathF.SinCos(tilt);
        var forward = new Vector3(cos, -sin, 0);
        float high = model.Vertices.Max(v => v.Point.Y),
            half = MathF.Max(model.Radius, MathF.Max(.6f * high * cos, .4f * high * cos + model.Radius * sin)); // its sides, its highest roof, its gate
        var eye = new Vector3(0, high * .4f, 0) - forward * (half * 1.06f / MathF.Sin(fieldOfView / 2));
        var renderer = hub.Scene.Renderer; // rows ask for their pictures before they are shown
        renderer.Shared["_LightSource"] = new Vector4(MapLight.Sun, 0); // the map may not have been drawn yet
        return renderer.Picture(
            pixels,
            pixels,
            new(eye, forward, fieldOfView),
            () => renderer.Draw(model.Mesh, material, [Matrix4x4.CreateRotationY(MathF.PI / 2)])
        );
    }
}
