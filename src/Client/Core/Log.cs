using System.Collections.Concurrent;

namespace Vardholm.Client;

public enum LogType1
{
    error,
    warning,
    neutral,
    socket,
    request,
}

/// <summary>What the client says about itself. The in-game console and the tests listen.</summary>
public static class Log
{
    public static event Action<string, LogType1>? Written;

    /// <summary>What was last known of the run, for whoever reads of its end.</summary>
    public static ConcurrentDictionary<string, string> Notes { get; } = [];

    public static void Info(string text) => Write(text, LogType1.neutral);

    public static void Warning(string text) => Write(text, LogType1.warning);

    public static void Error(string text) => Write(text, LogType1.error);

    public static void Note(string key, string value) => Notes[key] = value;

    public static void Write(string text, LogType1 type) => Written?.Invoke(text, type);
}
