using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Text that the player writes. The rim is golden with the caret, and red while the text will not do.</summary>
public class Field : TextField
{
    [SetsRequiredMembers]
    public Field()
    {
        Height = 70;
        Style = Theme.Strong;
        HintColor = new(0xff8b6a45);
        Look = Paint;
    }

    public bool Wrong
    {
        get;
        set => Set(ref field, value);
    }

    void Paint(SKCanvas c, Vector2 size, State state)
    {
        var r = SKRect.Create(size.X, size.Y);
        Frames.Well(c, r, 12, false);
        if (Wrong || state == State.Focused)
        {
            var edge = Wrong ? Theme.Red : Theme.Gold;
            Brush.Line(c, Brush.Grow(r, 1), 12, 4, edge.Mid, edge.Dark);
        }
    }
}
