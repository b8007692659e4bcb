using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One blink: the field that will not do, the slot that is still empty. A curve that returns to 0 leaves the usual colour.</summary>
public sealed class VHTweenColorBlink : Component
{
    public SKColor classicColor = SKColors.White,
        blinkColor = SKColors.White;
    public Curve curve = new(new Curve.Key(0, 0), new Curve.Key(.5f, 1), new Curve.Key(1, 0));
    public float duration = .4f;
    public ITinted? imageToColorise;
    public bool isRunning;

    public void LaunchAnim()
    {
        if (isRunning)
            return;
        isRunning = true;
        VHTweenManager.AddTween(curve, duration, OnUpdate, OnComplete);
    }

    public void OnUpdate(float value) => imageToColorise?.Tint = VHTweenColor.Between(classicColor, blinkColor, value);

    public void OnComplete(float value)
    {
        OnUpdate(value);
        isRunning = false;
    }
}
