namespace Vardholm.Client;

/// <summary>The response-code table, and how a finished call becomes a row of it.</summary>
public static class VHResponseValidator
{
    static Dictionary<int, HttpCode>? rows;

    public static IReadOnlyDictionary<int, HttpCode> Rows => rows ?? LoadErrorCode();

    public static IReadOnlyDictionary<int, HttpCode> LoadErrorCode() =>
        rows = Json.Read<HttpCode[]>(Assets.Bytes("VHHttpError")).ToDictionary(row => row.code);

    /// <summary>None when the table does not know the server's code: nobody can say what the answer means.</summary>
    public static VHResponseInfo? RequestStateValidator(HttpAnswer answer) =>
        answer.End switch
        {
            HttpEnd.Finished => Rows.TryGetValue(answer.Status, out var row) ? new(row, answer.Text) : null,
            HttpEnd.TimedOut => new(Rows[HttpCode.TimedOut], "Processing the request Timed Out!"),
            HttpEnd.ConnectTimedOut => new(Rows[HttpCode.TimedOut], "Connection Timed Out!"),
            _ => new(Rows[HttpCode.NoAnswer], "Request Finished with Error! " + answer.Error),
        };
}
