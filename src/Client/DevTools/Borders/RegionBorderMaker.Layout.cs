/*
 * Builds the window of the border tool and keeps it in step with the painted sides. The
 * constructor ties the rim view to the history: a stroke goes to Paint, which records the new
 * sides, and the history's Changed calls Show to bring view, outer tiles and counts up to date.
 * Layout must run once before the tool is used, as it makes the side buttons that Choose and Show
 * walk through.
 */
namespace Vardholm.Client;

partial class RegionBorderMaker
{
    readonly RimView rimView;
    readonly Label notice = new()
    {
        Name = "BorderNotice",
        Style = Theme.Body,
        Height = 40,
    };
    readonly Field xField = Number("CubeX"),
        zField = Number("CubeZ");
    readonly List<SideButton> brushes = [];

    public RegionBorderMaker()
    {
        // One entry per tile of the rim, in the rim's order, so an index here is also an index
        // into rim and into the points of the view. All start without a side.
        history = new([.. rim.Select(_ => None)]) { Changed = Show };
        rimView = new()
        {
            Name = "Rim",
            Grow = 1,
            Began = () => drag = new(),
            Painted = Paint,
        };
    }

    public Widget Layout()
    {
        // Starts at None, which is -1, so the button for no side comes first and serves as an
        // eraser.
        for (int side = None; side < BorderDataSO.Sides; side++)
        {
            // A for loop has one variable for all its rounds. Without this copy every button would
            // choose the value that side has after the loop.
            int own = side;
            brushes.Add(new(side) { Name = $"Side{side}", Clicked = () => Choose(own) });
        }
        // Only now, with the buttons in the list, can the chosen one be marked.
        Choose(0);
        // The history has not changed yet, so nothing else has filled the view and the counts.
        Show();
        return new Stack
        {
            Name = "RegionBorder",
            Components = [this],
            Children =
            [
                new Window
                {
                    Title = "Region border",
                    Close = Close,
                    Page = new Row
                    {
                        Gap = 24,
                        Children =
                        [
                            new Column
                            {
                                Grow = 1,
                                Gap = 8,
                                Children = [rimView, notice],
                            },
                            Tools(),
                        ],
                    },
                },
            ],
        };
    }

    Column Tools() =>
        new()
        {
            Width = 470,
            Gap = 12,
            Children =
            [
                new Label
                {
                    Text = "Choose a side and paint its tiles along the rim. The wheel brings them nearer.",
                    Style = Theme.Body,
                    Lines = 3,
                },
                .. brushes,
                Pair(DevPanel.Act("Undo", history.Undo, "UndoBorder"), DevPanel.Act("Redo", history.Redo, "RedoBorder")),
                Pair(
                    DevPanel.Act("Copy", Copy, "CopyBorder"),
                    DevPanel.Act("Paste", Paste, "PasteBorder"),
                    DevPanel.Act("Save", SaveBorders, "SaveBorder")
                ),
                Pair(DevPanel.Act("Sort all", SortAll, "SortBorder"), DevPanel.Act("On the map", ShowOnMap, "BorderOnMap")),
                Pair(DevPanel.Named("Tile x", xField), DevPanel.Named("Tile z", zField), DevPanel.Act("Where?", Convert, "ConvertTile")),
            ],
        };

    static Row Pair(params Widget[] parts)
    {
        foreach (var part in parts)
            part.Grow = 1;
        return new() { Gap = 12, Children = parts };
    }

    static Field Number(string name) =>
        new()
        {
            Name = name,
            Text = "0",
            Limit = 6,
            Height = 56,
        };

    void Choose(int side)
    {
        brush = side;
        foreach (var button in brushes)
            button.Chosen = button.Side == side;
    }

    /// <summary>
    /// Clears the notice as well, so a message meant to stay must be told after the change that
    /// leads here, not before it.
    /// </summary>
    void Show()
    {
        notice.Text = "";
        rimView.Sides = history.Now;
        rimView.Outside = Positionner.Expand(CreateSO());
        foreach (var button in brushes)
            button.Count = history.Now.Count(side => side == button.Side);
    }

    void Tell(string text) => notice.Text = text;
}
