using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A value that is dragged.</summary>
public class Slider : Control
{
    public ValuePainter? Look
    {
        get;
        set => Set(ref field, value);
    }

    public float Min
    {
        get;
        set => Set(ref field, value);
    }

    public float Max
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get; set; }

    public float Value
    {
        get;
        set => Set(ref field, Math.Clamp(Whole ? MathF.Round(value) : value, Min, Math.Max(Min, Max)));
    }

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<float>? Changed { get; set; }

    protected internal override bool Grabs => true;

    protected override void Press(Vector2 at) => Drag(at);

    protected override void Drag(Vector2 at)
    {
        float before = Value;
        if (!Answers || Box.Width <= 0)
            return;
        Value = Min + (Max - Min) * at.X / Box.Width;
        if (Value != before)
            Changed?.Invoke(Value);
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, Max > Min ? (Value - Min) / (Max - Min) : 0, State);
}
