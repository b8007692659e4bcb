namespace Vardholm.Engine;

/// <summary>Where a widget stands in more room than it wants, as shares of what is free. Fill, the default, takes all of it;
/// only in a direction with a fixed length it stands in the middle.</summary>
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

    /// <summary>Start and length within a room, for one direction.</summary>
    internal static (float Start, float Length) Fit(float room, float wanted, float share, bool keeps)
    {
        float length = keeps ? Math.Min(wanted, room) : room;
        return ((room - length) * share, length);
    }

    internal (float Start, float Length) Across(float room, float wanted, bool isFixed) => Fit(room, wanted, Keeps ? X : .5f, Keeps || isFixed);

    internal (float Start, float Length) Down(float room, float wanted, bool isFixed) => Fit(room, wanted, Keeps ? Y : .5f, Keeps || isFixed);
}
