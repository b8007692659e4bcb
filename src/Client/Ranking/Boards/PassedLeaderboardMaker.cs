namespace Vardholm.Client;

/// <summary>The final boards of past seasons. The player chooses among the regions and leagues that have one.</summary>
sealed partial class PassedLeaderboardMaker : Component
{
    string region = "";
    int league;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.OnRefreshPassedLeaderboard, Refresh, WhileShown);
        region = "";
        Setup();
    }

    void Setup()
    {
        ShowWaiting();
        Refresh("");
    }

    void Refresh(string _)
    {
        if (hub.leaderboardController.passedLeaderboards is { } boards)
        {
            if (boards is [])
            {
                ShowNone();
                return;
            }
            if (region == "")
                (region, league) = OfLastSeason(boards);
            ShowChoice(boards);
        }
        if (hub.leaderboardController.GetPassedLeaderboard(region, league, () => view.List.Fail(Setup)) is not { } passed)
            return;
        caption.Text =
            $"{NameOf(region)}  ·  {Utils.Text("VH_SEASON")} {passed.num}  ·  {Utils.ShortDate(passed.startDate)} – {Utils.ShortDate(passed.endDate)}";
        LeaderBoardItemData[] entries = [.. (passed.playerLeaderboardData.lB ?? []).OrderBy(entry => entry.r)];
        view.Show(podium, entries, Row);
    }

    /// <summary>The player's own, at first. Where leagues share a land, its board may hang under another than his.</summary>
    static (string Region, int League) OfLastSeason(PassedLeaderboard[] boards)
    {
        var seasons = hub.seasonController;
        var last = seasons.playerLastSeasonsInfo.GetLast();
        var own = boards
            .OrderByDescending(board => board.num == last?.id)
            .ThenByDescending(board => board.server == hub.gameInfo.ServLoc && board.leagueIndex == (last?.li ?? seasons.myLeagueId))
            .First();
        return (own.server ?? "", own.leagueIndex);
    }

    /// <summary>Players read another name than the server's.</summary>
    static string NameOf(string region) => region == "US" ? "AM" : region;

    /// <summary>No way leads to his home: it stood on a land that is gone.</summary>
    static TopLeaderBoardItem Row(LeaderBoardItemData entry)
    {
        entry.m = null;
        return new TopPlayerLeaderBoardItem(entry);
    }
}
