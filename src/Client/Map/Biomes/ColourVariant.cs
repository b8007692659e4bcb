using System.Numerics;

namespace Vardholm.Client;

/// <summary>The colour of a copy rides in the third decimal of its size: so the text of a tile holds it without a word.</summary>
static class ColourVariant
{
    const float Step = .001f;

    /// <summary>Keeps the decimal through the rounding of texts.</summary>
    const float Middle = .0005f,
        Slack = .0001f;

    /// <summary>From 0 to 9.</summary>
    public static int Of(Vector3 scale) => (int)((MathF.Abs(scale.X) + Slack) / Step) % 10;

    /// <summary>Nearly the same size.</summary>
    public static Vector3 With(Vector3 scale, int variant)
    {
        return Of(scale) == variant ? scale : new(Coded(scale.X), Coded(scale.Y), Coded(scale.Z));

        float Coded(float size) => MathF.CopySign(MathF.Floor((MathF.Abs(size) + Slack) * 100) / 100 + variant * Step + Middle, size);
    }
}
