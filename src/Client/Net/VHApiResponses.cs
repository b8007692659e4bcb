namespace Vardholm.Client;

/// <summary>
/// The one place where answers are judged: delivered, asked for again, or acted on for the whole game. While the line is down the
/// player sees an overlay, and after a long while a dialog; the first answer or refusal takes them away.
/// </summary>
public sealed class VHApiResponses(httpService http, Scene scene, VHNetworkSettingsScriptable network, GameInfo session, IServerReactions game)
{
    const int attemptToReconnectMax = 15;
    const double SecondsBetweenAttempts = 5;

    /// <summary>Seconds. A server that takes calls and never answers would use up a minute for each attempt.</summary>
    const double Patience = 120;

    /// <summary>Since the last answer, over all calls together.</summary>
    int attemptToReconnect;
    double nextAttempt,
        lostSince;
    bool wasTimedOut;

    bool IsHopeless => attemptToReconnect >= attemptToReconnectMax || scene.Clock.Now - lostSince > Patience;

    /// <summary>
    /// Sends the call until it is answered or hopeless; while the game loads also after that, since nothing else can go on. The answer is given
    /// only if its row delivers it.
    /// </summary>
    internal async Task<VHResponseInfo?> Settle(VHRequestInfo request, HttpCall call)
    {
        var answer = await http.Transmit(call);
        var response = Judge(call, answer);
        if (response is { vhCode: { type: VHRespType.Error, reSendRequest: > 0 } })
        {
            if (!wasTimedOut)
            {
                game.ShowConnectionLost();
                (wasTimedOut, lostSince) = (true, scene.Clock.Now);
            }
            bool isGivenUp = false;
            response = await Resend(call, answer.End == HttpEnd.Finished ? 0 : SecondsBetweenAttempts);
            while (response is { vhCode.reSendRequest: > 0 })
            {
                if (IsHopeless && !isGivenUp)
                {
                    GiveUp(request, call, response);
                    if (session.GameIsLoaded)
                        return null;
                    isGivenUp = true;
                }
                CountAttempt();
                response = await Resend(call, SecondsBetweenAttempts);
            }
        }
        return response == null ? null : Dispatch(request, call, response);
    }

    /// <summary>Calls that are sent again side by side are one attempt: else the game would give up sooner, the more of them wait.</summary>
    void CountAttempt()
    {
        if (scene.Clock.Now < nextAttempt)
            return;
        nextAttempt = scene.Clock.Now + SecondsBetweenAttempts;
        attemptToReconnect++;
    }

    /// <summary>None when there is nothing more to do: the call was aborted, or nobody can say what the answer means.</summary>
    VHResponseInfo? Judge(HttpCall call, HttpAnswer answer)
    {
        if (answer.End == HttpEnd.Aborted)
        {
            Log.Warning("Request Aborted!");
            return null;
        }
        if (VHResponseValidator.RequestStateValidator(answer) is { } response)
        {
            if (answer.End != HttpEnd.Finished)
                Log.Error(response.dataAsText + "\n request: " + call.Address);
            return response;
        }
        http.SendSlackError($"Request :{call.Address}\nERROR : Received unknow response code : {answer.Status}");
        game.ShowError(answer.Status, VHPopupAction.Quit);
        game.UnlockScreen();
        return null;
    }

    async Task<VHResponseInfo?> Resend(HttpCall call, double seconds)
    {
        var (clock, due) = (scene.Clock, scene.Clock.Now + seconds);
        if (seconds > 0)
            await scene.Until(() => clock.Now >= due || call.Aborted);
        return http.Lock || call.Aborted ? null : Judge(call, await http.Transmit(call));
    }

    VHResponseInfo? Dispatch(VHRequestInfo request, HttpCall call, VHResponseInfo response)
    {
        switch (response.vhCode.type)
        {
            case VHRespType.Ok:
                Recover();
                return response with { requestBody = request.body ?? "" };
            case VHRespType.Error:
                Recover(); // a refusal is an answer too
                Report(request, call, response);
                http.Lock |= response.vhCode.action == VHPopupAction.Quit;
                End(response.vhCode);
                return null;
            default:
                HideOverlay(); // what the game says now must not stand behind it
                Act(response);
                return null;
        }
    }

    /// <summary>The line works. Said in the next frame, so that the answer reaches its caller first.</summary>
    async void Recover()
    {
        attemptToReconnect = 0;
        if (!wasTimedOut)
            return;
        wasTimedOut = false;
        await scene.Until(() => true);
        game.Reconnected();
    }

    void GiveUp(VHRequestInfo request, HttpCall call, VHResponseInfo response)
    {
        if (response.vhCode.action != VHPopupAction.NoPopup)
        {
            game.GiveUp(response.vhCode.code, response.vhCode.action);
            game.UnlockScreen();
        }
        Report(request, call, response);
    }

    void HideOverlay()
    {
        if (!wasTimedOut)
            return;
        wasTimedOut = false;
        game.HideConnectionLost();
    }

    void End(HttpCode row)
    {
        if (row.action != VHPopupAction.NoPopup)
            game.ShowError(row.code, row.action);
        game.UnlockScreen();
    }

    void Report(VHRequestInfo request, HttpCall call, VHResponseInfo response)
    {
        if (response.vhCode.tracking)
            game.TrackError(response.vhCode.code);
        if (response.vhCode.alerte)
            http.SendSlackReport(new(response.vhCode.code, request, call, response.dataAsText));
        if (response.vhCode.mail)
            game.MailError(response.vhCode.code, request.Secret ? "" : Secrets.Hide(response.dataAsText, session), $"{call.Address}");
    }

    void Act(VHResponseInfo response)
    {
        switch (response.vhCode.code)
        {
            case 401:
                game.UnlinkAndRestart();
                break;
            case Codes.NoPlayerYet:
                Log.Info("NEW PLAYER");
                game.CreatePlayer();
                break;
            case Codes.OtherVersion when Minor(network.versionNumber) < Minor(response.Read<ApiVersion>()?.apiVersion):
                game.ShowError(Codes.OtherVersion, VHPopupAction.Link);
                break;
            case Codes.OtherVersion:
                Pause();
                break;
            case Codes.SeasonOver:
                Log.Info("End of the season");
                game.EndSeason();
                break;
        }
    }

    /// <summary>A running game starts anew; one that is still loading shows why it cannot go on.</summary>
    void Pause()
    {
        if (!session.GameIsLoaded)
        {
            game.ShowMaintenance();
            return;
        }
        game.ShowError(503, VHPopupAction.Restart);
        Log.Info("servor maj");
    }

    /// <summary>The second number of a version; none when there is none, which is lower than nothing.</summary>
    static int? Minor(string? version) => version?.Split('.') is [_, var minor, ..] && int.TryParse(minor, out int number) ? number : null;
}
