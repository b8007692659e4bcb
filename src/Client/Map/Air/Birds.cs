/*
 * Flies a wedge of birds around the camera. Airborne.Draw asks Place for each matrix in each
 * frame, and Place derives it from number, time and focus alone, so nothing is kept between
 * frames.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A flock that crosses the country in a wedge.</summary>
sealed class Birds(int count) : Airborne(Bird(), count)
{
    const float Area = 90,
        Height = 9,
        Speed = 4.5f,
        Heading = .6f;

    protected override Matrix4x4 Place(int number, Vector3 focus, float time)
    {
        var ahead = new Vector3(MathF.Sin(Heading), 0, MathF.Cos(Heading));
        // Only the leader is wrapped to the focus: wrapping each bird by itself would tear the
        // wedge apart at the border of the area.
        var leader = Near(ahead * (Speed * time), focus, Area);
        // Odd ones fly on one side, even ones on the other.
        float row = (number + 1) / 2,
            side = number % 2 == 0 ? 1 : -1;
        var behind = -ahead * row * 1.1f + new Vector3(ahead.Z, 0, -ahead.X) * (side * row * .9f);
        // Runs from 1 to -1 as a vertical scale, so wing tips modelled at .2 swing down to -.2.
        float flap = MathF.Sin(time * 7 + number * 1.7f);
        return Matrix4x4.CreateScale(1, flap, 1)
            * Matrix4x4.CreateRotationY(Heading)
            * Matrix4x4.CreateTranslation(leader + behind + new Vector3(0, Height + .3f * MathF.Sin(time + number), 0));
    }

    /// <summary>Flies towards +z with raised wings.</summary>
    static Mesh Bird()
    {
        const uint body = 0xFFFFFF,
            wing = 0xD5DCE4;
        Vector3 left = new(-.06f, 0, 0),
            right = new(.06f, 0, 0),
            front = new(0, 0, .1f),
            back = new(0, 0, -.08f);
        return Make(
            (left, new(0, 0, .28f), right, body),
            (left, right, new(0, 0, -.2f), body),
            (front, new(-.45f, .2f, -.04f), back, wing),
            (front, new(.45f, .2f, -.04f), back, wing)
        );
    }
}
