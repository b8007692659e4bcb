namespace Vardholm.Client;

/// <summary>The light behind an achievement, whose size a clip drives.</summary>
public sealed class ShaderBGAch : Component
{
    public RayLight? image;
    public float size;

    protected override void OnCreate()
    {
        image ??= (RayLight)Node;
        Refresh();
    }

    public void Refresh()
    {
        size = 0;
        OnUpdate();
    }

    protected override void OnUpdate() => image?.Set("_Size", size);
}
