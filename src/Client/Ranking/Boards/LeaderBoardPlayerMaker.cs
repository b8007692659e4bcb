/*
 * Serves three boards with one class, told apart by Type: best by valour, best by prestige, and
 * those around the player. The base class asks for the board and calls Setup with the answer, so
 * Layout must have created the view by then. Around the player, the list holds all entries and the
 * podium needs a second board; otherwise one board fills both.
 */
namespace Vardholm.Client;

/// <summary>Players by valour or prestige: the best with their podium, or those around the player. The podium stands beside both.</summary>
sealed class LeaderBoardPlayerMaker(LeaderBoardOpenPanel screen, LeaderBoardType type) : LeaderBoardMaker(screen, type)
{
    readonly Podium podium = new();
    BoardView view = null!;

    protected override BoardView View => view;
    bool IsAround => Type == LeaderBoardType.MYPLAYER;
    string Sprite => Type == LeaderBoardType.PRESTIGE ? "prestige" : "valour";

    public Widget Layout(params IEnumerable<Widget> head)
    {
        view = new BoardView(podium, head) { Components = [this] };
        return view;
    }

    protected override void OnEnable()
    {
        if (Type != LeaderBoardType.PRESTIGE && GameManager.Data != null)
            hub.achievementManager.SetAchievement("TUT_LEAD", 1);
        base.OnEnable();
    }

    /// <summary>
    /// Around the player no own line is set below, and Wait has already removed it, since he stands
    /// in the list.
    /// </summary>
    protected override void Setup()
    {
        var entries = Entries;
        int own = entries.ToList().FindIndex(TopPlayerLeaderBoardItem.IsMine);
        if (IsAround)
        {
            // The store's valour replaces the board's. Whoever shared this answer holds the same
            // object and sees the new value too.
            if (own >= 0)
                entries[own].lB = me.valorPoint;
            view.List.ShowMany(entries.Count, TopLeaderBoardItem.RowHeight, i => Row(entries[i]), Math.Max(0, own));
            // These entries need not include the best, so the podium asks for the top board.
            // Should that question fail, the podium stays as it was and the list is unaffected.
            hub.leaderboardController.GetTopLeaderBoard(best => podium.Show([.. (best.lB ?? []).Take(Podium.Places).Select(Row)]));
            return;
        }
        view.Show(podium, entries, Row);
        // A player outside the sent entries gets a line made from the store, with the place that
        // the board tells.
        view.Own = new TopPlayerLeaderBoardItem(own >= 0 ? entries[own] : CreateMyPlayer(), Sprite, haveBadges: true) { Components = [About()] };
    }

    /// <summary>Where the ranked value comes from.</summary>
    Hint About() =>
        Type == LeaderBoardType.PRESTIGE
            ? new() { Title = Utils.Text("VH_LB_PRESTIGE"), Key = "VH_PRESTIGE_HOW" }
            : new() { Title = Utils.Text("VH_GGUIDE_VALOUR"), Key = "VH_GGUIDE_VALOUR_DESC" };

    TopLeaderBoardItem Row(LeaderBoardItemData entry) => new TopPlayerLeaderBoardItem(entry, Sprite);

    LeaderBoardItemData CreateMyPlayer()
    {
        return LeaderBoardItemData.Mine(Board.rank, Type == LeaderBoardType.PRESTIGE ? me.prestige : me.valorPoint);
    }
}
