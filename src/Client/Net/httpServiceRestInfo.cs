namespace Vardholm.Client;

/// <summary>The alert about one failed request.</summary>
public sealed record httpServiceRestInfo(int responseCode, VHRequestInfo request, HttpCall call, string response)
{
    public string ToString(GameInfo session) =>
        $"*** ALERT *** {responseCode} ***\n From: {session.PlayfabId}\nRequest: {call.Address}"
        + $"\nBody: {(request.Secret ? "" : Plain(request.body ?? "no body"))}\nResponse: {(request.Secret ? "" : Plain(response))}";

    /// <summary>The chat would take braces and quotes for markup.</summary>
    static string Plain(string text) => text.Replace('{', '<').Replace('}', '>').Replace('"', ' ');
}
