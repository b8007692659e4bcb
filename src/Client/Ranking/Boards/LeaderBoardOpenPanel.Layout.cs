/*
 * Builds the window of the season's screen: five tabs, the first of which holds three boards of
 * players in one stack. Choose switches among those three by their index in playerBoards, while
 * tabs switches the pages. Layout is meant for one call, because it appends to playerBoards: a
 * second would leave indices 0 to 2 on the boards of the first.
 */
namespace Vardholm.Client;

partial class LeaderBoardOpenPanel
{
    readonly List<Widget> playerBoards = [];

    public Widget Layout()
    {
        // The order gives the indices that Choice and Way use. Each board carries its own row of
        // buttons with itself marked as chosen, so switching boards never has to restyle a button.
        playerBoards.AddRange([
            new LeaderBoardPlayerMaker(this, LeaderBoardType.PLAYER).Layout(Choice(0)),
            new LeaderBoardPlayerMaker(this, LeaderBoardType.MYPLAYER).Layout(Choice(1)),
            new PassedLeaderboardMaker().Layout(Choice(2)),
        ]);
        Choose(0);
        tabs.panels =
        [
            Tab("Season", "leaderboard", "VH_LB_PLAYERS", new Stack { Children = [.. playerBoards] }),
            Tab("League", "league-gold", "VH_LB_LEAGUE", new LeagueMainPanel().Layout()),
            Tab("Clan", "clan", "VH_LB_CLANS", new LeaderBoardClanMaker(this).Layout()),
            Tab("Prestige", "prestige", "VH_LB_PRESTIGE", new LeaderBoardPlayerMaker(this, LeaderBoardType.PRESTIGE).Layout(WayToFrames())),
            Tab("Marauders", "marauder", "VH_LB_MARAUDERS", new LeaderBoardPveMaker(this).Layout()),
        ];
        var page = tabs.Layout();
        page.Add(new EventPanelController { panelsGroupName = Screen.LeaderBoard });
        return new Window
        {
            Name = "LeaderBoardPanel",
            Active = false,
            TitleKey = "VH_SEASON",
            Close = Ways.Close,
            Components = [this, new Door(Screen.LeaderBoard)],
            Page = page,
        };
    }

    static PanelOnglet Tab(string name, string icon, string key, Widget page)
    {
        // Pages start inactive; which one shows is left to tabs, whose default is "Season".
        page.Active = false;
        return new(name, new Tab(icon) { Name = name, Key = key }, page);
    }

    static PlainButton WayToFrames() =>
        new()
        {
            Name = "PrestigeFrames",
            Key = "VH_LB_FRAMES",
            Icon = "prestige",
            Size = ButtonSize.Small,
            Clicked = OpenPrestigeProgression,
        };

    /// <summary>The three boards of players.</summary>
    Row Choice(int chosen) =>
        new() { Gap = 12, Children = [Way(0, "VH_LB_BEST", chosen), Way(1, "VH_LB_AROUND", chosen), Way(2, "VH_LB_PAST", chosen)] };

    /// <summary>
    /// The button keeps only the index and looks the board up when clicked, so it can be made while
    /// playerBoards is still being filled.
    /// </summary>
    ActionButton Way(int board, string key, int chosen)
    {
        var way = BoardView.Choice($"Board{board}", board == chosen, () => Choose(board));
        (way.Key, way.Grow) = (key, 1);
        return way;
    }

    /// <summary>
    /// Exactly one board is active afterwards, as long as the index is within the list.
    /// </summary>
    void Choose(int board)
    {
        for (int i = 0; i < playerBoards.Count; i++)
            playerBoards[i].Active = i == board;
    }
}
