/*
 * Maps progress to eased progress without state; each Out form is its In form mirrored, 1 - In(1 -
 * t).
 */
namespace Vardholm.Engine;

/// <summary>Easings for <see cref="Component.Animate"/>: 0 to 1 in, 0 to 1 out.</summary>
public static class Ease
{
    const float Back = 1.70158f;

    public static float Linear(float t) => t;

    /// <summary>As <see cref="Curve.EaseInOut"/>.</summary>
    public static float InOut(float t) => t * t * (3 - 2 * t);

    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InCubic(float t) => t * t * t;

    public static float OutCubic(float t) => 1 - InCubic(1 - t);

    /// <summary>
    /// Dips below 0 until t passes Back / (Back + 1), about 0.63: 0.5 gives -0.088, so OutBack
    /// rises to 1.088 there.
    /// </summary>
    public static float InBack(float t) => t * t * ((Back + 1) * t - Back);

    public static float OutBack(float t) => 1 - InBack(1 - t);
}
