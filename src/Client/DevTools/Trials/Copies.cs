using System.Numerics;

namespace Vardholm.Client;

/// <summary>One tree in many places, drawn in one call.</summary>
public sealed class Copies(Vector3 middle, IEnumerable<Vector3> places) : Component
{
    readonly Matrix4x4[] matrice = [.. places.Select(place => Matrix4x4.CreateTranslation(middle + place))];

    protected override void OnDraw() => Scene.Renderer.Draw(SeenTrials.Tree.lodMesh[0].Mesh, SeenTrials.Tree.material, matrice);
}
