namespace Vardholm.Client;

/// <summary>A ring that fills for a second and empties for the next.</summary>
public sealed class LoadingSignAnimation : Component
{
    public Picture? myImage;

    protected override void OnCreate() => myImage ??= (Picture)Node;

    protected override void OnUpdate() => Step(myImage!, Scene.Clock.Delta);

    /// <summary>The direction turns at either end, so that the gap seems to run round.</summary>
    internal static void Step(Picture ring, float seconds)
    {
        bool fills = ring.FillFrom == FillFrom.Clockwise;
        ring.Fill = Math.Clamp(ring.Fill + (fills ? seconds : -seconds), 0, 1);
        if (ring.Fill >= 1)
            ring.FillFrom = FillFrom.Anticlockwise;
        else if (ring.Fill <= 0)
            ring.FillFrom = FillFrom.Clockwise;
    }
}
