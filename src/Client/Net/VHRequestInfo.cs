namespace Vardholm.Client;

/// <summary>One call to the game server, as a builder of <see cref="VHApi"/> made it. It does not change afterwards.</summary>
public sealed record VHRequestInfo
{
    public HttpVerb method { get; init; }

    /// <summary>The path, letter case and final slash as the server expects them.</summary>
    public required string endPoint { get; init; }

    /// <summary>JSON, or none.</summary>
    public string? body { get; init; }

    /// <summary>An argument was unusable. Such a request is never sent.</summary>
    public bool invalidParam { get; init; }

    /// <summary>The content of the body was incomplete. Such a request is never sent.</summary>
    public bool invalidBody { get; init; }

    /// <summary>The request carries the session token.</summary>
    public bool NeedTocken { get; init; }

    /// <summary>The body or the answer carries a ticket, a token or a receipt: neither may be written down anywhere.</summary>
    public bool Secret { get; init; }
}
