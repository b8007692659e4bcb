/*
 * Carries the outcome of server requests to the hub's popups, panels, restarts, reports and
 * tracking. It keeps no state of its own: most calls are handed straight on, while the end of a
 * season and the two reports first look at a condition.
 */
namespace Vardholm.Client;

/// <summary>What the game does when an answer concerns more than the screen that asked.</summary>
sealed class ServerReactions(GameManager hub) : IServerReactions
{
    public void ShowConnectionLost() => hub.uiManager.DisplayCoLostPopup();

    public void HideConnectionLost()
    {
        hub.uiManager.DestroyDecoPopup();
        hub.popup.EndOutage();
    }

    public void GiveUp(int code, VHPopupAction action)
    {
        // Clears the same popup as HideConnectionLost, but then opens an outage with its code and
        // action instead of ending one.
        hub.uiManager.DestroyDecoPopup();
        hub.popup.ShowOutage(code, action);
    }

    public void Reconnected() => hub.OnGameReconnect();

    public void ShowError(int code, VHPopupAction action) => hub.popup.Set(code, action);

    public void UnlockScreen() => UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");

    public void UnlinkAndRestart() => hub.UnlinkAndRestartGameWithDelay();

    public void CreatePlayer() => hub.mainScreen.DisplayPlayerCreationPanel();

    public void ShowMaintenance() => hub.webViewPanel.Open();

    /// <summary>Loading begins anew, and waits for the next season by itself.</summary>
    public void EndSeason()
    {
        // The restart is for a game that is still loading; a loaded one leaves the ending to the
        // season controller.
        if (hub.gameInfo.GameIsLoaded)
            hub.seasonController.EndSeason();
        else
            hub.RestartGameWithDelay();
    }

    public void MailError(int code, string response, string address)
    {
        // The setting governs this report only. TrackError sends its event regardless, code 500 as
        // ERR500.
        if (hub.networkData.SendApiError)
            hub.postOffice.Report($"VHApiError : {code}", $"uri: {address}\nmessage: {response}");
    }

    public void TrackError(int code) => hub.vhTracking.Track(Tracker.All, $"ERR{code}");

    public void ReportInvalidRequest(string text)
    {
        if (hub.networkData.SendInvalidParam)
            hub.postOffice.Report("VHApiParamError", "message: " + text);
    }
}
