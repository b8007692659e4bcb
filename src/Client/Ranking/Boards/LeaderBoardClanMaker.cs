/*
 * Fills the clan board once LeaderBoardMaker has its answer: the first clans go on the podium, the
 * others into the list, the player's own below. Layout has to run first, since it creates the view
 * that Setup and the base class use.
 */
namespace Vardholm.Client;

/// <summary>The strongest clans, and the player's own below them.</summary>
sealed class LeaderBoardClanMaker(LeaderBoardOpenPanel screen) : LeaderBoardMaker(screen, LeaderBoardType.CLAN)
{
    readonly Podium podium = new();
    BoardView view = null!;

    protected override BoardView View => view;

    public Widget Layout()
    {
        view = new BoardView(podium) { Components = [this] };
        return view;
    }

    protected override void Setup()
    {
        // AutoCorrect gives an empty board a line for the player with place -1, which is no clan
        // and must not show as one.
        LeaderBoardItemData[] clans = [.. Entries.Where(entry => entry.r >= 0)];
        var own = me.IsInClan ? Array.Find(clans, TopClanLeaderBoardItem.IsMine) ?? CreateMyClan() : null;
        // Changes the entry itself, before the rows are built from it, so list and own line show
        // the same power.
        if (hub.gameData.MyClan is { } mine)
            own?.lB = mine.Power; // as its own screen tells it
        view.Show(podium, clans, clan => new TopClanLeaderBoardItem(clan));
        view.Own = own == null ? TopClanLeaderBoardItem.LoneCat : new TopClanLeaderBoardItem(own);
    }

    LeaderBoardItemData CreateMyClan()
    {
        var clan = hub.gameData.MyClan;
        return new()
        {
            _id = me.clan_id,
            u = me.clanName,
            r = Board.rank,
            lB = clan?.Power ?? 0,
            e = [.. (clan?.etendard ?? []).Select(part => part._id)],
        };
    }
}
