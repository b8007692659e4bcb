namespace Vardholm.LocalServer;

/// <summary>What a player was answered to a call that may come again.</summary>
sealed record GivenAnswer(string Key, DateTime Date, int Code, byte[]? Body = null);
