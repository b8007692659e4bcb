/*
 * Fetches the valour boards and the final boards of past seasons for the screens that show them.
 * The two valour questions are created at the first call and kept, so a later answer can still
 * read the board around the player. Past boards are loaded once and then served from memory; their
 * arrival is announced by an event, not by a callback.
 */
namespace Vardholm.Client;

/// <summary>The boards that several screens share, and those of the last finished season.</summary>
public sealed class LeaderBoardController : Component
{
    BoardQuestion? around,
        top;
    PassedLeaderboard[]? passedLeaderboards;
    bool pendingPassedLB;

    static GameManager Hub => GameManager.instance!;

    /// <summary>The valour board around the player. It also tells his band.</summary>
    public void GetLeaderBoard(Action<LeaderBoardData>? callback = null, Action? failed = null)
    {
        (around ??= new(Scene, Hub.httpService, VHApi.GetLeaderboardKPAround)).Ask(Take, failed);

        void Take(LeaderBoardData board)
        {
            Hub.seasonController.UpdateRankFromLeaderBoard(board);
            callback?.Invoke(board);
        }
    }

    /// <summary>The best by valour.</summary>
    public void GetTopLeaderBoard(Action<LeaderBoardData>? callback = null, Action? failed = null)
    {
        (top ??= new(Scene, Hub.httpService, VHApi.GetLeaderBoardKPTop)).Ask(Take, failed);

        void Take(LeaderBoardData board)
        {
            // The player's rank is refreshed from the board around him, if that has been answered,
            // and not from the top board just received.
            if (around?.Board is { } mine)
                Hub.seasonController.UpdateRankFromLeaderBoard(mine);
            callback?.Invoke(board);
        }
    }

    /// <summary>None while the boards are not there: "OnRefreshPassedLeaderboard" tells when they are.</summary>
    public PassedLeaderboard? GetPassedLeaderboard(string server, int league)
    {
        // Null has two meanings here: the boards are still to come and a request is under way, or
        // they are loaded and none matches, which is logged.
        if (passedLeaderboards == null)
        {
            AskPassedLeaderboard();
            return null;
        }
        var found = Array.Find(passedLeaderboards, board => board.server == server && board.leagueIndex == league);
        if (found == null)
            Log.Error("not found");
        return found;
    }

    public void AskPassedLeaderboard()
    {
        if (pendingPassedLB)
            return;
        // Set before sending, so calls made meanwhile add no second request. Answer and failure
        // both clear it, or no later call could ask again.
        pendingPassedLB = true;
        Hub.httpService.SendRequest(VHApi.GetPassedLeaderboard(), Take, VHService.Global, () => pendingPassedLB = false);

        void Take(VHResponseInfo answer)
        {
            pendingPassedLB = false;
            // After a bad answer the boards stay as they were and no event is sent.
            if (answer.vhCode.code != 200 || answer.Read<PassedLeaderboard[]>() is not { } boards)
                return;
            passedLeaderboards = boards;
            UIEventManager.TriggerEvent(Events.OnRefreshPassedLeaderboard);
        }
    }
}
