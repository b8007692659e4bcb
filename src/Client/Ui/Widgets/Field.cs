using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Text that the player writes. The rim is golden with the caret, and red while the text will not do.</summary>
public class Field : TextField, ITinted
{
    readonly VHTweenColorBlink feedback = new() { blinkColor = new(0xffff9d88) };

    [SetsRequiredMembers]
    public Field()
    {
        Height = 70;
        Style = Theme.Strong;
        HintColor = new(0xff8b6a45);
        Look = Paint;
        feedback.imageToColorise = this;
        Add(feedback);
    }

    /// <summary>Of the paper.</summary>
    public SKColor Tint
    {
        get;
        set => Set(ref field, value);
    } = SKColors.White;

    public bool Wrong
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>What was written will not do: the player may write it anew.</summary>
    public void Refuses()
    {
        this.Shakes();
        feedback.LaunchAnim();
        Focus();
    }

    void Paint(SKCanvas c, Vector2 size, State state)
    {
        var r = SKRect.Create(size.X, size.Y);
        Frames.Well(c, r, 12, false);
        if (Tint != SKColors.White)
            Brush.Fill(c, r, 12, Tint.WithAlpha(150));
        if (Wrong || state == State.Focused)
        {
            var edge = Wrong ? Theme.Red : Theme.Gold;
            Brush.Line(c, r.Grown(1), 12, 4, edge.Mid, edge.Dark);
        }
    }
}
