namespace Vardholm.Client;

/// <summary>The same ring as <see cref="LoadingSignAnimation"/>, which starts empty each time it is shown.</summary>
public sealed class RadialLoadingEffect : Component
{
    public Picture? image;
    public bool isPlaying;

    protected override void OnEnable()
    {
        image ??= (Picture)Node;
        (image.Fill, image.FillFrom, isPlaying) = (0, FillFrom.Clockwise, true);
    }

    protected override void OnUpdate()
    {
        if (isPlaying)
            LoadingSignAnimation.Step(image!, Scene.Clock.Delta);
    }
}
