namespace Vardholm.Client;

/// <summary>Leads a button from one state to the next: the press is quicker than the release, and the glow of the hover fades in.</summary>
sealed class Feel : Component
{
    State before,
        now;
    double start;

    public Feel() => Enabled = false;

    /// <summary>Told in every frame in which the look changes.</summary>
    public required Action Changes { get; init; }

    double Length =>
        now == State.Pressed ? .06
        : before == State.Pressed ? .12
        : .1;

    /// <summary>How much of the new state is seen.</summary>
    public float Share => Enabled ? Ease.OutSine((float)Math.Clamp((Scene.Clock.Now - start) / Length, 0, 1)) : 1;

    public State Before => before;

    public void Turn(State state)
    {
        if (now == state)
            return;
        (before, now, start) = (now, state, Scene.Clock.Now);
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        Changes();
        if (Scene.Clock.Now >= start + Length)
            Enabled = false;
    }

    protected override void OnDisable() => Changes();
}
