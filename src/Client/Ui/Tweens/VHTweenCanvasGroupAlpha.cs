namespace Vardholm.Client;

/// <summary>Fades its widget with all that is on it.</summary>
public sealed class VHTweenCanvasGroupAlpha : VHTweenPlayer
{
    public float startAlpha,
        finalAlpha = 1;

    protected override void Apply(float value) => Widget.Opacity = startAlpha + (finalAlpha - startAlpha) * Math.Clamp(value, 0, 1);

    protected override void End() => Widget.Opacity = finalAlpha;
}
