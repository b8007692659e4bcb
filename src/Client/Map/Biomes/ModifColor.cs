using System.Numerics;

namespace Vardholm.Client;

/// <summary>The colour of a copy rides in the hundredths of its size: so the text of a tile holds it without a word.</summary>
static class ModifColor
{
    const int Colours = 10;

    /// <summary>Lets the tenths survive the rounding of texts.</summary>
    const float Slack = .001f;

    /// <summary>From 0 to 9.</summary>
    public static int Of(Vector3 scale) => (int)MathF.Round(MathF.Abs(scale.X) * 100) % Colours;

    /// <summary>Nearly the same size: the tenths are kept. Nothing shrinks away.</summary>
    public static Vector3 With(Vector3 scale, int value)
    {
        return Of(scale) == value ? scale : new(Coded(scale.X), Coded(scale.Y), Coded(scale.Z));

        float Coded(float size) => MathF.CopySign(MathF.Max(1, MathF.Floor(MathF.Abs(size) * 10 + Slack)) * .1f + value * .01f, size);
    }
}
