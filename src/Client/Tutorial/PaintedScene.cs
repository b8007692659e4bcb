namespace Vardholm.Client;

/// <summary>A picture as the guide and the tips describe it: icons in a landscape.</summary>
public sealed class PaintedScene
{
    public string mood = nameof(Vista.Mood.Day);
    public Prop[] icons = [];

    /// <summary>Its middle and its size as shares of the picture.</summary>
    public sealed class Prop
    {
        public string icon = "";
        public float x,
            y,
            size;
    }

    public Vista Paint() => new(Enum.Parse<Vista.Mood>(mood), [.. icons.Select(prop => (prop.icon, prop.x, prop.y, prop.size))]);
}
