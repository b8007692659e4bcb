namespace Vardholm.Engine;

/// <summary>Where a child of a Stack stands, as shares of the free room. Fill, the default, takes all of it.</summary>
public readonly record struct Anchor(float X, float Y, bool Keeps = true)
{
    public static readonly Anchor Fill = default,
        Centre = new(.5f, .5f),
        Top = new(.5f, 0),
        Bottom = new(.5f, 1),
        Left = new(0, .5f),
        Right = new(1, .5f),
        TopLeft = new(0, 0),
        TopRight = new(1, 0),
        BottomLeft = new(0, 1),
        BottomRight = new(1, 1);
}
