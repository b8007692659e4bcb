using System.Numerics;

namespace Vardholm.Engine;

/// <summary>Brings what the pointer does to the control below it.</summary>
sealed class Hand(Canvas canvas)
{
    Control? hovered,
        pressed;

    public void Step(Input input, Clock clock)
    {
        var under = Enclosing<Control>(canvas.Hit(input.Pointer));
        if (hovered != under)
        {
            hovered?.Hover(false);
            hovered = under;
            hovered?.Hover(true);
        }
        if (input.Pressed && under is { Answers: true } && canvas.Allows(under))
            pressed = under;
        if (pressed == null || !Matrix3x2.Invert(pressed.OnWindow, out var back))
            return;
        var at = Vector2.Transform(input.Pointer, back);
        pressed.Touch(true, at, inside: under == pressed);
        if (!input.Released)
            return;
        var released = pressed;
        pressed = null;
        released.Touch(false, at, inside: under == released);
    }

    static T? Enclosing<T>(Widget? widget)
        where T : Widget
    {
        while (widget != null && widget is not T)
            widget = widget.Parent as Widget;
        return (T?)widget;
    }
}
