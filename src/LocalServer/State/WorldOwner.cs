namespace Vardholm.LocalServer;

/// <summary>Whoever keeps the world on his machine: the id that opens his realm there, and the one by which others know him.</summary>
public sealed record WorldOwner(string Own, string Known);
