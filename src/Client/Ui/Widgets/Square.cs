using System.Numerics;

namespace Vardholm.Client;

/// <summary>A picture as high as it is wide.</summary>
public abstract class Square : Widget
{
    public float Size
    {
        get;
        set => Set(ref field, value);
    }

    protected override Vector2 Content(float room) => new(Size);
}
