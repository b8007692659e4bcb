/*
 * Finds the first key later than the given time and blends towards it from the key before, so keys
 * must stand in ascending time.
 */
namespace Vardholm.Engine;

/// <summary>Cubic Hermite between keys; the first and the last value hold outside.</summary>
public sealed record Curve(params Curve.Key[] Keys)
{
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

    public static readonly Curve Linear = new(new Key(0, 0, 1, 1), new Key(1, 1, 1, 1));
    public static readonly Curve EaseInOut = new(new Key(0, 0), new Key(1, 1));

    public float this[float time]
    {
        get
        {
            if (Keys.Length == 0)
                return 0;
            if (time <= Keys[0].Time)
                return Keys[0].Value;
            // Getting past key i - 1 means time has reached it, so Between never divides by a
            // length of zero.
            for (int i = 1; i < Keys.Length; i++)
                if (time < Keys[i].Time)
                    return Between(Keys[i - 1], Keys[i], time);
            return Keys[^1].Value;
        }
    }

    static float Between(Key a, Key b, float time)
    {
        // Slopes are per unit of time, hence the factor length. EaseInOut at 0.25 gives 3 * 0.0625
        // - 2 * 0.015625 = 0.15625.
        float length = b.Time - a.Time,
            t = (time - a.Time) / length,
            t2 = t * t,
            t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.Out + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.In;
    }
}
