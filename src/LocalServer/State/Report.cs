namespace Vardholm.LocalServer;

/// <summary>A finished battle as its player reads it; <see cref="Content"/> is sent as it stands.</summary>
sealed record Report(string Id, DateTime Date, BattleReport Content);
