using System.Numerics;

namespace Vardholm.Engine;

/// <summary>Brings what the pointer does to the control below it, or to the list around that.</summary>
sealed class Hand(Canvas canvas)
{
    /// <summary>In canvas units: a hand is never quite still.</summary>
    const float DragStart = 12,
        WheelStep = 160;

    /// <summary>Seconds for which a list that was let go would keep its speed.</summary>
    const float Throw = .22f;

    /// <summary>Seconds within which a second click is still meant for what the first one met.</summary>
    const double DoubleClick = .5;

    Control? hovered,
        pressed,
        met;
    Scroll? dragged,
        barOf,
        gliding;
    Widget? touched;
    Vector2 start,
        last,
        metWhere;
    float speed,
        turned; // a touchpad tells parts of a notch
    double now,
        metAt = double.NegativeInfinity;

    /// <summary>The last press was the rest of a double click, in whose place the first half has brought something new.</summary>
    public bool HasSparedPress { get; private set; }

    public void Step(Input input, double time)
    {
        double passed = time - now;
        now = time;
        var at = input.Pointer / canvas.Density;
        var hit = canvas.Hit(input.Pointer);
        var under = Enclosing<Control>(hit);
        if (hovered != under)
        {
            if (hovered is { Scene: not null })
                hovered.Hover(false);
            hovered = under;
            hovered?.Hover(true);
        }
        if (input.Pressed)
            Press(hit, under, at, input.Pointer);
        if (touched != null)
            Drag(at, input.Pointer, passed);
        pressed?.Touch(true, Own(pressed, input.Pointer), under == pressed);
        if (input.Released)
            Release(under, input.Pointer);
        if (input.Wheel != 0)
            Turn(hit, input.Wheel);
        if (gliding?.Glide(passed) == false)
            gliding = null;
        last = at;
    }

    void Press(Widget? hit, Control? under, Vector2 at, Vector2 pointer)
    {
        HasSparedPress = under?.TakesDoubleClicks != true && IsMeantForAnother(at);
        if (HasSparedPress && under != null)
            return;
        bool counts = (under ?? hit) is not { } widget || widget.Answers && canvas.Allows(widget);
        if (!HasSparedPress && counts) // else it did nothing, and can be made again at once
            (met, metAt, metWhere) = (under, now, at);
        (touched, start, last, speed, gliding) = (hit, at, at, 0, null);
        if (hit is Scroll bar && bar.OnBar(Own(bar, pointer)))
        {
            barOf = bar;
            bar.GrabBar(Own(bar, pointer));
        }
        else if (counts)
            pressed = under;
        canvas.Caret = pressed as TextField;
    }

    bool IsMeantForAnother(Vector2 at) =>
        now - metAt < DoubleClick && (at - metWhere).Length() < DragStart && Enclosing<Control>(canvas.Hit(metWhere * canvas.Density)) != met;

    void Drag(Vector2 at, Vector2 pointer, double passed)
    {
        if (barOf != null)
        {
            barOf.DragBar(Own(barOf, pointer));
            return;
        }
        var way = at - start;
        if (dragged == null && way.Length() > DragStart && pressed is not { Grabs: true })
        {
            dragged = Around(touched, s => s.End > 0 && s.Sideways == MathF.Abs(way.X) > MathF.Abs(way.Y));
            if (dragged != null)
            {
                LetGo(pointer, false);
                metAt = double.NegativeInfinity; // what comes under the hand now, the player has brought there himself
            }
        }
        if (dragged == null)
            return;
        float step = dragged.Sideways ? last.X - at.X : last.Y - at.Y;
        dragged.ByHand(dragged.Position + step);
        if (passed > 0)
            speed += (step / (float)passed - speed) * .4f;
    }

    void Release(Control? under, Vector2 pointer)
    {
        LetGo(pointer, under == pressed);
        barOf?.LetGo();
        dragged?.GlideBy(speed * Throw);
        gliding = dragged ?? gliding;
        touched = dragged = barOf = null;
    }

    void LetGo(Vector2 pointer, bool inside)
    {
        var released = pressed;
        pressed = null;
        released?.Touch(false, Own(released, pointer), inside);
    }

    /// <summary>The innermost that answers has it.</summary>
    void Turn(Widget? hit, float wheel)
    {
        float way = -wheel * WheelStep;
        turned = turned * wheel < 0 ? wheel : turned + wheel;
        int notches = (int)turned;
        turned -= notches;
        for (var widget = hit; widget != null; widget = widget.Parent as Widget)
            if (widget is Scroll list && list.CanMove(way))
            {
                (gliding, metAt) = (list, double.NegativeInfinity);
                list.GlideBy(way);
                return;
            }
            else if (widget is IWheel other && (notches == 0 || other.Wheel(notches)))
                return;
    }

    static Scroll? Around(Widget? widget, Func<Scroll, bool> fits)
    {
        for (var list = Enclosing<Scroll>(widget); list != null; list = Enclosing<Scroll>(list.Parent as Widget))
            if (fits(list))
                return list;
        return null;
    }

    static T? Enclosing<T>(Widget? widget)
        where T : Widget
    {
        while (widget != null && widget is not T)
            widget = widget.Parent as Widget;
        return (T?)widget;
    }

    /// <summary>A point of the window in a widget's own units.</summary>
    static Vector2 Own(Widget widget, Vector2 pointer) =>
        Matrix3x2.Invert(widget.OnWindow, out var back) ? Vector2.Transform(pointer, back) : default;
}
