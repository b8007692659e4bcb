/*
 * Notes each reaction of the sender as one short text in Seen and does nothing else. Tests compare
 * these texts literally and in order, so changing a wording here breaks them.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

/// <summary>Writes down what the player would see.</summary>
sealed class Reactions : IServerReactions
{
    public List<string> Seen { get; } = [];

    public void ShowConnectionLost() => Seen.Add("overlay");

    public void HideConnectionLost() => Seen.Add("overlay gone");

    public void GiveUp(int code, VHPopupAction action) => Seen.Add($"given up {code} {action}");

    public void Reconnected() => Seen.Add("reconnected");

    public void ShowError(int code, VHPopupAction action) => Seen.Add($"{code} {action}");

    public void UnlockScreen() => Seen.Add("unlocked");

    public void UnlinkAndRestart() => Seen.Add("unlink");

    public void CreatePlayer() => Seen.Add("new player");

    public void ShowMaintenance() => Seen.Add("maintenance");

    public void EndSeason() => Seen.Add("season over");

    public void MailError(int code, string response, string address) => Seen.Add($"mail {code}");

    /// <summary>
    /// Written without a blank, "ERR400", so it differs from the "400 Close" that ShowError notes
    /// for the same code.
    /// </summary>
    public void TrackError(int code) => Seen.Add($"ERR{code}");

    public void ReportInvalidRequest(string text) => Seen.Add("invalid");
}
