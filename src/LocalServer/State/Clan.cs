namespace Vardholm.LocalServer;

sealed class Clan
{
    public required string Id { get; init; }
    public required string Name { get; set; }
    public required string Leader { get; set; }
    public string Description { get; set; } = "";
    public List<string> Banner { get; set; } = [];
    public List<string> Languages { get; set; } = [];

    /// <summary>Anybody may join without asking.</summary>
    public bool IsOpen { get; set; }
    public List<string> Members { get; init; } = [];
    public HashSet<string> Requests { get; init; } = [];
    public HashSet<string> Invitations { get; init; } = [];

    /// <summary>Cities that members took on the quest days of this week.</summary>
    public long QuestProgress { get; set; }

    /// <summary>Events and chat, the newest last.</summary>
    public List<ChatEntry> Feed { get; init; } = [];
}
