using System.Numerics;

namespace Vardholm.Engine;

/// <summary>Left-handed, Y up, like every place and angle of the game.</summary>
public sealed record Camera(Vector3 Place, Vector3 Forward, float FieldOfView, float Near = .1f, float Far = 1000)
{
    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Place, Forward, Vector3.UnitY);

    public Matrix4x4 Projection(float aspect) => Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView, aspect, Near, Far);
}
