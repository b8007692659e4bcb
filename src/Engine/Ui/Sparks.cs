using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Small things that fly: coins, stars, dust. Times in seconds, lengths in canvas units.</summary>
public sealed class Sparks : Panel
{
    /// <summary>Paints one spark around the origin; it is given the size, and its age from 0 to 1.</summary>
    public Action<SKCanvas, float, float>? Spark { get; set; }

    /// <summary>New ones in a second while it plays.</summary>
    public float Rate { get; set; } = 20;
    public float Life { get; set; } = 1;
    public float Size { get; set; } = 24;
    public float Speed { get; set; } = 200;

    /// <summary>Degrees, clockwise from "to the right", and how wide they fan out.</summary>
    public float Direction { get; set; } = -90;
    public float Spread { get; set; } = 360;

    /// <summary>Units per second, per second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>A point, in the widget's units, that pulls every spark so that it arrives at the end of its life.</summary>
    public Vector2? Towards { get; set; }

    /// <summary>Called for each spark that has reached <see cref="Towards"/>.</summary>
    public Action? Arrived { get; set; }

    public bool Playing { get; private set; }
    public int Count { get; private set; }

    public void Burst(int count) => Count += count;

    public void Play() => Playing = true;

    /// <summary>No new ones; those that fly go on.</summary>
    public void Stop() => Playing = false;
}
