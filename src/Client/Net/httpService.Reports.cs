/*
 * Builds report texts with the player, server and device they concern, and hands them to Post.
 * Post hides secrets, logs the text and sends it if the chat has a usable address. The callers get
 * nothing back and do not wait for delivery.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Short reports to the operators' team chat. Without an address they stay in the log. They never fail for the caller.</summary>
partial class httpService
{
    public void SendSlackReport(httpServiceRestInfo alert) => Post(AlertChat, alert.ToString(session));

    public void SendSlackError(string message) => Post(AlertChat, $"***** ERROR *****\n{Who}\n{Where}\nmessage: {message}");

    public void SendSlackLoadingIssueReport(string log, string error) =>
        Post(
            network.loadingIssueChat,
            $"***** {(network.env == Environnement.stage ? "STAGE" : "PROD")} *****\n{Who}\n{Where}\n{log}" + (error == "" ? "" : "\nError: " + error)
        );

    public void SendSlackCritical(string message) =>
        Post(AlertChat, $"***** CRITICAL *****\n{Who}\n\nenv: {network.env}\n\nversion: {network.versionNumber}\n\nmessage: {message}");

    /// <summary>
    /// Only stage has a chat of its own here; every other environment reports to mainChat.
    /// </summary>
    string AlertChat => network.env == Environnement.stage ? network.stageChat : network.mainChat;
    string Who => $"PlayFabId: {session.PlayfabId}\nuserName: {preferences.Text(UserNameInputField.USER_NAME)}";
    string Where => $"{session.ServLoc} - {network.InfoServer?.id}\n{network.versionNumber} - {scene.Device.Model} - {scene.Device.System}";

    async void Post(string address, string text)
    {
        // Must come first, since both the log and the chat get this text.
        text = Secrets.Hide(text, session);
        Log.Info("====> SendSlackReport : " + text);
        // An empty address is no absolute one, so the report ends here, already logged.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var chat))
            return;
        // Goes through files and not through Exchange, so a report does not count as a pending
        // request, and neither Lock nor AbortAllRequest holds it back.
        var answer = await files.Send(
            new()
            {
                Method = HttpVerb.Post,
                Address = chat,
                Headers = { ["Content-Type"] = "application/json" },
                Body = new JsonObject { ["text"] = text }.ToJsonString(),
            }
        );
        // The outcome is only logged; a failed report is not sent again and does not cause another
        // one.
        Log.Info($"OnSlackResponse : {answer.Status}, {answer.Text}");
    }
}
