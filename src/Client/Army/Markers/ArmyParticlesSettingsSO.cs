using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The dust of armies of one size. Pairs are the least and the most.</summary>
public sealed class ArmyParticlesSettingsSO
{
    const int shades = 3;

    /// <summary>Soldiers; the second number is the first of the next size.</summary>
    public double[] armyArray = [0, 0];

    /// <summary>Seconds.</summary>
    public float[] lifetime = [1, 1];
    public float[] size = [1, 1];

    /// <summary>As #RRGGBB.</summary>
    public string colorGradientMin = "",
        colorGradientMax = "";

    /// <summary>Puffs a second.</summary>
    public float rateOverTime;

    /// <summary>How fast it rises; large armies have a high one already, since they march slowly.</summary>
    public float speedModifier,
        curveMultiplier;

    /// <summary>From the darkest to the lightest.</summary>
    public Material[] Materials =>
        field ??= [.. Enumerable.Range(0, shades).Select(i => FlatShapes.Paint(new(Vector3.Lerp(Min, Max, i / (shades - 1f)), 1)))];

    Vector3 Min => ModelMaker.Rgb((uint)SKColor.Parse(colorGradientMin));
    Vector3 Max => ModelMaker.Rgb((uint)SKColor.Parse(colorGradientMax));
}
