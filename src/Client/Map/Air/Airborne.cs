using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>Something small that moves through the air over a kind of country.</summary>
abstract class Airborne(Mesh mesh, int count)
{
    /// <summary>So small a thing needs no light of its own.</summary>
    Material plain = Plain(Vector3.One);
    readonly Matrix4x4[] places = new Matrix4x4[count];

    /// <param name="focus">Where the camera looks; only what is around it exists.</param>
    public void Draw(IRenderer renderer, Vector3 focus, float time)
    {
        for (int i = 0; i < places.Length; i++)
            places[i] = Place(i, focus, time);
        renderer.Draw(mesh, plain, places);
    }

    /// <summary>The same of another colour.</summary>
    public Airborne Dyed(Vector3 tint)
    {
        var copy = (Airborne)MemberwiseClone();
        copy.plain = Plain(tint);
        return copy;
    }

    static Material Plain(Vector3 tint) =>
        new("flat")
        {
            TwoSided = true,
            Values = new() { ["_MainColor"] = new Vector4(tint, 1) },
        };

    protected static Mesh Make(params ReadOnlySpan<(Vector3 A, Vector3 B, Vector3 C, uint Color)> triangles)
    {
        var corners = new List<LitVertex>();
        foreach (var (a, b, c, color) in triangles)
        foreach (var point in (ReadOnlySpan<Vector3>)[a, b, c])
            corners.Add(new(point, new(ModelMaker.Rgb(color))));
        return Mesh.Of<LitVertex>(CollectionsMarshal.AsSpan(corners));
    }

    protected abstract Matrix4x4 Place(int number, Vector3 focus, float time);

    /// <summary>The copy of a repeating place that is nearest to the focus: so things stay where they are while the camera moves.</summary>
    protected static Vector3 Near(Vector3 at, Vector3 focus, float size) => new(Wrap(at.X, focus.X, size), at.Y, Wrap(at.Z, focus.Z, size));

    protected static float Wrap(float at, float middle, float size) => at - MathF.Round((at - middle) / size) * size;
}
