using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public class Button : Control
{
    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Of several it is the one that counts.</summary>
    public virtual bool Chosen
    {
        get;
        set => Set(ref field, value);
    }

    public Action? Clicked { get; set; }

    /// <summary>Told true on the press and false on the release, for what goes on while the button is held.</summary>
    public Action<bool>? Held { get; set; }

    /// <summary>How far the content goes down with the button.</summary>
    public float Sink { get; set; }

    /// <summary>What a click does, from code: the back key, a test.</summary>
    public void Click()
    {
        if (Answers)
            Clicked?.Invoke();
    }

    protected override void Press(Vector2 at) => Held?.Invoke(true);

    protected override void Release(Vector2 at, bool inside)
    {
        Held?.Invoke(false);
        if (inside)
            Click();
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Look?.Invoke(c, size, State);
        if (State == State.Pressed)
            c.Translate(0, Sink);
    }
}
