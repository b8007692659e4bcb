using System.Text.Json;

namespace Vardholm.Client;

/// <summary>What a caller gets: the row of the answer's code, and the texts that travelled.</summary>
public sealed record VHResponseInfo(HttpCode vhCode, string dataAsText, string requestBody = "")
{
    /// <summary>The server did what was asked.</summary>
    public bool Granted => vhCode.code is >= 200 and <= 202;

    /// <summary>The answer as a record; none when it cannot be read as one.</summary>
    public T? Read<T>()
        where T : class
    {
        try
        {
            return Json.Read<T>(dataAsText);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
