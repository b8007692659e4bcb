using System.Numerics;

namespace Vardholm.Client;

/// <summary>Snow, leaves or dust that the wind carries.</summary>
/// <param name="size">From its middle to its sides.</param>
/// <param name="speed">A second; downwards it falls from the sky again and again.</param>
/// <param name="tumble">How fast they turn.</param>
sealed class Flakes(uint color, float size, int count, Vector3 speed, float tumble) : Airborne(Flake(color, size), count)
{
    const float Area = 50,
        Height = 9;

    /// <summary>So that leaves of two colours do not fly together.</summary>
    readonly int seed = (int)color;

    protected override Matrix4x4 Place(int number, Vector3 focus, float time)
    {
        float chance = Noise.Unit(number, 1, seed),
            pace = .7f + .6f * chance;
        var at =
            new Vector3(Noise.Unit(number, 2, seed) * Area, Noise.Unit(number, 3, seed) * Height, Noise.Unit(number, 4, seed) * Area)
            + speed * (time * pace);
        at.X += MathF.Sin(time * pace + number) * .5f;
        at.Y = Wrap(at.Y, Height / 2, Height);
        float turn = time * tumble * pace + number;
        return Matrix4x4.CreateFromYawPitchRoll(turn, turn * .7f, 0) * Matrix4x4.CreateTranslation(Near(at, focus, Area));
    }

    static Mesh Flake(uint color, float size)
    {
        Vector3 left = new(-size, 0, 0),
            right = new(size, 0, 0),
            ahead = new(0, 0, size * 1.3f);
        return Make((left, ahead, right, color), (left, right, -ahead, color));
    }
}
