using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>The line to the account backend. A call acts on the account of the session ticket that it carries.</summary>
public sealed class AccountBackend
{
    /// <summary>Seconds. A little more than loading waits, so that loading tells the player what is wrong.</summary>
    const double patience = 20;

    /// <summary>Seconds. Less than loading waits: whoever cannot be reached at all is called by name.</summary>
    const double reach = 10;

    int pending;

    public bool IsWaiting => pending > 0;

    /// <param name="ticket">Another account's; the own one when left out.</param>
    public async Task<AccountAnswer> Call(string operation, JsonObject? arguments = null, string? ticket = null)
    {
        if (await hub.accounts is not { Length: > 0 } address)
            return AccountAnswer.Unreachable;
        pending++;
        var answer = await hub.httpService.Transmit(
            new()
            {
                Method = HttpVerb.Post,
                Address = new($"{address}/Client/{operation}"),
                Body = (arguments ?? []).ToJsonString(Json.Options),
                IsOrder = true, // who claims a feat waits for it, and who leaves is soon gone
                ConnectSeconds = reach,
                TotalSeconds = patience,
                Headers = { ["Content-Type"] = "application/json", ["X-Authorization"] = ticket ?? hub.gameInfo.SessionTicket ?? "" },
            }
        );
        pending--;
        var result = answer.End == HttpEnd.Finished ? Read(answer.Text) : AccountAnswer.Unreachable;
        if (result.Failed)
            Log.Warning($"{operation}: {result.Error} {result.Message}");
        return result;
    }

    static AccountAnswer Read(string text)
    {
        try
        {
            var answer = Json.Read<Envelope>(text);
            return answer.code == 200 ? new(answer.data) : new(null, answer.errorCode, answer.error, answer.errorMessage);
        }
        catch (JsonException)
        {
            return AccountAnswer.Unreachable;
        }
    }

    public sealed class Envelope
    {
        public int code;
        public JsonNode? data;
        public int errorCode;
        public string error = "Unreadable";
        public string errorMessage = "";
    }
}
