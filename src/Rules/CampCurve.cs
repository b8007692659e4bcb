/*
 * Computes a logistic curve over the camp level from six parameters, which come from the two
 * presets or from JSON under the attribute names.
 */
using System.Text.Json.Serialization;

namespace Vardholm.Rules;

/// <summary>The growth of marauder camps by level: slow, steep, slow again.</summary>
public sealed record CampCurve
{
    public static readonly CampCurve Army = new()
    {
        Offset = 0.07,
        Slope = 0.35,
        Height = 1,
        Max = 5e9,
        Min = 9,
        Trigger = -8,
    };
    public static readonly CampCurve Supplies = new()
    {
        Offset = 0.09,
        Slope = 0.9,
        Height = 10,
        Max = 892,
        Min = 8,
        Trigger = -8,
    };

    [JsonPropertyName("V_curveOffset")]
    public double Offset { get; init; }

    /// <summary>
    /// Divides the exponent, so a larger value makes the rise gentler, not steeper.
    /// </summary>
    [JsonPropertyName("W_earlyCurveSlope")]
    public double Slope { get; init; }

    /// <summary>
    /// Half of Max is reached where the exponential equals this, so a larger value moves the rise
    /// to lower levels.
    /// </summary>
    [JsonPropertyName("X_curveHeight")]
    public double Height { get; init; }

    [JsonPropertyName("Y_max")]
    public double Max { get; init; }

    [JsonPropertyName("Z_min")]
    public double Min { get; init; }

    [JsonPropertyName("trigger")]
    public double Trigger { get; init; }

    /// <summary>
    /// Rounded up, and levels off at Min + Max, not Max. Supplies at level 0: 8 + 8920 / (10 +
    /// e^8.89) is about 9.2, so 10.
    /// </summary>
    public double At(int level) => Math.Ceiling(Min + Max * Height / (Height + Math.Exp(-(Trigger + Offset * level) / Slope)));
}
