/*
 * Animates the size of one hexagon mark. Show, Resize and Hide only set up a run through Change;
 * Step works out the size for the current time, and Draw uses what the last Step left. The caller
 * passes in all times, which must come from one clock.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A hexagon on the ground that grows, shrinks and pulses.</summary>
sealed class HexagonMarker
{
    /// <summary>Seconds.</summary>
    const double grow = .4,
        shrink = .2;
    const float height = .25f;

    /// <summary>How much a pulse adds, as a share, and its seconds.</summary>
    const float pulseHeight = .07f,
        pulseTime = 1.5f;

    readonly Material material = FlatShapes.Paint(Vector4.One);
    Func<float, float> ease = Ease.Linear;
    Action? finished;
    Vector3 place;
    double start,
        duration,
        pulseStart;
    float from,
        to,
        scale;
    bool pulses;

    /// <summary>
    /// Tells the goal, not the picture: false as soon as Hide is called, though the mark is still
    /// drawn while it shrinks.
    /// </summary>
    public bool IsShown => to > 0;

    /// <summary>Shines: what is dull on parchment would drown in the grass.</summary>
    public SKColor Color
    {
        set
        {
            var color = ModelMaker.Rgb((uint)value);
            // The strongest channel becomes 1: (.5, .25, 0) turns into (1, .5, 0), and after both
            // blends into about (.87, .51, .15).
            var full = color / MathF.Max(color.X, MathF.Max(color.Y, color.Z));
            material.Values["_MainColor"] = new Vector4(Vector3.Lerp(Vector3.Lerp(color, full, .7f), Vector3.One, .15f), 1);
        }
    }

    /// <summary>Grows at a place, from nothing.</summary>
    public void Show(Vector3 at, float size, double now, Action? finished = null)
    {
        (place, scale) = (at with { Y = height }, 0);
        Resize(size, now);
        // Set after Resize, because Change clears the callback.
        this.finished = finished;
    }

    public void Resize(float size, double now) => Change(size, now, grow, Ease.OutBack);

    public void Hide(double now, double delay = 0)
    {
        if (IsShown)
            Change(0, now + delay, shrink, Ease.InBack);
    }

    /// <summary>At once.</summary>
    public void Remove() => (from, to, scale, duration, finished, pulses) = (0, 0, 0, 0, null, false);

    /// <summary>Breathes until it is hidden or resized.</summary>
    public void Pulse(double now) => (pulses, pulseStart) = (true, now);

    /// <summary>
    /// Starts from the size last reached, so a run broken off midway goes on without a jump; a
    /// waiting callback is dropped uncalled.
    /// </summary>
    void Change(float size, double when, double seconds, Func<float, float> easing)
    {
        (from, to, start, duration, ease) = (scale, size, when, seconds, easing);
        (finished, pulses) = (null, false);
    }

    public void Step(double now)
    {
        float t = duration == 0 ? 1 : (float)Math.Clamp((now - start) / duration, 0, 1);
        scale = float.Lerp(from, to, ease(t));
        if (pulses)
            scale *= 1 + pulseHeight * (1 - MathF.Cos((float)(now - pulseStart) * MathF.Tau / pulseTime)) / 2;
        if (t < 1 || finished is not { } then)
            return;
        // Cleared before the call, so that a callback set by what it starts is kept.
        finished = null;
        then();
    }

    public void Draw(IRenderer renderer)
    {
        if (scale > 0)
            renderer.Draw(FlatShapes.Hexagon, material, [Matrix4x4.CreateScale(scale, 1, scale) * Matrix4x4.CreateTranslation(place)]);
    }
}
