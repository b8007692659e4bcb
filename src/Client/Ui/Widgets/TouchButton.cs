using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A button that can be felt: its ground blends from one state to the next, its content sinks, and it sounds.</summary>
public abstract class TouchButton : Button
{
    Feel? feel;

    /// <summary>The effect of a click. None where the click opens something that has a sound of its own.</summary>
    public string Sound { get; set; } = Sounds.EachTapButton;

    /// <summary>Grey, but a click still tells why.</summary>
    public bool Blocked
    {
        get;
        set => Set(ref field, value);
    }

    State Seen => Blocked ? State.Disabled : State;

    /// <summary>Paints the ground for a state.</summary>
    protected abstract void Ground(SKCanvas c, Vector2 size, State state, byte alpha);

    protected override void StateChanged()
    {
        if (feel == null)
            Add(feel = new Feel { Changes = Repaint });
        feel.Turn(Seen);
    }

    protected override void Release(Vector2 at, bool inside)
    {
        if (inside && Answers && Clicked != null && Sound != "")
            UIEventManager.TriggerEvent(Events.AUDIO_FX, Sound);
        base.Release(at, inside);
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        float share = feel?.Share ?? 1,
            down = State == State.Pressed ? share : 0;
        if (share < 1)
        {
            Ground(c, size, feel!.Before, 255);
            down += feel.Before == State.Pressed ? 1 - share : 0;
        }
        if (share > 0)
            Ground(c, size, Seen, (byte)(255 * share));
        c.Translate(0, Sink * down);
    }
}
