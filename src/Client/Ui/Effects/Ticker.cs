namespace Vardholm.Client;

/// <summary>On a label that counts down: says its text anew each second while it is seen.</summary>
public sealed class Ticker(Func<string> says) : Component
{
    double next;

    protected override void OnEnable() => Say();

    protected override void OnUpdate()
    {
        if (Scene.Clock.Now >= next)
            Say();
    }

    void Say()
    {
        next = Scene.Clock.Now + 1;
        ((Label)Node).Text = says();
    }
}
