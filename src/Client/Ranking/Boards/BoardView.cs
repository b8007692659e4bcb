namespace Vardholm.Client;

/// <summary>A board: something beside it, such as the three best on their plinths, the list, and the player always in sight below.</summary>
sealed class BoardView : Stack
{
    readonly Stack own = new() { Height = TopLeaderBoardItem.RowHeight };

    public BoardView(Widget? beside, params IEnumerable<Widget> head)
    {
        Add(
            new Row
            {
                Gap = 24,
                Children =
                [
                    .. beside == null ? (Widget[])[] : [beside],
                    new Column
                    {
                        Grow = 1,
                        Gap = 10,
                        Children = [.. head, List, own],
                    },
                ],
            }
        );
    }

    public ListPage List { get; } =
        new()
        {
            Grow = 1,
            EmptyIcon = "leaderboard",
            EmptyKey = "VH_LB_EMPTY",
        };

    /// <summary>None: the player stands in the list.</summary>
    public Widget? Own
    {
        set
        {
            own.DestroyChildren();
            own.Active = value != null;
            if (value != null)
                own.Add(value);
        }
    }

    /// <summary>One of several boards to choose from.</summary>
    public static ActionButton Choice(string name, bool chosen, Action choose)
    {
        ActionButton way = chosen ? new YesButton { Name = name } : new PlainButton { Name = name };
        (way.Size, way.Clicked) = (ButtonSize.Small, choose);
        return way;
    }

    /// <summary>The best on the podium, the others in the list.</summary>
    public void Show(Podium podium, IReadOnlyList<LeaderBoardItemData> entries, Func<LeaderBoardItemData, TopLeaderBoardItem> row)
    {
        podium.Show([.. entries.Take(Podium.Places).Select(row)]);
        List.ShowMany(Math.Max(0, entries.Count - Podium.Places), TopLeaderBoardItem.RowHeight, i => row(entries[i + Podium.Places]));
    }

    public void Wait()
    {
        List.Wait();
        Own = null;
    }
}
