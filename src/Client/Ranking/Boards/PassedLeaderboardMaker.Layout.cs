/*
 * Builds the page for the boards of past seasons and moves it between waiting, having none and
 * offering a choice. Layout has to run first, because the waiting and empty states write to the
 * view it creates. A click on a region or league goes through Choose, which stores the pair and
 * starts Setup again, so the buttons are rebuilt with the new pair marked.
 */
namespace Vardholm.Client;

partial class PassedLeaderboardMaker
{
    readonly Podium podium = new();
    readonly Row choice = new() { Gap = 8, Height = 64 };
    readonly Label caption = new() { Style = Theme.Strong, Align = .5f };
    BoardView view = null!;

    public Widget Layout(Widget head)
    {
        view = new BoardView(podium, head, choice, caption) { Components = [this] };
        (view.List.EmptyIcon, view.List.EmptyKey) = ("leaderboard", "VH_LB_PAST_NONE");
        return view;
    }

    void ShowWaiting()
    {
        choice.DestroyChildren();
        podium.Clear();
        caption.Text = "";
        view.Wait();
    }

    void ShowNone()
    {
        caption.Text = Utils.texts.Format("VH_LB_PAST_LEFT", hub.seasonController.TimeLeftBeforeEndSeason);
        podium.Show([]);
        view.List.Show([]);
    }

    void ShowChoice(PassedLeaderboard[] boards)
    {
        choice.DestroyChildren();
        string[] regions = [.. boards.Select(board => board.server ?? "").Distinct()];
        // A lone region leaves nothing to choose, so the filter drops it and no button is made.
        foreach (var known in regions.Where(_ => regions.Length > 1))
        {
            // The league on show may have no board in the other region, so the button takes the
            // first league listed there.
            var way = BoardView.Choice(
                $"Region{known}",
                known == region,
                () => Choose(known, boards.First(board => board.server == known).leagueIndex)
            );
            way.Text = NameOf(known);
            choice.Add(way);
        }
        choice.Add(new Stack { Grow = 1 });
        foreach (int index in boards.Where(board => board.server == region).Select(board => board.leagueIndex).Distinct().Order())
            choice.Add(League(index));
        choice.Add(new Stack { Grow = 1 });
        choice.Add(
            new Medallion("camera", 60)
            {
                Name = "SavePicture",
                Face = Theme.Walnut,
                Clicked = () => Snapshot.Save(view),
                Components = [new Hint { Key = "VH_REPORT_PICTURE" }],
            }
        );
    }

    Medallion League(int index) =>
        new(hub.seasonController.GetLeagueIcon(index), 60)
        {
            Name = $"League{index}",
            Face = index == league ? Theme.Green : Theme.Walnut,
            Clicked = () => Choose(region, index),
            Components = [new Hint { Key = hub.seasonController.GetLeagueSO(index).nameTradKey }],
        };

    /// <summary>
    /// Refresh picks a default only while the region is empty, so the pair set here outlives Setup.
    /// </summary>
    void Choose(string region, int league)
    {
        (this.region, this.league) = (region, league);
        Setup();
    }
}
