/*
 * Enlarges a widget at once and lets it shrink back when a bus event brings a new value. Action
 * compares the payload with the last one and sets the end time; OnUpdate derives the scale from
 * the time left.
 */
namespace Vardholm.Client;

/// <summary>Pulses its target when the value of a bus event changes, or only when it grows.</summary>
public sealed class UIFeedBackText : Component
{
    public enum Comparaison
    {
        DIFFERENT,
        GREATER,
    }

    public string eventListen = "";
    public float effectDuration = .3f,
        size = 1.25f;
    public Widget? target;
    public Comparaison compare;
    public bool isPlaying;
    double endTime;
    string? lastValue;

    protected override void OnEnable() => UIEventManager.StartListening(eventListen, Action, WhileShown);

    public void Action(string value)
    {
        if (value == lastValue)
            return;
        // Compares with the previous value, so lastValue is replaced only afterwards. Under
        // DIFFERENT the first value pulses too; a change during a pulse starts it afresh.
        if (compare == Comparaison.DIFFERENT || Grown(value))
            (isPlaying, endTime) = (true, Scene.Clock.Game + effectDuration);
        lastValue = value;
    }

    /// <summary>The first value has nothing to be greater than.</summary>
    bool Grown(string value) => NumberFormat.TryParse(lastValue, out double before) && NumberFormat.TryParse(value, out double now) && now > before;

    protected override void OnUpdate()
    {
        if (!isPlaying)
            return;
        // Runs from 0 to 1: with size 1.25 the scale is 1.125 halfway, and exactly 1 once the time
        // is up.
        float share = Math.Clamp(1 - (float)(endTime - Scene.Clock.Game) / effectDuration, 0, 1);
        isPlaying = Scene.Clock.Game < endTime;
        target?.Scale = isPlaying ? size + (1 - size) * share : 1;
    }
}
