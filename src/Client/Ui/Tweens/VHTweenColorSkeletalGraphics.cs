namespace Vardholm.Client;

/// <summary>Leads an animated figure from one colour to another. It hears its event only once the figure has been shown.</summary>
public sealed class VHTweenColorSkeletalGraphics : VHTweenColor
{
    protected override void OnSetUp() { }

    protected override void OnCreate() => Initialization();
}
