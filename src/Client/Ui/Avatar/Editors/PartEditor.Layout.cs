/*
 * Builds the page and refills it from the state of the categories. Layout hangs the editor itself
 * on the page as a component, and OnEnable fills the empty columns through Show. After that a
 * click changes a category or the open one and ends in Show, which destroys the rows and tiles and
 * builds new ones instead of updating them.
 */
namespace Vardholm.Client;

public abstract partial class PartEditor
{
    readonly Column rows = new() { Gap = 8, Grow = 1 };
    readonly Label heading = new() { Style = Theme.Heading, Grow = 1 };
    readonly Label chosen = new() { Style = Theme.Body, Align = 1 };
    readonly Column tiles = new() { Margin = 12, Gap = 12 };
    readonly Scroll scroll = new() { Margin = 3, Bar = Looks.ScrollBar };

    /// <summary>The page with this editor on it.</summary>
    public Widget Layout()
    {
        scroll.Add(tiles);
        return new Row
        {
            Gap = 24,
            Components = [this],
            Children =
            [
                new Column
                {
                    Width = 470,
                    Gap = 16,
                    Children = [.. Preview()],
                },
                new Column { Width = 480, Children = [rows, Footnote()] },
                new Column
                {
                    Grow = 1,
                    Gap = 12,
                    Children = [new Row { Children = [heading, chosen] }, new Well { Grow = 1, Children = [scroll] }],
                },
            ],
        };
    }

    /// <summary>Small pictures in a line.</summary>
    protected abstract int Across { get; }

    /// <summary>What the parts look like together, and what else there is to choose.</summary>
    protected abstract IEnumerable<Widget> Preview();

    /// <summary>The look has changed.</summary>
    protected abstract void ShowPreview();

    /// <summary>The look with another part, small.</summary>
    protected abstract PartTile Tile(string name, AvatarCustoScriptable[] look, Action choose);

    protected void Show()
    {
        var shown = Shown.ToList();
        // Before the first Show open is null, and a new Offer can leave it with fewer than two
        // parts; both fall back to the first category shown. At least one must be shown, or
        // shown[0] throws.
        if (!shown.Contains(open))
            open = shown[0];
        ShowPreview();
        Fill(rows, shown.Select(Row));
        (heading.Key, chosen.Key) = (open.Key, open.Chosen?.custoNameKey ?? "");
        Fill(tiles, open.Choice.Select(Tile).Chunk(Across).Select(Line));
    }

    PartRow Row(PartCategory category) =>
        new(category)
        {
            Chosen = category == open,
            Clicked = () => Open(category),
            Next = () => Step(category, 1),
            Previous = () => Step(category, -1),
        };

    Widget Tile(AvatarCustoScriptable part, int index)
    {
        var tile = Tile(part._id, With(open, part), () => Choose(index));
        tile.Chosen = index == open.Index;
        return tile;
    }

    /// <summary>
    /// Chunk may leave the last line short. Growing empty stacks take the free places, so that its
    /// tiles do not spread: 7 parts at 5 across give a second line of 2 tiles and 3 stacks.
    /// </summary>
    Widget Line(Widget[] tiles) =>
        new Row { Gap = 12, Children = [.. tiles, .. Enumerable.Range(0, Across - tiles.Length).Select(_ => new Stack { Grow = 1 })] };

    static Label Footnote() =>
        new()
        {
            Key = "VH_CUSTO_SAVED",
            Style = Theme.Small,
            Lines = 2,
            Align = .5f,
        };

    static void Fill(Column column, IEnumerable<Widget> widgets)
    {
        column.DestroyChildren();
        // ToList runs the lazy query to its end, so all widgets exist before the first is added.
        foreach (var widget in widgets.ToList())
            column.Add(widget);
    }
}
