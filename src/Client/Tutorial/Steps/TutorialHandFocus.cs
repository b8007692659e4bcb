/*
 * Moves a hand picture to show a gesture or a tap. SetPositions and SetClickPosition store the
 * places and the duration, then Show starts the clock; from there OnUpdate works out the whole
 * pose anew from the time since then. A speed of 0 stands for tapping, anything above for sliding,
 * and both ways end in Point, which puts the fingertip on the target.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The hand that shows what to do: it slides along a gesture, or taps.</summary>
public sealed class TutorialHandFocus : Component
{
    const float Size = 150;
    const double Press = .15,
        Lift = .2,
        Rest = .8;

    readonly Panel hand = new()
    {
        Name = "TutorialHand",
        Width = Size,
        Height = Size,
        Anchor = Anchor.TopLeft,
        Active = false,
        Children = [new Icon("hand", Size)],
    };
    Vector2 initialPosition,
        finalPosition;
    float speed;
    double begin;

    public Widget Layout()
    {
        hand.Add(this);
        return hand;
    }

    public void Hide() => hand.Active = false;

    /// <summary>Slides there and back within so many seconds.</summary>
    public void SetPositions(Vector2 start, Vector2 end, float seconds, float delay)
    {
        (initialPosition, finalPosition, speed) = (start, end, seconds);
        Show(delay);
    }

    /// <summary>Taps on a place.</summary>
    public void SetClickPosition(Vector2 at)
    {
        (initialPosition, finalPosition, speed) = (at, at, 0);
        Show(0);
    }

    /// <summary>The place itself has moved.</summary>
    public void Follow(Vector2 at)
    {
        // Only a tap follows; a gesture keeps both its places.
        if (speed == 0)
            initialPosition = at;
    }

    void Show(float delay)
    {
        // With a delay this lies in the future, so time in Pose is negative at first: opacity
        // stays 0 and the movement waits at its start.
        begin = Scene.Clock.Game + delay;
        hand.Active = true;
        Pose();
    }

    protected override void OnUpdate() => Pose();

    void Pose()
    {
        double time = Scene.Clock.Game - begin;
        hand.Opacity = (float)Math.Clamp(time / .35, 0, 1);
        // With 2 seconds, 2.5 seconds after the start give .25 of the way, which Slide turns into
        // half the distance before easing.
        if (speed > 0)
            Slide((float)(Math.Max(0, time) % speed / speed));
        else
            Tap((float)Pressure(Math.Max(0, time) % (2 * (Press + Lift) + Rest)));
    }

    /// <param name="way">0 to 1: there and back.</param>
    void Slide(float way) => Point(Vector2.Lerp(initialPosition, finalPosition, Ease.InOutSine(1 - MathF.Abs(1 - 2 * way))));

    void Tap(float pressure)
    {
        Point(initialPosition);
        hand.Scale = 1 - .1f * pressure;
        // Point has just set the turn afresh, so this does not add up from frame to frame.
        hand.Turn -= 10 * pressure;
    }

    /// <summary>Comes from where there is room for it.</summary>
    void Point(Vector2 tip)
    {
        const float Lean = 48,
            Reach = 88;
        var room = hand.Canvas!.Box;
        float turn = tip.Y + Size > room.Height ? 180 - Lean : Lean;
        // The centre lies 88 from the tip, normally to the lower right (-48 degrees). Near the
        // right edge it changes to the left, near the bottom to above.
        hand.Turn = tip.X + Size > room.Width ? turn : -turn;
        var (sin, cos) = MathF.SinCos(hand.Turn * MathF.PI / 180);
        hand.Move = tip - new Vector2(Size / 2) - Reach * new Vector2(sin, -cos);
    }

    /// <summary>Twice, then a rest.</summary>
    static double Pressure(double time)
    {
        const double Once = Press + Lift;
        // One press lasts .35 seconds. From .7 on the time stays at Once, which gives a pressure
        // of 0 for the rest.
        time = time < 2 * Once ? time % Once : Once;
        return time < Press ? time / Press : (Once - time) / Lift;
    }
}
