namespace Vardholm.Client;

/// <summary>An army that has arrived and waits for its battle report, or a report that has come before its army.</summary>
sealed class PendingReport(string id, bool isPve)
{
    /// <summary>Seconds: the battle is watched for so long; then the server is asked; then nobody waits any more.</summary>
    const float watched = 1,
        patience = 3,
        limit = 10;

    float time;
    bool _hasSendDirectRequest,
        _hasReceiveDirectRequest;

    public string movementId => id;

    public BattleReport? Report { get; set; }

    /// <summary>What is to be seen at the target meanwhile.</summary>
    public Node? battleFx
    {
        get;
        set
        {
            field?.Destroy();
            field = value;
        }
    }

    /// <summary>True when it is done.</summary>
    public bool Process(float seconds)
    {
        time += seconds;
        if (_hasReceiveDirectRequest || time > watched && Apply())
            return true;
        if (time > GetSocketTimeOutTimer() && !_hasSendDirectRequest)
        {
            AskServer();
            return false;
        }
        if (time <= limit)
            return false;
        Log.Error($"Report: {movementId} not received via socket & direct request");
        return true;
    }

    bool Apply()
    {
        if (Report == null)
            return false;
        hub.reportIntake.ProcessReports([Report]);
        if (Report.ToReportData() is PvpBattleReportData { toPlayerData.IsMe: true })
            hub.battleStage.Then(() => hub.notificationService?.Propose()); // whoever was attacked knows what it would be good for
        return true;
    }

    /// <summary>Marauders let the army go a little later.</summary>
    float GetSocketTimeOutTimer() => patience + (isPve ? GameSettings.marauders.delayReturnMovement * .001f : 0);

    /// <summary>A lost report means that the realtime channel cannot be trusted: it is opened anew.</summary>
    void AskServer()
    {
        _hasSendDirectRequest = true;
        hub.synchronizer.RefreshMovementFrom();
        if (GameManager.Data is not { } data)
            return;
        Log.Error($"Report: {movementId} not received via socket: sending direct request. Also Reconnecting Sockets");
        hub.httpService.SendRequest(VHApi.GetSelectiveReport(data.player._id, data.GetLastReportDate()), OnDirectReportReceived, VHService.Base);
        hub.socket.Disconnect();
        hub.socket.Open();
    }

    void OnDirectReportReceived(VHResponseInfo answer)
    {
        if (answer.vhCode.code != 200)
        {
            Log.Error($"Error on direct request for report: {movementId}");
            return;
        }
        _hasReceiveDirectRequest = true;
        hub.reportIntake.OnGetSelectiveReport(answer, false);
    }
}
