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
        return view;
    }

    void ShowChoice()
    {
        choice.DestroyChildren();
        for (int i = 0; i < regions.Length; i++)
        {
            int chosen = i;
            var way = BoardView.Choice($"Region{regions[i].Name}", i == region, () => Choose(chosen, league));
            way.Text = regions[i].Name;
            choice.Add(way);
        }
        choice.Add(new Stack { Grow = 1 });
        for (int i = 0; i < hub.seasonController.leagueSOs.Length; i++)
            if (hub.seasonController.DoesLeagueExist(i))
                choice.Add(League(i));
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

    void Choose(int region, int league)
    {
        (this.region, this.league) = (region, league);
        Setup();
    }
}
