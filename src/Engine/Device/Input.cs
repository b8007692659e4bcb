using System.Numerics;

namespace Vardholm.Engine;

/// <summary>What the hand did in this frame. The window fills it; a test sets it.</summary>
public sealed class Input
{
    /// <summary>In window pixels, Y down.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>The left button went down in this frame.</summary>
    public bool Pressed { get; set; }
    public bool Down { get; set; }
    public bool Released { get; set; }
    public float Wheel { get; set; }

    /// <summary>The right button is held.</summary>
    public bool RightDown { get; set; }

    /// <summary>Escape went down in this frame. Every consumer reads it for itself.</summary>
    public bool Back { get; set; }

    /// <summary>Text of this frame, for the text field with the caret.</summary>
    public string Typed { get; set; } = "";

    /// <summary>Editing keys that went down in this frame, or repeat.</summary>
    public List<Key> Keys { get; } = [];

    /// <summary>How many letters of this frame came after its last editing key.</summary>
    public int TypedLate { get; set; }

    /// <summary>Held down: an arrow key selects.</summary>
    public bool Shift { get; set; }

    /// <summary>When the hand last did anything, on the engine's clock.</summary>
    public double LastUse { get; private set; }

    Vector2 pointerBefore;

    internal void Next(double now)
    {
        if (Pointer != pointerBefore || Pressed || Down || RightDown || Back || Wheel != 0 || Typed != "" || Keys.Count > 0)
            (LastUse, pointerBefore) = (now, Pointer);
        Pressed = Released = Back = false;
        Wheel = 0;
        (Typed, TypedLate) = ("", 0);
        Keys.Clear();
    }
}
