using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>What the account backend says to one operation: its data, or the number, name and sentence of a refusal.</summary>
public sealed record AccountAnswer(JsonNode? Data, int ErrorCode = 0, string Error = "", string Message = "")
{
    public const int AccountNotFound = 1001,
        AccountBanned = 1002,
        WorldIsFull = 1003,
        NotAuthenticated = 1074;

    public static readonly AccountAnswer Unreachable = new(null, 500, "Unreachable", "The account service does not answer.");

    public bool Failed => Error.Length > 0;

    /// <summary>Throws a <see cref="System.Text.Json.JsonException"/> when the data is no such record.</summary>
    public T Read<T>() => Json.Read<T>(Data?.ToJsonString() ?? "null");
}
