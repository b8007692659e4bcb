namespace Vardholm.LocalServer;

/// <summary>The game code travels as the HTTP status; the body is the bare record, or nothing.</summary>
readonly record struct Answer(int Code, object? Body = null)
{
    public static readonly Answer Done = new(200);

    /// <summary>The ordinary refusal: the waiting screen unlocks and changes nothing.</summary>
    public static readonly Answer Refused = new(Codes.Refused);

    /// <summary>For calls whose screen takes every other answer as a success.</summary>
    public static readonly Answer Bad = new(400);

    public static readonly Answer NotFound = new(404);

    public static Answer Ok(object? body) => new(200, body ?? Null);

    /// <summary>Body of an answer that is the JSON value null.</summary>
    public static readonly object Null = new();
}
