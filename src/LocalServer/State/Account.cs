namespace Vardholm.LocalServer;

/// <summary>What the account backend knows of one account.</summary>
sealed class Account
{
    public required string Id { get; init; }

    /// <summary>"kind:id" of each device and social account linked to it.</summary>
    public HashSet<string> Links { get; init; } = [];
    public Dictionary<string, string> Data { get; init; } = [];
    public Dictionary<string, long> Achievements { get; init; } = [];
    public string? PlayerId { get; set; }
    public bool Forbidden { get; set; }
}
