namespace Vardholm.Client;

/// <summary>
/// Sends requests to the three services and knows which are on their way. A request ends exactly once: with its answer, or with the
/// certainty that none will come.
/// </summary>
public sealed partial class httpService : IDisposable
{
    const double minimalTimeBetweenTwoSimilarRequest = 2;

    /// <summary>Where a resent order is recognised, so that the server carries it out once.</summary>
    const string OrderKey = "Idempotency-Key";

    /// <summary>Seconds since the player's last touch: an open window alone is nobody who can defend a city.</summary>
    const string IdleKey = "Idle-Seconds";

    readonly Scene scene;
    readonly VHNetworkSettingsScriptable network;
    readonly GameInfo session;
    readonly Preferences preferences;
    readonly IServerReactions game;
    internal readonly HttpTransport calls;
    readonly HttpTransport files;
    readonly VHApiResponses responses;
    readonly TrafficLog log;
    readonly HashSet<HttpCall> pendingRequest = [];
    readonly List<(double Time, string Key)> pastRequest = [];

    public httpService(
        Scene scene,
        DataFolder folder,
        Preferences preferences,
        VHNetworkSettingsScriptable network,
        GameInfo session,
        IServerReactions game,
        HttpMessageHandler? wire = null
    )
    {
        (this.scene, this.network, this.session, this.preferences, this.game) = (scene, network, session, preferences, game);
        calls = new(scene, wire);
        files = new(scene, wire);
        log = new(folder, "HttpRequest.txt", LogType1.request, session);
        responses = new(this, scene, network, session, game);
    }

    /// <summary>A locked sender sends nothing more: the run is over.</summary>
    public bool Lock { get; set; }

    static double TimeOut => GameSettings.requestTimeOut / 1000.0;

    public bool IsWaiting => pendingRequest.Count > 0;

    /// <summary>How many requests have been sent so far.</summary>
    public int Asked { get; private set; }

    /// <summary>
    /// The answer goes to the callback if the code table delivers it. Otherwise, also when the request is refused here, `failed` is
    /// called once. True when the request was sent.
    /// </summary>
    public bool SendRequest(VHRequestInfo request, Action<VHResponseInfo> callback, VHService service, Action? failed = null)
    {
        if (!MaySend(request, service))
        {
            failed?.Invoke();
            return false;
        }
        Follow();
        return true;

        async void Follow()
        {
            if (await Exchange(request, Call(request, service, TimeOut, TimeOut)) is { } answer)
                callback(answer);
            else
                failed?.Invoke();
        }
    }

    /// <summary>The form for what the player orders: an equal order just before holds it up, but never swallows it.</summary>
    public async Task<VHResponseInfo?> SendOrder(VHRequestInfo request)
    {
        if (Lock || IsInvalid(request, VHService.Base))
            return null;
        var call = Call(request, VHService.Base, TimeOut, TimeOut, isOrder: true);
        pendingRequest.Add(call); // a restart must reach it while it waits, too
        while (!call.Aborted && !CanSendThisRequest(request))
            await scene.Until(() => true);
        return await Exchange(request, call);
    }

    /// <summary>The patient form: a minute for the answer, no look at repeats. None when no answer was delivered.</summary>
    public async Task<VHResponseInfo?> ISendRequest(VHRequestInfo request, VHService service) =>
        Lock || IsInvalid(request, service) ? null : await Exchange(request, Call(request, service, 20, 60));

    /// <summary>A file as the server holds it, on a connection of its own, so that it does not delay the calls.</summary>
    public Task<HttpAnswer> DownloadFile(VHRequestInfo request, VHService service) => files.Send(Call(request, service, 20, 60));

    /// <summary>None when this build knows no translation service. What is asked leaves the game, so only the player's own tap may ask.</summary>
    public async Task<HttpAnswer?> AskTranslation(string text, string language) =>
        network.translationUrl == ""
            ? null
            : await files.Send(
                new()
                {
                    Method = HttpVerb.Post,
                    Address = new(
                        $"{network.translationUrl}/translate_a/single?client=gtx&sl=auto&tl={Uri.EscapeDataString(language)}&dt=t&q={Uri.EscapeDataString(text)}"
                    ),
                    Headers = { ["Content-Type"] = "application/json" },
                }
            );

    /// <summary>Looks whether a request would pass for a repeat, without counting it as sent.</summary>
    public bool CanSendThisRequestPremptiveCheck(VHRequestInfo request)
    {
        double now = scene.Clock.Now;
        pastRequest.RemoveAll(past => now - past.Time > minimalTimeBetweenTwoSimilarRequest);
        return !pastRequest.Exists(past => past.Key == Key(request));
    }

    /// <summary>False for the second of two equal requests within two seconds: a double tap.</summary>
    public bool CanSendThisRequest(VHRequestInfo request)
    {
        if (!CanSendThisRequestPremptiveCheck(request))
            return false;
        pastRequest.Add((scene.Clock.Now, Key(request)));
        return true;
    }

    /// <summary>The game ends, or cannot go on like this: nothing may arrive, or be sent again.</summary>
    public void AbortAllRequest()
    {
        foreach (var call in pendingRequest.ToList())
            call.Abort();
    }

    public void Dispose()
    {
        AbortAllRequest();
        log.Dispose();
    }

    /// <summary>
    /// Sends a call, for the first time or again, with the token of this moment. Those to the account backend take their turn here, too: on a slow
    /// line two at a time would each be too late.
    /// </summary>
    internal Task<HttpAnswer> Transmit(HttpCall call)
    {
        if (call.Headers.ContainsKey("Authorization"))
            call.Headers["Authorization"] = "Bearer " + session.Token;
        return calls.Send(call);
    }

    bool MaySend(VHRequestInfo request, VHService service)
    {
        if (Lock || IsInvalid(request, service))
            return false;
        if (service != VHService.Base || CanSendThisRequest(request))
            return true;
        Log.Error("Request override : " + request.endPoint);
        return false;
    }

    bool IsInvalid(VHRequestInfo request, VHService service)
    {
        if (!request.invalidParam && !request.invalidBody)
            return false;
        var what = $"\nurl: {network.GetUri(service, request.endPoint)}\nbody : {Shown(request)}";
        Log.Error("Invalid Param to request : " + what);
        game.ReportInvalidRequest(what);
        return true;
    }

    HttpCall Call(VHRequestInfo request, VHService service, double connectSeconds, double totalSeconds, bool isOrder = false)
    {
        var call = new HttpCall
        {
            Method = request.method,
            Address = network.GetUri(service, request.endPoint),
            Body = request.body,
            IsOrder = isOrder,
            ConnectSeconds = connectSeconds,
            TotalSeconds = totalSeconds,
            Headers =
            {
                ["uuid"] = scene.Device.Id,
                ["Content-Type"] = "application/json",
                [OrderKey] = Guid.NewGuid().ToString("N"),
                [IdleKey] = $"{(int)(scene.Clock.Now - scene.Input.LastUse)}",
            },
        };
        if (request.NeedTocken)
            call.Headers["Authorization"] = "Bearer " + session.Token;
        return call;
    }

    async Task<VHResponseInfo?> Exchange(VHRequestInfo request, HttpCall call)
    {
        pendingRequest.Add(call);
        Asked++;
        UIEventManager.TriggerEvent(Events.LaunchWebRequest, $"{call.Address}");
        log.Write(["SendRequest", TrafficLog.Now, $"{call.Address}"], Shown(request));
        try
        {
            var answer = await responses.Settle(request, call);
            if (answer != null)
                log.Write(["Success : " + TrafficLog.Now, $"{call.Address}", $"{answer.vhCode.code}"], request.Secret ? "" : answer.dataAsText);
            return answer;
        }
        finally
        {
            pendingRequest.Remove(call);
            UIEventManager.TriggerEvent(Events.EndWebRequest, $"{call.Address}");
        }
    }

    /// <summary>The body too: two orders to the same address are not a repeat.</summary>
    static string Key(VHRequestInfo request) => request.method + request.endPoint + request.body;

    string Shown(VHRequestInfo request) => request.Secret ? "" : Secrets.Hide(request.body ?? "", session);
}
