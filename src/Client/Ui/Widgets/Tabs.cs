using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The tabs on the upper edge of a page, at most five: an icon, one word, and a counter.</summary>
public sealed class Tabs : Stack
{
    readonly Row row = new() { Gap = 8 };

    public Tabs(params IEnumerable<Tab> tabs)
    {
        Height = 80;
        Add(row);
        foreach (var tab in tabs)
        {
            row.Add(tab);
            int index = All.Count - 1;
            tab.Clicked = () => Choose(index);
        }
        Chosen = 0;
    }

    public IReadOnlyList<Tab> All => [.. row.Children.OfType<Tab>()];

    public int Chosen
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < All.Count; i++)
                All[i].Chosen = i == value;
        }
    }

    /// <summary>The player chose another one. Setting it from code calls nothing.</summary>
    public Action<int>? Changed { get; set; }

    void Choose(int index)
    {
        if (index == Chosen)
            return;
        Chosen = index;
        Changed?.Invoke(index);
    }

    protected override void Draw(SKCanvas c, System.Numerics.Vector2 size)
    {
        Brush.Line(c, 0, 77, size.X, 77, 7, Theme.Outline);
        Brush.Line(c, 0, 77, size.X, 77, 3, Theme.Gold.Mid);
    }
}
