namespace Vardholm.Desktop;

/// <summary>What a script expected did not happen, or a line of it cannot be understood. The message tells which.</summary>
sealed class ScriptException(string message) : Exception(message);
