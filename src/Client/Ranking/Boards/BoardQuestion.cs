namespace Vardholm.Client;

/// <summary>
/// Asks the server for one board. Everybody who asks while an answer is on its way or fresh shares it, since the sender drops repeats.
/// </summary>
sealed class BoardQuestion(Scene scene, httpService http, Func<VHRequestInfo> request)
{
    /// <summary>Seconds between two equal questions.</summary>
    const double Pause = 2.1;

    readonly List<(Action<LeaderBoardData> Got, Action? Failed)> waiting = [];
    double asked = double.NegativeInfinity;

    /// <summary>The last answer.</summary>
    public LeaderBoardData? Board { get; private set; }
    bool IsFresh => Board != null && scene.Clock.Now < asked + Pause;

    public void Ask(Action<LeaderBoardData> got, Action? failed = null)
    {
        if (waiting.Count == 0 && IsFresh)
        {
            got(Board!);
            return;
        }
        waiting.Add((got, failed));
        if (waiting.Count == 1)
            Send();
    }

    async void Send()
    {
        double due = asked + Pause;
        if (scene.Clock.Now < due)
            await scene.Until(() => scene.Clock.Now >= due);
        asked = scene.Clock.Now;
        http.SendRequest(request(), Take, VHService.Base, Fail);
    }

    void Take(VHResponseInfo answer)
    {
        if (answer.vhCode.code == Codes.InTheMaking)
            Send();
        else if (answer.Read<LeaderBoardData>() is { } board)
        {
            Board = board;
            foreach (var (got, _) in Leave())
                got(board);
        }
        else
            Fail();
    }

    void Fail()
    {
        foreach (var (_, failed) in Leave())
            failed?.Invoke();
    }

    /// <summary>Those who wait may ask again at once.</summary>
    (Action<LeaderBoardData> Got, Action? Failed)[] Leave()
    {
        var all = waiting.ToArray();
        waiting.Clear();
        return all;
    }
}
