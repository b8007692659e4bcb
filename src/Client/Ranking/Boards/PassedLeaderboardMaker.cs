namespace Vardholm.Client;

/// <summary>The final board of the last season, for the region and league that the player chooses.</summary>
sealed partial class PassedLeaderboardMaker : Component
{
    /// <summary>As the server knows them, and as players read them.</summary>
    static readonly (string Code, string Name)[] regions = [("EU", "EU"), ("US", "AM")];

    int region,
        league;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.OnRefreshPassedLeaderboard, Refresh, WhileShown);
        league = hub.seasonController.playerLastSeasonsInfo.GetLast()?.li ?? hub.seasonController.myLeagueId;
        region = Math.Max(0, Array.FindIndex(regions, known => known.Code == hub.gameInfo.ServLoc));
        Setup();
    }

    void Setup()
    {
        ShowChoice();
        view.Wait();
        podium.Clear();
        caption.Text = "";
        Refresh("");
    }

    void Refresh(string _)
    {
        if (hub.leaderboardController.GetPassedLeaderboard(regions[region].Code, league, () => view.List.Fail(Setup)) is not { } passed)
            return;
        caption.Text =
            $"{regions[region].Name}  ·  {Utils.Text("VH_SEASON")} {passed.num}  ·  {Utils.ShortDate(passed.startDate)} – {Utils.ShortDate(passed.endDate)}";
        LeaderBoardItemData[] entries = [.. (passed.playerLeaderboardData.lB ?? []).OrderBy(entry => entry.r)];
        view.Show(podium, entries, Row);
    }

    static TopLeaderBoardItem Row(LeaderBoardItemData entry) => new TopPlayerLeaderBoardItem(entry);
}
