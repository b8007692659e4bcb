namespace Vardholm.Client;

/// <summary>
/// Steps a value along a curve, once each time it is launched. What the scene has set hears every run; what a launch brings hears that run only.
/// </summary>
public sealed class FeedBackEffect : Component
{
    public bool isPlaying;
    public float effectDuration = .4f,
        value;
    public Curve curve = Curve.EaseInOut;
    public Action<float>? onValueChage;
    public Action? onFinished;
    Action<float>? valueOfThisRun;
    Action? endOfThisRun;
    double effectStart;

    public void LaunchAction(Action<float>? onValueChange, Action? onFinished)
    {
        valueOfThisRun += onValueChange;
        endOfThisRun += onFinished;
        LaunchAction();
    }

    public void LaunchAction() => (isPlaying, effectStart, value) = (true, Scene.Clock.Game, curve[0]);

    protected override void OnUpdate()
    {
        if (!isPlaying)
            return;
        double passed = Scene.Clock.Game - effectStart;
        value = curve[(float)(passed / effectDuration)];
        if (passed <= effectDuration)
        {
            onValueChage?.Invoke(value);
            valueOfThisRun?.Invoke(value);
            return;
        }
        isPlaying = false;
        var end = endOfThisRun;
        (valueOfThisRun, endOfThisRun) = (null, null); // first: an end may launch the next run
        onFinished?.Invoke();
        end?.Invoke();
    }
}
