/*
 * Flips between on and off on a release inside it, and leaves its picture to a painter delegate.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A switch.</summary>
public class Toggle : Control
{
    public ValuePainter? Look
    {
        get;
        set => Set(ref field, value);
    }

    public bool On
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<bool>? Changed { get; set; }

    protected override void Release(Vector2 at, bool inside)
    {
        if (!inside || !Answers)
            return;
        // Goes through Set, which asks for a repaint, and comes before Changed so that handlers
        // already read the new state.
        On = !On;
        Changed?.Invoke(On);
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, On ? 1 : 0, State);
}
