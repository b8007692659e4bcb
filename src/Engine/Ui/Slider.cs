using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>A value that is dragged, or moved in small steps by the wheel and the arrow keys.</summary>
public class Slider : Control, IWheel
{
    const float Steps = 10;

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

    float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    protected internal override bool Grabs => true;

    /// <summary>The knob is as broad as the slider is high, and reaches beyond an end by half.</summary>
    protected override bool Covers(Vector2 at) =>
        base.Covers(at) || at.Y >= 0 && at.Y < Box.Height && Math.Abs(at.X - Box.Width * Share) < Box.Height / 2;

    protected override void Press(Vector2 at) => Drag(at);

    protected override void Drag(Vector2 at)
    {
        if (Box.Width > 0)
            Choose(Min + (Max - Min) * at.X / Box.Width);
    }

    public bool Wheel(int notches)
    {
        float step = (Max - Min) / Steps;
        Choose(Value + notches * (Whole ? MathF.Max(1, MathF.Round(step)) : step));
        return Answers;
    }

    void Choose(float value)
    {
        float before = Value;
        if (!Answers)
            return;
        Value = value;
        if (Value != before)
            Changed?.Invoke(Value);
    }

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, Share, State);
}
