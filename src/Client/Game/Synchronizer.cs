namespace Vardholm.Client;

/// <summary>Asks the server for what the realtime channel does not push, each thing on its own period.</summary>
public sealed class Synchronizer : Component
{
    // Seconds between two requests.
    public float myPlayerDelay = 15;
    public float playersDelay = 20;
    public float movmentsDelay = 10;
    public int notifCheckDelay = 350;
    public float internalMessageDelay = 300;

    // When each is due, on the engine's clock.
    double myPlayerDeltaTime;
    double playersDeltaTime;
    double movmentsDeltaTime;
    double notifCheckDeltaTime;
    double internalMessageTime;

    /// <summary>When the server's next day has begun.</summary>
    DateTime newDay;

    GameData? gameData;

    public bool IsSynchronizeActive { get; private set; }

    GameData Store => gameData ??= hub.gameData;
    double Now => Scene.Clock.Now;

    /// <summary>Starts polling. The first requests wait a full period; the notification check keeps its own.</summary>
    public void Init(GameData gameData)
    {
        this.gameData = gameData;
        myPlayerDeltaTime = Now + myPlayerDelay;
        playersDeltaTime = Now + playersDelay;
        movmentsDeltaTime = Now + movmentsDelay;
        internalMessageTime = Now + internalMessageDelay;
        newDay = Tomorrow(gameData.player.creditedUntil);
        IsSynchronizeActive = true;
    }

    protected override void OnUpdate()
    {
        if (!IsSynchronizeActive)
            return;
        if (Now >= myPlayerDeltaTime)
            RefreshMyPlayer();
        if (Now >= playersDeltaTime)
            RefreshPlayers();
        if (!GameSettings.useSocket && Now >= movmentsDeltaTime)
            RefreshMovementTo();
        if (Now >= notifCheckDeltaTime)
        {
            notifCheckDeltaTime = Now + notifCheckDelay;
            UIEventManager.TriggerEvent(Events.NotifInGame);
        }
        if (Now >= internalMessageTime)
        {
            internalMessageTime = Now + internalMessageDelay;
            hub.messagerineInterneService.GetInternalMessage();
        }
        if (Utils.dateNow >= newDay)
            Run(BeginDay);
    }

    /// <summary>With a margin for clocks that do not quite agree.</summary>
    static DateTime Tomorrow(DateTime date) => date.Date.AddDays(1).AddSeconds(2);

    /// <summary>At its midnight the server gives back what may be done once a day or week. Only the whole record tells all of it.</summary>
    async Task BeginDay()
    {
        newDay = Utils.dateNow.AddMinutes(2); // unless this goes well
        if (await hub.dataService.ReadAnew())
            newDay = Tomorrow(Utils.dateNow);
    }

    public void RefreshMyPlayer()
    {
        myPlayerDeltaTime = Now + myPlayerDelay;
        hub.gameData.RefreshMyPlayer();
    }

    void RefreshPlayers()
    {
        playersDeltaTime = Now + playersDelay;
        if (Store.GetPlayersIdsToTheNextRefresh() is { Count: > 0 } ids)
            Store.UpdatePlayers([.. ids]);
    }

    /// <summary>Armies on their way to the own cities.</summary>
    public void RefreshMovementTo()
    {
        movmentsDeltaTime = Now + movmentsDelay;
        hub.httpService.SendRequest(MovementTo(), Take, VHService.Base);
    }

    /// <summary>The same when a friend has become a foe. It counts however soon it comes after the last question, which left his armies out.</summary>
    public void RefreshFoes() =>
        Run(async () =>
        {
            if (await hub.httpService.ISendRequest(MovementTo(), VHService.Base) is { } answer)
                Take(answer);
        });

    VHRequestInfo MovementTo() => VHApi.GetAllMovementToMyCitiesByIdPlayer(BodyHelper.Object(("d", Utils.DateToString(Store.lastMvtTo))));

    void Take(VHResponseInfo answer)
    {
        if (answer.vhCode.code == 200)
            RefreshMovementEvent(answer.dataAsText);
    }

    /// <summary>The own armies.</summary>
    public void RefreshMovementFrom()
    {
        movmentsDeltaTime = Now + movmentsDelay;
        hub.httpService.SendRequest(VHApi.GetAllMovementFromMyCitiesByIdPlayer(), TakeOwn, VHService.Base);

        void TakeOwn(VHResponseInfo answer)
        {
            if (answer.vhCode.code == 200 && answer.Read<MultiMovementData[]>() is { } movements)
                Run(() => hub.dataService.SyncMovementsFrom(movements));
        }
    }

    /// <summary>Takes armies on their way to the own cities, asked for or pushed by the server.</summary>
    public void RefreshMovementEvent(string dataAsText) =>
        Run(() => hub.dataService.SyncMovements([], Json.Read<MultiMovementData[]>(dataAsText), isNews: true));
}
