using System.Numerics;

namespace Vardholm.Engine;

/// <summary>What answers to the pointer. The canvas tells it what the hand does; points are in the control's own units.</summary>
public abstract class Control : Stack
{
    bool hover,
        pressed;

    /// <summary>For pictures of all states: how it is to be seen, whatever the pointer does.</summary>
    public State? Posing
    {
        get;
        set => Set(ref field, value);
    }

    public State State =>
        Posing is { } posing ? posing
        : !Answers ? State.Disabled
        : pressed ? State.Pressed
        : hover ? State.Hover
        : State.Normal;

    protected override bool Solid => true;

    /// <summary>The pointer came, went, pressed or released.</summary>
    protected virtual void StateChanged() { }

    protected virtual void Press(Vector2 at) { }

    protected virtual void Drag(Vector2 at) { }

    /// <summary>Inside: the release met the control too, and no list was scrolled meanwhile.</summary>
    protected virtual void Release(Vector2 at, bool inside) { }

    /// <summary>Keeps the pointer for itself: a list around it does not scroll.</summary>
    protected internal virtual bool Grabs => false;

    /// <summary>It may be made anew by each click, and the next one is meant for it all the same.</summary>
    public bool TakesDoubleClicks { get; init; }

    /// <summary>The pointer is over it, whether it answers or not.</summary>
    public bool Hovered => hover;

    internal void Hover(bool on)
    {
        if (hover == on)
            return;
        hover = on;
        Show();
    }

    /// <summary>A click may have destroyed the control: nobody sees it any more.</summary>
    void Show()
    {
        if (Scene == null)
            return;
        Repaint();
        StateChanged();
    }

    internal void Touch(bool down, Vector2 at, bool inside)
    {
        if (pressed != down)
        {
            pressed = down;
            Show();
            if (down)
                Press(at);
            else
                Release(at, inside);
        }
        else if (down)
            Drag(at);
    }
}
