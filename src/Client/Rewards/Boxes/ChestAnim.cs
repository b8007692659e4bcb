/*
 * Moves one box through named clips that all write to the same CofferView. Show resets it, lets it
 * fall and queues the idle clip in a loop; the treasury panel then plays Rattle while it waits for
 * the answer, Burst to open the lid and Leave to fade the box out. Leave ends with opacity 0, so
 * the next box has to come in through Show.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The box on the dais: it falls into place, breathes, rattles and bursts open.</summary>
public sealed class ChestAnim : ClipPlayer
{
    public const string Arrived = "arrived",
        Idle = "idle",
        Rattle = "rattle",
        Burst = "open",
        Leave = "leave";

    readonly CofferView box;
    readonly Sparks stars;
    readonly Panel flash;

    public ChestAnim(CofferView box, Sparks stars, Panel flash)
    {
        (this.box, this.stars, this.flash) = (box, stars, flash);
        box.Add(this);
        Clips = new()
        {
            [Arrived] = _ => Animate(.4, Ease.Linear, Fall),
            [Idle] = async _ =>
            {
                // The sine goes 0, 1, 0 over the clip, so the scale runs 1, 1.015, 1 and the loop
                // joins without a jump.
                await Animate(.9, Ease.InOutSine, t => box.Scale = 1 + .015f * MathF.Sin(MathF.PI * t));
                await Seconds(2.1);
            },
            [Rattle] = _ => Animate(.25, Ease.Linear, Shake),
            [Burst] = _ => Open(),
            [Leave] = async _ =>
            {
                await Animate(.2, Ease.InSine, t => box.Opacity = 1 - t);
                Hide();
            },
        };
    }

    /// <summary>Another box stands there now, closed.</summary>
    public void Show(Coffer look)
    {
        (box.Kind, box.Open, box.Opacity, box.Scale, box.Active) = (look, 0, 1, 1, true);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTapButton);
        Play(Arrived);
        Queue(Idle, true);
    }

    public void Hide() => box.Active = false;

    /// <summary>Down from above, with one small bounce.</summary>
    void Fall(float t) => box.Move = new(0, t < .6f ? -60 * (1 - Ease.InCubic(t / .6f)) : -12 * MathF.Sin(MathF.PI * (t - .6f) / .4f));

    void Shake(float t)
    {
        // The lid lifts a little only in the middle of the shake.
        box.Open = t is > .2f and < .8f ? .07f : 0;
        // Three full swings of 6 to each side. At t = 1 the offset is set to exactly zero, where
        // the sine would leave a rounding remainder.
        box.Move = t < 1 ? new Vector2(6 * MathF.Sin(t * MathF.Tau * 3), 0) : default;
    }

    async Task Open()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, "SmallChestOpenEpic");
        if (box.Kind.Great)
            UIEventManager.TriggerEvent(Events.ShakeShakeShake, ".03");
        stars.Burst(60);
        flash.Opacity = .8f;
        await NextFrame();
        await NextFrame();
        flash.Opacity = 0;
        // OutBack overshoots 1 before it settles; the clamp keeps the lid from opening further
        // than fully.
        await Animate(.25, Ease.OutBack, t => box.Open = Math.Clamp(t, 0, 1));
    }
}
