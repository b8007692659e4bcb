/*
 * Plays a fade and a move on one widget, with one pair of settings for opening and another for
 * closing. A bus event or a direct call puts the pair into two shared fields, and CreateAnim then
 * hands the manager one tween for each setting that is not null. The update and finish callbacks
 * read those fields when they run, so a tween left over from the earlier play also works towards
 * the newer settings.
 */
namespace Vardholm.Client;

/// <summary>
/// Opens and closes a panel on two bus events, by a fade and a move each. A close that begins while the panel still opens takes over:
/// the panel ends in the state of the last play.
/// </summary>
public sealed class VHPanelAnimation : Component
{
    public string openEvent = "",
        closeEvent = "";
    public VHTweenPositionSO? OpenPostitionTween,
        ClosePositionTween;
    public VHTweenAlphaSO? OpenAlphaTween,
        CloseAlphaTween;
    bool initialized;
    VHTweenPositionSO? posTween;
    VHTweenAlphaSO? alphaTween;

    Widget Widget => (Widget)Node;

    protected override void OnSetUp() => Initialization();

    public void Initialization()
    {
        if (initialized)
            return;
        // Set before listening, so that later calls, such as the one in CreateAnim, do not
        // subscribe a second time.
        initialized = true;
        UIEventManager.StartListening(openEvent, OpenAnim, Life);
        UIEventManager.StartListening(closeEvent, CloseAnim, Life);
    }

    public void OpenAnim(string payload = "")
    {
        (posTween, alphaTween) = (OpenPostitionTween, OpenAlphaTween);
        CreateAnim();
    }

    public void CloseAnim(string payload = "")
    {
        (posTween, alphaTween) = (ClosePositionTween, CloseAlphaTween);
        CreateAnim();
    }

    public void CreateAnim()
    {
        Initialization();
        if (alphaTween is { } alpha)
        {
            VHTweenManager.AddTween(alpha.curve, alpha.duration, UpdateAlpha, FinishAlpha);
            // The manager calls back only in its late update, so the start value is applied here
            // before the node may be shown.
            UpdateAlpha(alpha.curve[0]);
            if (alpha.activateAtStart)
                Node.Active = true;
        }
        if (posTween is { } pos)
        {
            VHTweenManager.AddTween(pos.curve, pos.duration, UpdatePos, FinishPos);
            UpdatePos(pos.curve[0]);
            if (pos.activateAtStart)
                Node.Active = true;
        }
    }

    public void UpdateAlpha(float value)
    {
        // The share is clamped, so a curve that overshoots to 1.2 on a fade from 0 to 1 still
        // gives 1.
        if (Alive && alphaTween is { } a)
            Widget.Opacity = a.startAlpha + (a.finalAlpha - a.startAlpha) * Math.Clamp(value, 0, 1);
    }

    public void UpdatePos(float value)
    {
        // Not clamped: from y 40 to 0, a value of 1.1 gives -4, so the panel can shoot over.
        if (Alive && posTween is { } p)
            Widget.Move = VHTweenTranslate.Between(p.basePosition, p.finalPosition, value);
    }

    public void FinishAlpha(float value)
    {
        // The manager holds the callback and may call it after the widget has gone.
        if (!Alive || alphaTween is not { } a)
            return;
        Widget.Opacity = a.finalAlpha;
        // Fade and move end separately: with .2 and .4 seconds, this flag on the fade hides the
        // node while the move still runs.
        if (a.desactivateAtFinished)
            Node.Active = false;
    }

    public void FinishPos(float value)
    {
        if (!Alive || posTween is not { } p)
            return;
        // Equal ends with share 0 give the final place exactly, whatever the curve ends on.
        Widget.Move = VHTweenTranslate.Between(p.finalPosition, p.finalPosition, 0);
        if (p.desactivateAtFinished)
            Node.Active = false;
    }
}
