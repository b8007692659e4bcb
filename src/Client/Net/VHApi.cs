namespace Vardholm.Client;

/// <summary>
/// The catalogue of the game server's addresses: one builder each. A builder only describes the request; whoever calls it sends it.
/// </summary>
public static partial class VHApi
{
    static VHRequestInfo Get(string endPoint, bool valid = true) =>
        new()
        {
            method = HttpVerb.Get,
            endPoint = endPoint,
            invalidBody = !valid,
            NeedTocken = true,
        };

    static VHRequestInfo Post(string endPoint, string? body = null, bool valid = true) =>
        new()
        {
            method = HttpVerb.Post,
            endPoint = endPoint,
            body = body,
            invalidBody = !valid,
            NeedTocken = true,
        };

    /// <summary>For those who have no session yet, and for addresses that ask for none.</summary>
    static VHRequestInfo Open(string endPoint, string? body = null, bool valid = true) => Post(endPoint, body, valid) with { NeedTocken = false };

    /// <summary>An id as one step of a path, whatever it holds.</summary>
    static string Step(string? id) => Uri.EscapeDataString(id ?? "");
}
