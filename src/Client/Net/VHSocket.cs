namespace Vardholm.Client;

/// <summary>The realtime channel: what the server pushes, and the chat. It comes back by itself after an interruption.</summary>
public sealed partial class VHSocket : Component
{
    /// <summary>Seconds before the next attempt; longer after each failure.</summary>
    static readonly double[] pauses = [0.5, 1, 2, 5];

    TrafficLog? log;
    RealtimeLine? line;
    ChatOutbox outbox = null!;
    bool wasOpen;

    /// <summary>Set by the chat panels.</summary>
    public Action<MessageModel[]>? OnReceiveGlobalMessage,
        OnReceiveClanMessage;

    public bool isOpen => line is { IsOpen: true };

    /// <summary>Something that the player said waits for the channel to come back.</summary>
    public bool HoldsWords => !isOpen && !outbox.IsEmpty;

    protected override void OnSetUp() => outbox = new(SendChatMessage);

    protected override void OnUpdate()
    {
        if (isOpen)
            outbox.Step(Scene.Clock.Now);
    }

    protected override void OnStart() => log = new(hub.files, "Socket.txt", LogType1.socket, hub.gameInfo);

    protected override void OnDestroy()
    {
        Close();
        log?.Dispose();
    }

    public void Open()
    {
        Close();
        if (hub.NetworkSettings.InfoServer is not { urlSocketIO: { Length: > 0 } address } server)
        {
            hub.popup.Set(Utils.Text("VH_SOCKET_NO_URL"), VHPopupAction.Quit);
            return;
        }
        Run(() => KeepOpen(address, server.id));
    }

    public void Disconnect()
    {
        LogSocket("disconnect");
        Close();
    }

    /// <summary>The text goes out as it was written; each reader decides whether to see it masked.</summary>
    public void PostChatMessage(string message, ChatType type)
    {
        if (BadWords.Count(message) is > 0 and var bad)
            SetStat(bad);
        if (type != ChatType.Private && GameManager.Data is { } store)
            outbox.Say(message, type, store.player._id);
    }

    void SendChatMessage(string message, ChatType type)
    {
        var name = type == ChatType.Clan ? "clan:chat:message:post" : "global:chat:message:post";
        line?.Emit(name, message);
        LogSocket(name, message);
    }

    /// <summary>The answer arrives as "clan:chat:feed:emit".</summary>
    public void PullClanChatFeed(string date)
    {
        LogSocket("clan:chat:feed:emit", date);
        line?.Emit("clan:chat:feed:pull", Json.Write(new ChatRequestFromDateModel(date)));
    }

    public void SetStat(int count) => hub.playfabService.UpdatePlayerStatistic("Bad Behavior Leaderboard", count);

    public void LogSocket(string name, string? body = null) => log?.Write([TrafficLog.Now, name, body ?? "bodyEmpty"]);

    void Close()
    {
        line?.Dispose();
        line = null;
    }

    /// <summary>Until somebody closes the channel or opens another one. Each connection carries the token of its own moment.</summary>
    async Task KeepOpen(string address, string? space)
    {
        for (int failures = 0; ; )
        {
            var mine = line = new(address, space, hub.gameInfo.Token, Hear);
            var late = Scene.Clock.Now + GameSettings.socketTimeOut;
            mine.Connect();
            await Until(() => mine.IsOpen || mine.Closed.IsCompleted || Scene.Clock.Now >= late);
            if (mine.IsOpen && line == mine)
            {
                LogSocket("connected - socket id by socket", mine.Id);
                failures = 0;
                outbox.Begin(Scene.Clock.Now);
                if (wasOpen || hub.gameInfo.GameIsLoaded)
                    OnReconnect();
                wasOpen = true;
                await mine.Closed;
            }
            if (line != mine)
                return;
            mine.Dispose();
            if (mine.Refusal is { } refusal && Refused(refusal))
                return;
            await RealSeconds(pauses[Math.Min(failures++, pauses.Length - 1)]);
            if (line != mine)
                return;
            LogSocket("reconnecting");
        }
    }

    /// <summary>Asks for what was pushed while nobody listened, whoever has opened the channel again. What cannot wait comes first.</summary>
    void OnReconnect()
    {
        LogSocket("reconnect");
        hub.synchronizer.RefreshMovementTo();
        hub.clanController.PullAllClanMessages();
        hub.reportIntake.ResendGetSelectiveReport();
        hub.clanController.RefreshInvitations();
        hub.ledger.Settle();
    }

    /// <summary>The server does not want this client. True when the game cannot go on like this.</summary>
    bool Refused(string message)
    {
        LogSocket(wasOpen ? "onError" : "connect_error", message);
        if (!(wasOpen ? GameSettings.socketQuitOnError : GameSettings.socketQuitOnConnectionError))
            return false;
        hub.httpService.AbortAllRequest();
        Close();
        hub.popup.Set(Utils.Text(wasOpen ? "VH_HTTP_ERROR_604" : "VH_HTTP_ERROR_998"), VHPopupAction.Restart);
        return true;
    }
}
