/*
 * Lists the HTTP methods of a call; HttpTransport sends the member's own name, upper-cased.
 */
namespace Vardholm.Client;

public enum HttpVerb : byte
{
    Get,
    Head,
    Post,
    Put,
    Delete,
    Patch,
}
