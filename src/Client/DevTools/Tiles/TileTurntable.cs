using System.Numerics;

namespace Vardholm.Client;

/// <summary>From where the tile is seen. At first as on the map.</summary>
public sealed class TileTurntable
{
    const float Smallest = 2.5f,
        Largest = 10,
        Radian = MathF.PI / 180,
        FieldOfView = MapView.FieldOfView * Radian;

    /// <summary>Half the height of the ground in the picture, for one unit of size.</summary>
    const float Share = .35f;

    /// <summary>At this size the zoom is 1.</summary>
    const float cameraSize = 5;
    static readonly Vector3 middle = new(0, .3f, 0);

    /// <summary>Tiles are composed a third of a turn away from how they lie on the map, and their text always was.</summary>
    static readonly Quaternion toMap = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 120 * Radian),
        fromMap = Quaternion.Inverse(toMap);
    float size = cameraSize,
        tilt = MapView.Tilt;

    /// <summary>Degrees that the tile is turned from how the map shows it.</summary>
    public float compass { get; private set; }

    public float zoom
    {
        get => size / cameraSize;
        set => size = value * cameraSize;
    }

    public Camera Eye
    {
        get
        {
            var (sin, cos) = MathF.SinCos(tilt * Radian);
            var forward = Vector3.Transform(new(cos, -sin, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, compass * Radian));
            return new(middle - forward * (size * Share / MathF.Tan(FieldOfView / 2)), forward, FieldOfView);
        }
    }

    public static ObjData OnMap(ObjData place) => Turn(place, toMap);

    public static ObjData FromMap(ObjData place) => Turn(place, fromMap);

    public static ObjData Turn(ObjData place, Quaternion turn) => place with { pos = Vector3.Transform(place.pos, turn), rot = turn * place.rot };

    public Vector2 ToView(Vector3 point, Vector2 view) => Eye.ToScreen(Vector3.Transform(point, toMap), view);

    /// <summary>The point of the ground that is seen there.</summary>
    public Vector3 Ground(Vector2 at, Vector2 view) => Vector3.Transform(Eye.Ground(at, view), fromMap);

    public void Wheel(float steps) => size = Math.Clamp(size - steps * .5f, Smallest, Largest);

    public void Look(float aside, float down)
    {
        compass = (compass + aside + 360) % 360;
        tilt = Math.Clamp(tilt + down, 5, 89);
    }

    public void Reset() => (compass, tilt) = (0, MapView.Tilt);
}
