using System.Numerics;

namespace Vardholm.Client;

/// <summary>How the map's camera behaves: a mouse on a large screen.</summary>
public sealed class CameraConfigSO
{
    /// <summary>Degrees below the horizon.</summary>
    public float rotation = MapView.Tilt;

    /// <summary>Bounds of the zoom, which is how far the eye has slid from its place towards the ground.</summary>
    public float minDist = 20,
        maxDist = 168,
        startDist = 145;

    /// <summary>What one notch of the wheel adds to the zoom: from far away and from near. Both are an eighth of the way to the ground.</summary>
    public float scroolSpeedMax = 21,
        scroolSpeedMin = 2.8f;

    /// <summary>After a drag the map glides on: its speed is divided by the fading and dies away along the curve, in about this many seconds.</summary>
    public float inertiaSpeedFading = 1,
        inertiaDuration = .35f,
        inertiaMaxSpeed = 20;
    public Curve camSmoothCurve = Curve.Linear;

    /// <summary>How many of the last steps of a drag decide its speed: a tenth of a second.</summary>
    public int inertiaMaxVector = 6;

    /// <summary>Seconds after which a touch is no tap any more.</summary>
    public float maxTime = .4f;

    /// <summary>The distances at which another level of detail begins.</summary>
    public float[] lodDist = [36, 58, 78, 100];

    /// <summary>How near a touch must be to a city, in tiles' corner radii.</summary>
    public float cityClickDist = 2.5f;

    /// <summary>The part of the picture in which cities have labels, when they are to leave its edges free.</summary>
    public (float X, float Y, float Width, float Height) cityUIRect = (.04f, .1f, .92f, .82f);

    /// <summary>From a place on the ground to the eye's place above it.</summary>
    public Vector3 cameraOffsetCenter => MapView.Forward * (height / MapView.Forward.Y);

    const float height = 150;

    public int GetLOD(float distance) => Array.FindIndex(lodDist, limit => distance <= limit) is >= 0 and var level ? level : lodDist.Length;

    public float scroolSpeed(float dist)
    {
        float near = minDist == maxDist ? 0 : Math.Clamp((dist - minDist) / (maxDist - minDist), 0, 1);
        return float.Lerp(scroolSpeedMax, scroolSpeedMin, near);
    }
}
