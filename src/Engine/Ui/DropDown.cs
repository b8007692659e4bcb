namespace Vardholm.Engine;

/// <summary>One of several texts, chosen from a list that opens over everything else.</summary>
public class DropDown : Button
{
    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The ground of the open list.</summary>
    public Painter? ListLook { get; set; }

    /// <summary>The ground of a row in the open list.</summary>
    public Painter? RowLook { get; set; }

    public IReadOnlyList<string> Options
    {
        get;
        set => Set(ref field, value);
    } = [];

    public int Chosen
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<int>? Changed { get; set; }
}
