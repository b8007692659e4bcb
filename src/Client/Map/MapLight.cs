using System.Numerics;

namespace Vardholm.Client;

/// <summary>The light over the map: a warm sun from behind the left shoulder and a cool sky.</summary>
public static class MapLight
{
    /// <summary>The direction in which the light travels.</summary>
    public static readonly Vector3 Sun = Vector3.Normalize(new(.42f, -.66f, -.56f));
    public static readonly Rgba Shadow = new(new Vector3(.09f, .14f, .20f), .32f);
    public static readonly Vector4 Haze = new(.78f, .87f, .92f, .42f);

    /// <summary>
    /// What falls on a face that stands still, and a soft rim where it turns away from the eye. The shader "moving" does the same sums
    /// without the rim.
    /// </summary>
    public static (Vector3 Light, Vector3 Rim) On(Vector3 normal)
    {
        float aside = 1 - MathF.Max(0, -Vector3.Dot(normal, MapView.Forward));
        return (Falling(normal), new Vector3(1, .92f, .75f) * (aside * aside * aside * .14f * Sky(normal)));
    }

    /// <summary>Of the sun and the sky.</summary>
    public static Vector3 Falling(Vector3 normal) =>
        new Vector3(.80f, .744f, .624f) * MathF.Max(0, -Vector3.Dot(normal, Sun))
        + Vector3.Lerp(new(.50f, .44f, .43f), new(.46f, .53f, .60f), Sky(normal));

    static float Sky(Vector3 normal) => .5f + .5f * normal.Y;
}
