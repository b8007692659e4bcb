using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>One request, read completely before the world is locked for it.</summary>
sealed class Call(Player? player, string ticket, string host, string? guest, string id, byte[] body)
{
    /// <summary>The holder of the token. Ids of the actor in a body are claims, only compared.</summary>
    public Player Me => player ?? throw new InvalidOperationException("This call is declared without a token.");

    /// <summary>Session ticket of the account backend; empty elsewhere.</summary>
    public string Ticket => ticket;

    /// <summary>By which name the client reached this machine.</summary>
    public string Host => host;

    /// <summary>The address of whoever asks from another machine; null on the server's own.</summary>
    public string? Guest => guest;

    /// <summary>The {id} of the path.</summary>
    public string Id => id;

    public bool HasBody => body.Length > 0;

    /// <summary>The body, or an exception that becomes a 400. Constructor parameters without a default value must be there.</summary>
    public T Read<T>() => Json.ReadCall<T>(body) ?? throw new JsonException("The body is null.");
}
