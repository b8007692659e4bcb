namespace Vardholm.LocalServer;

sealed class Clan
{
    public required string Id { get; init; }
    public required string Name { get; set; }
    public required string Leader { get; set; }
    public List<string> Members { get; init; } = [];
    public HashSet<string> Requests { get; init; } = [];
    public HashSet<string> Invitations { get; init; } = [];
    public List<ChatEntry> Feed { get; init; } = [];
}
