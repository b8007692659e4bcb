/*
 * Builds the answers of the account backend in two shapes: success with code 200 and its data, and
 * failure with code 400, an error number, a name and a message.
 */
namespace Vardholm.LocalServer;

/// <summary>Answers of the account backend carry their code in the body too.</summary>
static class BackendAnswer
{
    /// <summary>
    /// Without data the member is still there, as an empty object.
    /// </summary>
    public static Answer Ok(object? data = null) => new(200, new { code = 200, data = data ?? new { } });

    public static Answer Error(int errorCode, string error, string errorMessage) =>
        new(
            400,
            new
            {
                code = 400,
                error,
                errorCode,
                errorMessage,
            }
        );

    /// <summary>
    /// Fixed instances, shared by all requests. NotAuthenticated goes out with 400 like the others,
    /// so clients tell failures apart by errorCode.
    /// </summary>
    public static readonly Answer BadRequest = Error(1000, "InvalidParams", "The request cannot be read."),
        AccountNotFound = Error(1001, "AccountNotFound", "There is no such account."),
        AccountBanned = Error(1002, "AccountBanned", "This account is closed."),
        WorldIsFull = Error(1003, "WorldIsFull", "This world takes no more newcomers."),
        NotAuthenticated = Error(1074, "NotAuthenticated", "Sign in first."),
        AlreadyLinked = Error(1012, "LinkedIdentifierAlreadyClaimed", "This sign-in belongs to another account."),
        NotLinked = Error(1014, "AccountNotLinked", "This sign-in is not linked to the account."),
        UnknownFunction = Error(1131, "CloudScriptNotFound", "There is no such function.");
}
