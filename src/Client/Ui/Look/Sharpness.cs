namespace Vardholm.Client;

/// <summary>Sits on the canvas and has everything painted as the theme wants it, for the pixels of the window.</summary>
public sealed class Sharpness : Component
{
    protected override void OnSetUp() => OnLateUpdate();

    protected override void OnLateUpdate() => Theme.PixelScale = ((Canvas)Node).Density;
}
