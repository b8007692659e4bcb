using System.Numerics;

namespace Vardholm.Client;

/// <summary>Where a copy of something stands, how large and how turned.</summary>
public readonly record struct ObjData(Vector3 pos, Vector3 scale, Quaternion rot)
{
    public ObjData(Vector3 pos, float size, float turn)
        : this(pos, new(size), Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn)) { }

    public Matrix4x4 mat => Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rot) * Matrix4x4.CreateTranslation(pos);
}
