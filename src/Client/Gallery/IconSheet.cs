/*
 * Lays out one page of the icon names as a grid. Build picks the names of the page and cuts them
 * into rows, and Named makes the cell for each, with a large and a small copy above the name.
 */
namespace Vardholm.Client;

/// <summary>All icons with their names; small copies show that they still read.</summary>
static class IconSheet
{
    const int Columns = 14,
        Rows = 6;

    /// <summary>
    /// Sheets count from 0 and hold 84 names: sheet 1 starts at the name with index 84. A number
    /// past the last name gives an empty page.
    /// </summary>
    public static Widget Build(int sheet) =>
        new Panel
        {
            Look = (c, _, _) => c.Clear(Theme.CardLow),
            Children =
            [
                new Column
                {
                    Margin = 10,
                    Children =
                    [
                        .. Icons
                            .Names.Skip(sheet * Columns * Rows)
                            .Take(Columns * Rows)
                            .Chunk(Columns)
                            .Select(row => new Row { Children = [.. row.Select(Named)] }),
                    ],
                },
            ],
        };

    /// <summary>
    /// The grid is 1900 by 1060, so a cell is about 136 wide and 177 high.
    /// </summary>
    static Column Named(string name) =>
        new()
        {
            Width = 1900f / Columns,
            Height = 1060f / Rows,
            Children =
            [
                new Row { Align = .5f, Children = [new Icon(name, 104), new Icon(name, 32) { Anchor = Anchor.Bottom }] },
                new Label
                {
                    Text = name,
                    Style = Theme.Strong.At(19),
                    Align = .5f,
                },
            ],
        };
}
