namespace Vardholm.Client;

/// <summary>Leafs through a list that is shown page by page, round in a circle. One page needs none of it.</summary>
public sealed class PageTurner : Stack, IWheel
{
    readonly Label text = new()
    {
        Name = "PageNumber",
        Style = Theme.Strong,
        Align = .5f,
    };
    readonly Row row = new() { Align = .5f, Gap = 40 };

    public PageTurner()
    {
        Height = 68;
        row.Add(Way("back", "PreviousPage", -1));
        row.Add(new Stack { Width = 120, Children = [text] });
        row.Add(Way("next", "NextPage", 1));
        Add(row);
    }

    /// <summary>Counted from 0.</summary>
    public int Page { get; private set; }

    public int Pages { get; private set; } = 1;

    /// <summary>Another page is wanted.</summary>
    public Action? Turned { get; set; }

    /// <summary>A list that has become shorter shows its last page.</summary>
    public void Show(int page, int pages)
    {
        Pages = Math.Max(1, pages);
        Page = Math.Min(page, Pages - 1);
        text.Text = $"{Page + 1} / {Pages}";
        row.Active = Pages > 1;
    }

    Medallion Way(string icon, string name, int by) =>
        new(icon, 68)
        {
            Name = name,
            Face = Theme.Walnut,
            Components = [new Shortcut(by < 0 ? Key.Left : Key.Right)],
            Clicked = () => Leaf((Page + by + Pages) % Pages),
        };

    void Leaf(int page)
    {
        Show(page, Pages);
        Turned?.Invoke();
    }

    /// <summary>The wheel stops at the first page and the last.</summary>
    public bool Wheel(int notches)
    {
        if (Math.Clamp(Page - notches, 0, Pages - 1) is var page && page != Page)
            Leaf(page);
        return Pages > 1;
    }
}
