namespace Vardholm.Client;

/// <summary>Asks for the boards of the running season and of the last finished one.</summary>
public sealed class LeaderBoardController : Component
{
    readonly Dictionary<LeaderBoardType, BoardQuestion> questions = [];
    bool pendingPassedLB;

    /// <summary>None until the server has answered. Only what exists is in it: before the first season has ended, nothing.</summary>
    public PassedLeaderboard[]? passedLeaderboards { get; private set; }

    protected override void OnStart()
    {
        Add(LeaderBoardType.PLAYER, VHApi.GetLeaderBoardKPTop);
        Add(LeaderBoardType.MYPLAYER, VHApi.GetLeaderboardKPAround);
        Add(LeaderBoardType.CLAN, VHApi.GetLeaderBoardClanTop);
        Add(LeaderBoardType.PRESTIGE, VHApi.GetLeaderBoardPrestigeTop);

        void Add(LeaderBoardType type, Func<VHRequestInfo> request) => questions[type] = new(Scene, hub.httpService, request);
    }

    /// <summary>The valour board around the player. It also tells his band.</summary>
    public void GetLeaderBoard(Action<LeaderBoardData>? callback = null, Action? failed = null) =>
        Ask(LeaderBoardType.MYPLAYER, board => callback?.Invoke(board), failed);

    /// <summary>The best by valour.</summary>
    public void GetTopLeaderBoard(Action<LeaderBoardData>? callback = null, Action? failed = null) =>
        Ask(LeaderBoardType.PLAYER, board => callback?.Invoke(board), failed);

    /// <summary>Exactly one of the two is called.</summary>
    public void Ask(LeaderBoardType type, Action<LeaderBoardData> got, Action? failed = null)
    {
        questions[type].Ask(Take, failed);

        void Take(LeaderBoardData board)
        {
            if (questions[LeaderBoardType.MYPLAYER].Board is { } around)
                hub.seasonController.UpdateRankFromLeaderBoard(around);
            got(board);
        }
    }

    /// <summary>None while the boards are not there: "OnRefreshPassedLeaderboard" tells when they are.</summary>
    /// <param name="failed">They will not come.</param>
    public PassedLeaderboard? GetPassedLeaderboard(string server, int league, Action? failed = null)
    {
        if (passedLeaderboards == null)
        {
            AskPassedLeaderboard(failed);
            return null;
        }
        var found = Array.Find(passedLeaderboards, board => board.server == server && board.leagueIndex == league);
        if (found == null)
            Log.Error("not found");
        return found;
    }

    public void AskPassedLeaderboard(Action? failed = null)
    {
        if (pendingPassedLB)
            return;
        pendingPassedLB = true;
        hub.httpService.SendRequest(VHApi.GetPassedLeaderboard(), Take, VHService.Global, Fail);

        void Take(VHResponseInfo answer)
        {
            if (answer.vhCode.code != 200 || answer.Read<PassedLeaderboard[]>() is not { } boards)
            {
                Fail();
                return;
            }
            pendingPassedLB = false;
            passedLeaderboards = boards;
            UIEventManager.TriggerEvent(Events.OnRefreshPassedLeaderboard);
        }

        void Fail()
        {
            pendingPassedLB = false;
            failed?.Invoke();
        }
    }
}
