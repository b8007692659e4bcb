using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Small things that fly: coins, stars, dust. The spark is painted once; then it costs nothing to have many.
/// Times in seconds, lengths in canvas units.</summary>
public class Sparks : Panel
{
    readonly List<Flying> flying = [];
    readonly Surface picture = new();
    readonly Dice dice = new(7);
    float due;

    public Sparks() => Add(new Driver());

    /// <summary>Paints one spark around the origin, in the given size.</summary>
    public Action<SKCanvas, float>? Spark { get; set; }

    /// <summary>New ones in a second while it plays.</summary>
    public float Rate { get; set; } = 20;
    public float Life { get; set; } = 1;
    public float Size { get; set; } = 24;
    public float Speed { get; set; } = 200;

    /// <summary>Degrees, clockwise from "to the right", and how wide they fan out around it.</summary>
    public float Direction { get; set; } = -90;
    public float Spread { get; set; } = 360;

    /// <summary>Where they start, in the widget's units; none: in its middle.</summary>
    public Vector2? From { get; set; }

    /// <summary>A point, in the widget's units, that pulls every spark so that it arrives at the end of its life.</summary>
    public Vector2? Towards { get; set; }

    /// <summary>Called for each spark that has reached <see cref="Towards"/>.</summary>
    public Action? Arrived { get; set; }

    public bool Playing { get; private set; }
    public int Count => flying.Count;

    public void Burst(int count)
    {
        for (int i = 0; i < count; i++)
        {
            float turn = (Direction + (dice.Real() - .5f) * Spread) * MathF.PI / 180,
                speed = Speed * (.5f + dice.Real());
            var start = From ?? new Vector2(Box.Width, Box.Height) / 2;
            flying.Add(new(start, new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * speed, Life * (.75f + dice.Real() / 2)));
        }
        Scene?.Stale = true;
    }

    public void Play() => Playing = true;

    void Step(float seconds)
    {
        due = Playing ? due + Rate * seconds : 0;
        Burst((int)due);
        due -= (int)due;
        int arrived = 0;
        for (int i = flying.Count - 1; i >= 0; i--)
        {
            flying[i] = flying[i] with { Age = flying[i].Age + seconds };
            if (flying[i].Age < flying[i].Life)
                continue;
            flying.RemoveAt(i);
            arrived++;
        }
        for (; arrived > 0 && Towards != null; arrived--)
            Arrived?.Invoke();
        Scene!.Stale = true;
    }

    internal override void Compose(IRenderer to, Matrix3x2 at, float opacity, long number)
    {
        base.Compose(to, at, opacity, number);
        float density = Canvas?.Density ?? 1;
        if (flying.Count == 0 || Spark == null)
            return;
        if (picture.Stale(density))
            picture.Paint(SKRect.Create(-Size, -Size, 2 * Size, 2 * Size), density, c => Spark(c, Size));
        if (picture.Image == null)
            return;
        foreach (var spark in flying)
        {
            float age = spark.Age / spark.Life,
                end = Towards == null ? Math.Min(1, (1 - age) * 3) : 1; // those that go nowhere fade away
            to.Draw(
                picture,
                picture.Place * Matrix3x2.CreateScale(.6f + .4f * end) * Matrix3x2.CreateTranslation(Place(spark, age)) * at,
                opacity * end
            );
        }
    }

    Vector2 Place(Flying spark, float age)
    {
        var free = spark.Start + spark.Speed * spark.Age;
        return Towards is { } goal ? Vector2.Lerp(free, goal, age * age * (3 - 2 * age)) : free;
    }

    internal override void Free()
    {
        picture.Dispose();
        base.Free();
    }

    readonly record struct Flying(Vector2 Start, Vector2 Speed, float Life, float Age = 0);

    sealed class Driver : Component
    {
        protected override void OnUpdate()
        {
            var sparks = (Sparks)Node;
            if (sparks.Playing || sparks.Count > 0)
                sparks.Step(Scene.Clock.Delta);
        }

        protected override void OnDisable() => ((Sparks)Node).flying.Clear();
    }
}
