namespace Vardholm.Client;

/// <summary>A button that is held goes on by itself, faster and faster, until nothing more is possible.</summary>
/// <param name="again">False when it was not possible.</param>
public sealed class HeldRepeat(Func<bool> again) : Component
{
    /// <summary>Seconds until it begins, between the first two steps, and at most speed; and what is left of a pause after each.</summary>
    const double patience = .35,
        slow = .2,
        fast = .045,
        hastens = .9;

    bool isHeld,
        isPossible,
        hasRepeated;
    double next,
        pause;

    /// <param name="click">What a short touch does.</param>
    public static void Add(Button button, Action click, Func<bool> again)
    {
        var repeat = new HeldRepeat(again);
        button.Held = repeat.Hold;
        button.Clicked = () =>
        {
            if (!repeat.hasRepeated)
                click();
        };
        button.Add(repeat);
    }

    void Hold(bool on)
    {
        isHeld = on;
        if (on)
            (isPossible, hasRepeated, next, pause) = (true, false, Scene.Clock.Now + patience, slow);
    }

    protected override void OnUpdate()
    {
        if (!isHeld)
            hasRepeated = false; // the click that ends it is over
        else if (isPossible && Scene.Clock.Now >= next)
        {
            isPossible = again();
            hasRepeated = true;
            next = Scene.Clock.Now + pause;
            pause = Math.Max(fast, pause * hastens);
        }
    }

    protected override void OnDisable() => isHeld = hasRepeated = false;
}
