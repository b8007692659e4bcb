namespace Vardholm.Client;

/// <summary>One call as the network sees it. It may be sent again: each sending makes a fresh message of it.</summary>
public sealed class HttpCall
{
    CancellationTokenSource? sending;

    public required HttpVerb Method { get; init; }
    public required Uri Address { get; init; }
    public Dictionary<string, string> Headers { get; } = [];
    public string? Body { get; init; }

    /// <summary>What is asked for is a web page, not data.</summary>
    public bool ForPage { get; init; }

    /// <summary>The player waits for it.</summary>
    public bool IsOrder { get; init; }

    public double ConnectSeconds { get; init; } = 20;
    public double TotalSeconds { get; init; } = 60;

    /// <summary>A call is aborted once and for all: it is not sent again.</summary>
    public bool Aborted { get; private set; }

    public void Abort()
    {
        Aborted = true;
        sending?.Cancel();
    }

    internal CancellationTokenSource Begin()
    {
        sending = new();
        if (Aborted)
            sending.Cancel();
        return sending;
    }
}
