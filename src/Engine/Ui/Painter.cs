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
}

/// <summary>Paints the ground of a panel or a button of any size. Made only by the game's theme.</summary>
public delegate void Painter(SKCanvas canvas, Vector2 size, State state);
