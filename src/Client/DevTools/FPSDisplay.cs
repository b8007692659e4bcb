namespace Vardholm.Client;

/// <summary>How long a frame takes, smoothed, in the upper left corner.</summary>
public sealed class FPSDisplay : Component
{
    readonly Label text = new() { Name = "FrameTime", Style = Theme.OnMap.At(30) };
    double deltaTime,
        last;

    public Widget Layout() =>
        new Stack
        {
            Active = false,
            Anchor = Anchor.TopLeft,
            Components = [this],
            Children = [text],
        };

    protected override void OnEnable() => last = Scene.Clock.Now;

    protected override void OnUpdate()
    {
        deltaTime += (Scene.Clock.Now - last - deltaTime) * .1;
        last = Scene.Clock.Now;
        text.Text = FormattableString.Invariant($"{deltaTime * 1000:0.0} ms ({(deltaTime > 0 ? 1 / deltaTime : 0):0.} fps)");
    }
}
