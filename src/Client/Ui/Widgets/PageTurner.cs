namespace Vardholm.Client;

/// <summary>Leafs through a list that is shown page by page, round in a circle. One page needs none of it.</summary>
public sealed class PageTurner : Stack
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

    public void Show(int page, int pages)
    {
        (Page, Pages) = (page, Math.Max(1, pages));
        text.Text = $"{Page + 1} / {Pages}";
        row.Active = Pages > 1;
    }

    Medallion Way(string icon, string name, int by) =>
        new(icon, 68)
        {
            Name = name,
            Face = Theme.Walnut,
            Components = [new Shortcut(by < 0 ? Key.Left : Key.Right)],
            Clicked = () =>
            {
                Show((Page + by + Pages) % Pages, Pages);
                Turned?.Invoke();
            },
        };
}
