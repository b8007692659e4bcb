namespace Vardholm.LocalServer;

/// <summary>Marks a connection with the service it came in by, and a call with the one it belongs to.</summary>
sealed record Listener(Service Service);
