using System.Text;

namespace Vardholm.Client;

public enum HttpEnd
{
    /// <summary>The server answered, with whatever code.</summary>
    Finished,
    Failed,
    TimedOut,
    ConnectTimedOut,
    Aborted,
}

/// <summary>How a call ended. Codes such as 624 or 777 are ordinary answers.</summary>
public sealed record HttpAnswer(HttpEnd End, int Status = 0, byte[]? Data = null, string Error = "")
{
    public byte[] Bytes { get; } = Data ?? [];
    public string Text => Encoding.UTF8.GetString(Bytes);
}
