namespace Vardholm.Client;

/// <summary>A line of the console.</summary>
/// <param name="message">Where an error came from; empty for most.</param>
public sealed record ConsoleEntry(string info, string message, LogType1 type, DateTime time);
