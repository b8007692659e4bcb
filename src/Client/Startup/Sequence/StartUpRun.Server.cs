namespace Vardholm.Client;

/// <summary>Whether the server lets this client in.</summary>
partial class StartUpRun
{
    const int Open = 0,
        SeasonEnded = 2;

    /// <summary>Seconds of the heralds' counting, until a player may have better things to do.</summary>
    const double HeraldsPatience = 60;

    async Task CheckServerState()
    {
        var line = VersionLine(Session.ServLoc);
        Splash.DisplayVersion(line);
        hub.devPanel.DisplayVersion(line);
        if (!Session.TestAccount)
            await NewSeason();
        var server = Network.InfoServer!;
        if (server.etat == Open || Session.TestAccount)
        {
            await CheckVersion(server);
            return;
        }
        // The server's addresses stay unknown, so loading cannot go on behind the message.
        VHTask.CancelAllTasks();
        hub.webViewPanel.Open();
        throw new OperationCanceledException();
    }

    /// <summary>Between two seasons the server counts. That takes seconds, so loading waits for it.</summary>
    async Task NewSeason()
    {
        var clock = hub.Scene.Clock;
        double late = clock.Now + HeraldsPatience;
        while (Network.InfoServer!.etat == SeasonEnded)
        {
            Splash.StopAlertTimer(); // what takes long here is no slow line
            owner.SetLoadingStep("VH_SEASON_OVER_TEXT");
            await Pause();
            if (clock.Now > late)
            {
                late = double.PositiveInfinity;
                hub.popup.Set(
                    Utils.Text("VH_SEASONEND"),
                    Utils.Text("VH_LOADING_WAIT"),
                    Utils.Text("VH_SEASON_LEAVE"),
                    null,
                    hub.Scene.Device.Quit,
                    VHPopUpType.PLAYER
                );
            }
            var server = await Account.ExecutePCS(GameInfo.PCS_GET_MY_SERVER);
            Live();
            if (server != AccountAnswer.Unreachable) // else the line is down, and the heralds count on
                Take(server);
        }
        if (double.IsPositiveInfinity(late))
            hub.popup.Close();
        Splash.InitAlertTimer();
    }

    static string VersionLine(string? place) =>
        $"{Network.versionNumber} - {place}{(Network.env == Environnement.prod ? "" : $" {Network.env}")} {Network.InfoServer!.id}";

    async Task CheckVersion(ServLocValue server)
    {
        switch (VersionChecker.Check(Network.versionNumber, server.versions))
        {
            case VersionChecker.Action.NEEDUPDATE:
                throw Stop(Codes.OtherVersion, VHPopupAction.Link);
            case VersionChecker.Action.SUGGESTUPDATE when Session.MarketURL != "":
                hub.popup.Set(Utils.Text("VH_SUGGESTUPDATE"), Utils.Text("VH_GOTO"), Utils.OpenStore, VHPopUpType.PLAYER, "", true);
                break;
            case VersionChecker.Action.GOTOVA:
                Splash.DisplayVersion(VersionLine(VHAuthentification.SERVEUR_VALIDATION_KEY));
                if (!await Answer("CS_2_02_S", Account.GetPlayfabTitleDataByVA()))
                    throw Stop();
                hub.networkData.SetVA();
                server = Network.InfoServer!;
                break;
        }
        Network.SetupUrl(server);
    }
}
