namespace Vardholm.Client;

/// <summary>Lines of the log that name their subject, as "[Lesson] ...". The table "DebugTags" says where each subject is heard, and how it looks.</summary>
public static class CustomDebugClass
{
    static readonly ListDebugConfig[] lisDebugConfig = Json.Read<ListDebugConfig[]>(Assets.Bytes("DebugTags"));

    public static void LogMessage(string message, string key) => Log.Info($"[{key}] {message}");

    public static void LogWarning(string message, string key) => Log.Warning($"[{key}] {message}");

    /// <summary>None when the line has no subject, or one that the table does not know.</summary>
    public static ListDebugConfig? Of(string line) =>
        line is ['[', ..] && line.IndexOf(']') is > 0 and var end
            ? Array.Find(lisDebugConfig, entry => line.AsSpan(1, end - 1).Equals(entry.tag, StringComparison.OrdinalIgnoreCase))
            : null;

    /// <summary>The line as the console shows it.</summary>
    public static string CreateMessage(string line)
    {
        var text = Markup.Plain(line);
        if (Of(line) is not { } look)
            return text;
        text = $"<color={look.color}><size={look.size}>{text}</size></color>";
        if (look.bold)
            text = $"<b>{text}</b>";
        return look.italic ? $"<i>{text}</i>" : text;
    }
}
