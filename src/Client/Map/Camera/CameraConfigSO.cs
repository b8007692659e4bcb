namespace Vardholm.Client;

/// <summary>How the map's camera behaves.</summary>
public sealed class CameraConfigSO
{
    /// <summary>The distances at which another level of detail begins.</summary>
    public float[] lodDist = [36, 58, 78, 100];

    /// <summary>How near a touch must be to a city, in tiles' corner radii.</summary>
    public float cityClickDist = 2.5f;

    public int GetLOD(float distance) => Array.FindIndex(lodDist, limit => distance <= limit) is >= 0 and var level ? level : lodDist.Length;
}
