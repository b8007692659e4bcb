namespace Vardholm.Client;

/// <summary>Whether the server lets this client in.</summary>
partial class StartUpRun
{
    const int Open = 0,
        SeasonEnded = 2;

    Task CheckServerState()
    {
        var server = Network.InfoServer!;
        var line = VersionLine(Session.ServLoc);
        Splash.DisplayVersion(line);
        hub.devPanel.DisplayVersion(line);
        if (server.etat == Open || Session.TestAccount)
            return CheckVersion(server);
        // The server's addresses stay unknown, so loading cannot go on behind the message.
        if (server.etat == SeasonEnded)
            throw Stop("VH_SEASONEND", VHPopupAction.Quit, VHPopUpType.PLAYER);
        if (Session.GameIsLoaded)
            throw Stop(503);
        VHTask.CancelAllTasks();
        hub.webViewPanel.Open();
        throw new OperationCanceledException();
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
