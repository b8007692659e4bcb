using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>How a control is to be seen.</summary>
public enum State
{
    Normal,
    Hover,
    Pressed,
    Disabled,

    /// <summary>A text field that has the caret.</summary>
    Focused,
}

/// <summary>Paints the ground of a panel or a control of any size. Made only by the game's theme.</summary>
public delegate void Painter(SKCanvas canvas, Vector2 size, State state);

/// <summary>Paints a switch or a slider; the value goes from 0 to 1.</summary>
public delegate void ValuePainter(SKCanvas canvas, Vector2 size, float value, State state);
