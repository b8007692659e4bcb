/*
 * Animates a siege without simulating it: every troop, arrow and spark is a function of its number
 * and the age of the fight. OnDraw fills three arrays that are reused in each frame and draws each
 * with one call. Noise takes the place of random numbers, so the same number gets the same value
 * in each frame and nothing jumps. The component sets no end for itself.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A fight before the walls: the attackers charge from all sides, arrows fly at them, steel flashes.</summary>
public sealed class Melee(Battlefield field, Vector3 attacker) : Component
{
    const int troops = 5,
        arrows = 10,
        flashes = 9;

    /// <summary>Seconds of a charge and of an arrow's flight.</summary>
    const float charge = .55f,
        flight = .45f;

    static readonly Material shaft = Model.Paint(new(.62f, .42f, .24f)),
        steel = Model.Paint(new(2, 1.8f, 1.2f));
    readonly Material cloth = Model.Paint(attacker);
    readonly Matrix4x4[] men = new Matrix4x4[troops],
        shots = new Matrix4x4[arrows],
        sparks = new Matrix4x4[flashes];
    /// <summary>
    /// Troops run between these two distances from the middle, so they turn back .1 before the
    /// walls whatever the size of the city.
    /// </summary>
    readonly float near = field.Radius + .1f,
        far = field.Radius + 1.5f;
    double born;

    protected override void OnCreate() => born = Scene.Clock.Game;

    protected override void OnDraw()
    {
        float age = (float)(Scene.Clock.Game - born);
        for (int i = 0; i < troops; i++)
            men[i] = Troop(i, age);
        // In a life, the whole part counts the flights and the fraction is the progress of the
        // present one. The noise shifts each arrow's start, so they do not fly in volleys.
        for (int i = 0; i < arrows; i++)
            shots[i] = Arrow(i, age / flight + Noise.Unit(new(i, 7), 1));
        for (int i = 0; i < flashes; i++)
            sparks[i] = Flash(i, age * 5 + Noise.Unit(new(i, 7), 2));
        Scene.Renderer.Draw(MapArt.Army.lodMesh[1].Mesh, cloth, men);
        Scene.Renderer.Draw(MapEffectLook.Mote, shaft, shots);
        Scene.Renderer.Draw(MapEffectLook.Mote, steel, sparks);
    }

    static Vector3 On(float turn, float distance)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new(sin * distance, 0, cos * distance);
    }

    /// <summary>Forward quickly, back slowly.</summary>
    Matrix4x4 Troop(int i, float age)
    {
        // The noise moves a troop by less than a third of its share of the circle, so neighbours
        // cannot meet. A cycle lasts .55 seconds: the run to the walls takes the first 35 percent,
        // the retreat the rest. During the first .3 seconds comes lets the troops grow and step in
        // from far.
        float turn = MathF.Tau * (i + .3f * Noise.Unit(new(i, 7), 3)) / troops,
            t = (age / charge + i * .37f) % 1,
            ahead = t < .35f ? Ease.OutCubic(t / .35f) : 1 - (t - .35f) / .65f,
            comes = Ease.OutCubic(MathF.Min(1, age / .3f));
        var at = On(turn, far - (far - near) * ahead * comes) + new Vector3(0, .12f * MathF.Sin(t * MathF.PI), 0);
        return Matrix4x4.CreateScale(1.15f * comes) * Matrix4x4.CreateRotationY(turn + MathF.PI) * Matrix4x4.CreateTranslation(field.Place + at);
    }

    /// <summary>From the walls to the attackers, and every third one back.</summary>
    Matrix4x4 Arrow(int i, float life)
    {
        // The direction changes with the whole part of life, thus only between two flights. Way is
        // 0 at the walls and 1 at the attackers; an arrow leaves the walls at 1.2, is at .6 + .8 =
        // 1.4 halfway and lands at 0.
        float t = life % 1,
            turn = MathF.Tau * Noise.Unit(new(i, (int)life), 4),
            way = i % 3 == 0 ? 1 - t : t,
            up = 1.2f * (1 - way) + 3.2f * t * (1 - t);
        // The slope of up along the flight. Arrows that fly back have it negated, because turn
        // still points outwards.
        float steep = MathF.Atan2(3.2f * (1 - 2 * t) - (i % 3 == 0 ? -1.2f : 1.2f), far) * (i % 3 == 0 ? -1 : 1);
        return Matrix4x4.CreateScale(.035f, .035f, .4f)
            * Matrix4x4.CreateRotationX(-steep)
            * Matrix4x4.CreateRotationY(turn)
            * Matrix4x4.CreateTranslation(field.Place + On(turn, .5f + far * way) with { Y = .2f + up });
    }

    Matrix4x4 Flash(int i, float life)
    {
        // A new spot for each spark, five times a second, chosen while its size is back at full.
        var at = new Loc(i, (int)life);
        float size = .42f * (1 - life % 1);
        return Matrix4x4.CreateScale(size, size * .35f, size * .35f)
            * Matrix4x4.CreateRotationY(life * 9)
            * Matrix4x4.CreateTranslation(field.Place + On(MathF.Tau * Noise.Unit(at, 5), near + .4f) + new Vector3(0, .6f, 0));
    }
}
