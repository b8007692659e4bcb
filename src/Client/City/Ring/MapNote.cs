namespace Vardholm.Client;

/// <summary>A remark on a small plate over the map: why something cannot be done, or how long something lasts.</summary>
public sealed class MapNote : Stack
{
    readonly Label text = new()
    {
        Style = Theme.Light.At(26),
        Align = .5f,
        Lines = 3,
        Margin = 12,
    };

    /// <param name="width">Longer texts take more lines.</param>
    public MapNote(float width)
    {
        Width = width;
        Add(new Plate { Radius = 14, Children = [text] });
    }

    /// <summary>None hides the plate.</summary>
    public string Text
    {
        set
        {
            text.Text = value;
            Active = value != "";
        }
    }
}
