using System.Numerics;

namespace Vardholm.Client;

/// <summary>The dust of a battle covers the whole place at once, so that nobody sees the houses change, and then settles.</summary>
public sealed class DustCloud(Battlefield field) : Component
{
    const int puffs = 48;
    const float lasts = .8f;

    static readonly Material dust = Model.Paint(new(.88f, .78f, .62f));
    readonly Matrix4x4[] places = new Matrix4x4[puffs];
    double born;

    protected override void OnCreate()
    {
        born = Scene.Clock.Game;
        After(lasts, Node.Destroy);
    }

    protected override void OnDraw()
    {
        float age = (float)(Scene.Clock.Game - born) / lasts;
        for (int i = 0; i < puffs; i++)
            places[i] = Puff(i, age);
        Scene.Renderer.Draw(MapEffectLook.Mote, dust, places);
    }

    /// <summary>High in the middle, flat at the walls; the outer ones are gone first.</summary>
    Matrix4x4 Puff(int i, float age)
    {
        float Chance(int what) => Noise.Unit(new(i, 11), what);
        float outward = MathF.Sqrt((i + .5f) / puffs),
            turn = i * 2.4f, // never twice in the same direction
            left = Math.Clamp(1 - age * (1 + .5f * outward), 0, 1),
            size = field.Radius * (.22f + .14f * Chance(1)) * left,
            up = .8f * field.Height * (1 - outward) * (.4f + .6f * Chance(2)) + age;
        var (sin, cos) = MathF.SinCos(turn);
        var away = new Vector3(cos, 0, sin) * (outward * field.Radius * (1 + .3f * age));
        return Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateRotationY(turn + age)
            * Matrix4x4.CreateTranslation(field.Place + away with { Y = size / 2 + up });
    }
}
