namespace Vardholm.Client;

/// <summary>What the store says of one purchase.</summary>
/// <param name="Id">Of the transaction.</param>
/// <param name="Receipt">JSON that the game server checks. Never to be logged.</param>
/// <param name="Failure">None when it was paid for.</param>
public sealed record Purchase(string Key, string Id = "", string Receipt = "", string? Failure = null)
{
    /// <summary>The failure of a player who changed his mind.</summary>
    public const string Cancelled = "UserCancelled";
}
