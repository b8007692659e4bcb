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
        league = hub.seasonController.playerLastSeasonsInfo.GetLast()?.li ?? hub.seasonController.myLeagueId;
        region = hub.gameInfo.ServLoc ?? "";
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
            if (!Array.Exists(boards, board => board.server == region && board.leagueIndex == league))
                (region, league) = (boards[0].server ?? "", boards[0].leagueIndex);
            ShowChoice(boards);
        }
        if (hub.leaderboardController.GetPassedLeaderboard(region, league, () => view.List.Fail(Setup)) is not { } passed)
            return;
        caption.Text =
            $"{NameOf(region)}  ·  {Utils.Text("VH_SEASON")} {passed.num}  ·  {Utils.ShortDate(passed.startDate)} – {Utils.ShortDate(passed.endDate)}";
        LeaderBoardItemData[] entries = [.. (passed.playerLeaderboardData.lB ?? []).OrderBy(entry => entry.r)];
        view.Show(podium, entries, Row);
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
