namespace Vardholm.Client;

/// <summary>What the game does when a server says, or fails to say, something that concerns more than one screen.</summary>
public interface IServerReactions
{
    /// <summary>The connection-lost overlay.</summary>
    void ShowConnectionLost();

    /// <summary>Takes away the overlay, or the dialog of <see cref="GiveUp"/>.</summary>
    void HideConnectionLost();

    /// <summary>The overlay gives way to a dialog, which stays until the line works again. Each call that gives up says so.</summary>
    void GiveUp(int code, VHPopupAction action);

    /// <summary>The line works again: the realtime channel has to be opened anew.</summary>
    void Reconnected();

    /// <summary>A dialog with the text of a code and one button.</summary>
    void ShowError(int code, VHPopupAction action);

    /// <summary>A call will never be answered: whatever waits for it must be usable again.</summary>
    void UnlockScreen();

    /// <summary>The account may not play here: it is unlinked and the game starts anew.</summary>
    void UnlinkAndRestart();
    void CreatePlayer();
    void ShowMaintenance();

    /// <summary>The old season takes no more orders.</summary>
    void EndSeason();

    /// <summary>A report by mail, for rows that ask for it.</summary>
    void MailError(int code, string response, string address);

    /// <summary>Counts the code with the other events of the game.</summary>
    void TrackError(int code);

    /// <summary>A screen built a request that cannot be sent.</summary>
    void ReportInvalidRequest(string text);
}
