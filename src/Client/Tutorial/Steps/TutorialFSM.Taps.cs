using System.Numerics;

namespace Vardholm.Client;

/// <summary>While a lesson runs its cover takes every touch. Only what the step asks for is passed on.</summary>
partial class TutorialFSM
{
    const float minDelayBetweenButtonClicInSecond = .5f;

    /// <summary>What becomes of a tap on the map.</summary>
    public enum TutDamping
    {
        /// <summary>It goes on as usual.</summary>
        NONE,

        /// <summary>It meant the city of the step.</summary>
        MAP,

        /// <summary>Nobody else may have it.</summary>
        ALL,
    }

    /// <summary>Since the last tap that counted.</summary>
    double timeBetweenTransition;

    /// <summary>Asked for every tap as it begins.</summary>
    public TutDamping IsTutorialBlocked(Vector2 screen, Vector3 ground)
    {
        if (currentState is not { } step)
            return TutDamping.NONE;
        if (!TakesTaps(step) || !IsOnCover(screen))
            return TutDamping.ALL;
        if (step.City != TutorialStep.Special.NONE && IsOnCity(SpecialPos(step.City), screen, ground))
        {
            Complete(step);
            return TutDamping.MAP;
        }
        if (writer.isWriting)
        {
            writer.OnClick();
            if (step.GoesOnAnywhere && !IsOn(skip, screen))
                return TutDamping.ALL;
        }
        if (timeBetweenTransition >= minDelayBetweenButtonClicInSecond)
        {
            timeBetweenTransition = 0;
            if (IsOn(skip, screen))
            {
                EndRun();
                return TutDamping.ALL;
            }
            if (step.cliquables.Select(Find).OfType<Button>().FirstOrDefault(button => button.Answers && IsOn(button, screen)) is { } target)
            {
                Press(target);
                Complete(step);
                return TutDamping.NONE;
            }
        }
        if (!step.GoesOnAnywhere)
            return TutDamping.ALL;
        Complete(step);
        bool hasOnlyRead = IsOn(plate, screen) || IsOn(speech, screen);
        if (step.exit_id == "" && !hasOnlyRead && Below(screen) is { } wanted)
            Press(wanted);
        return TutDamping.NONE;
    }

    /// <summary>Whoever does at once what the last words told him need not click twice.</summary>
    Button? Below(Vector2 screen)
    {
        cover.Opacity = 0;
        var below = Utils.WidgetAt(screen);
        cover.Opacity = 1;
        return (below as Button ?? below?.Above<Button>()) is { Answers: true } button ? button : null;
    }

    /// <summary>A button that is asked for may be faster than the words about it.</summary>
    bool TakesTaps(TutorialStep step) =>
        step.exitEvent == "" && !inTransition && !isPaused && (!isChangingState || step.cliquables.Length > 0) && !step.HasToExit && cover.Active;

    /// <summary>By key, as a tap anywhere would: first the rest of what is being said, then the next. False where the lesson wants a certain tap.</summary>
    public bool GoOn()
    {
        if (currentState is not { GoesOnAnywhere: true } step || !TakesTaps(step))
            return false;
        if (writer.isWriting)
            writer.OnClick();
        else
            Complete(step);
        return true;
    }

    /// <summary>Where the step wants a tap, in window pixels; none while there is nothing to tap.</summary>
    public Vector2? Wanted =>
        currentState is not { } step || !TakesTaps(step) ? null
        : step.City != TutorialStep.Special.NONE ? new Vector2(hole.Hole.MidX, hole.Hole.MidY) * Canvas.Density
        : step.GoesOnAnywhere ? Scene.Renderer.Size / 2
        : step.cliquables.Select(Find).OfType<Button>().FirstOrDefault(button => button is { Shown: true, Answers: true })?.Centre;

    /// <summary>For developers: does what the step asks for.</summary>
    public void AutoClick()
    {
        if (currentState is not { } step || isChangingState)
            return;
        if (step.cliquables.Select(Find).OfType<Button>().FirstOrDefault() is { } target)
            Press(target);
        else if (step.City != TutorialStep.Special.NONE)
            hub.actionController.ClicOnTile(SpecialPos(step.City));
        Complete(step);
    }

    void Complete(TutorialStep step)
    {
        step.OnClick();
        focusHand.Hide();
    }

    static void Press(Button target)
    {
        if (target is TouchButton { Sound: { Length: > 0 } sound })
            UIEventManager.TriggerEvent(Events.AUDIO_FX, sound);
        target.Click();
    }

    /// <summary>Near the city itself, or in the light around it.</summary>
    bool IsOnCity(Loc city, Vector2 screen, Vector3 ground) =>
        Hex.Area(Hex.At(ground), 1).FirstOrDefault(at => hub.gameData.IsCity(at)) == city && hub.gameData.IsCity(city)
        || hole.Hole.Contains(screen.X / Canvas.Density, screen.Y / Canvas.Density);

    /// <summary>Not on something that lies over the lesson.</summary>
    bool IsOnCover(Vector2 screen)
    {
        for (Node? node = Utils.WidgetAt(screen); node != null; node = node.Parent)
            if (node == cover)
                return true;
        return false;
    }

    static bool IsOn(Widget widget, Vector2 screen)
    {
        if (!widget.Shown || !Matrix3x2.Invert(widget.OnWindow, out var back))
            return false;
        var at = Vector2.Transform(screen, back);
        return at.X >= 0 && at.Y >= 0 && at.X < widget.Box.Width && at.Y < widget.Box.Height;
    }

    /// <summary>A widget by its name, one that is to be seen first.</summary>
    Widget? Find(string name) => (Scene.Find(name) ?? Scene.Find(name, true)) as Widget;
}
