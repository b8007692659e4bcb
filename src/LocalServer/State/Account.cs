namespace Vardholm.LocalServer;

/// <summary>What the account backend knows of one account.</summary>
sealed class Account
{
    public required string Id { get; init; }
    public required DateTime Created { get; init; }

    /// <summary>The device and social identities that lead to this account, one of each kind.</summary>
    public Dictionary<Identity, string> Links { get; init; } = [];

    /// <summary>Since when no device and no sign-in leads here any more.</summary>
    public DateTime? UnlinkedSince { get; set; }

    /// <summary>Older sessions are over: somebody else may have opened them.</summary>
    public DateTime SessionsSince { get; set; }
    public Dictionary<string, string> Data { get; init; } = [];
    public Dictionary<string, Achievement> Achievements { get; init; } = [];
    public string? PlayerId { get; set; }
    public bool Forbidden { get; set; }

    public void Link(Identity identity, string id)
    {
        Links[identity] = id;
        UnlinkedSince = null;
    }

    /// <summary>False when there was no such link.</summary>
    public bool Unlink(Identity identity, DateTime now)
    {
        if (!Links.Remove(identity))
            return false;
        if (Links.Count == 0)
            UnlinkedSince = now;
        return true;
    }
}

/// <summary>Progress toward an achievement and whether its reward was taken.</summary>
sealed record Achievement(long Value, bool Rewarded);
