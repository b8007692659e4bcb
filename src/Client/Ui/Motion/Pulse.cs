namespace Vardholm.Client;

/// <summary>
/// Draws the eye to a free gift: one slow beat every four seconds, for a minute at most. Only one thing on the screen pulses.
/// </summary>
public sealed class Pulse : DestroyByTime
{
    const float Every = 4,
        Beat = .8f;
    static Pulse? only;

    public Pulse() => timeBeforeDestroy = 60;

    protected override void OnDisable()
    {
        ((Widget)Node).Scale = 1;
        if (only == this)
            only = null;
    }

    protected override void OnUpdate()
    {
        Move();
        base.OnUpdate();
    }

    void Move()
    {
        if (only is not { Alive: true } || only.Node.Scene != Scene)
            only = this;
        if (only != this)
            return;
        float t = (float)(Scene.Clock.Now % Every) / Beat;
        ((Widget)Node).Scale = t >= 1 ? 1 : 1 + .04f * MathF.Sin(MathF.PI * Ease.InOutSine(t));
    }
}
