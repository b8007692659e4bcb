namespace Vardholm.LocalServer;

/// <summary>Keeps what is said, and tells those who are here: the speaker too, whose client adds nothing by itself.</summary>
sealed class ChatRoom(Game game)
{
    const int Kept = 200;
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    readonly Dictionary<string, DateTime> last = [];

    /// <summary>Only after a pause: one who speaks without end would push out what the others have said.</summary>
    public bool MaySpeak(Player player)
    {
        bool may = !last.TryGetValue(player.Id, out var date) || game.Now >= date + Pause;
        if (may)
            last[player.Id] = game.Now;
        return may;
    }

    public void Post(Clan clan, ChatEntry entry)
    {
        entry = Keep(clan.Feed, entry);
        // Whom it is about hears it too, though he may have left.
        foreach (var member in clan.Members.Union([entry.PlayerId]))
            game.Push(member, "clan:chat:message:emit", entry);
    }

    public void Post(ChatEntry entry)
    {
        entry = Keep(game.World.Chat, entry);
        foreach (var player in game.Connections.Players)
            game.Push(player, "global:chat:message:emit", entry);
    }

    ChatEntry Keep(List<ChatEntry> entries, ChatEntry entry)
    {
        var earliest = entries.Count == 0 ? DateTime.MinValue : entries[^1].Date.AddMilliseconds(1);
        entry = entry with { Date = game.Now > earliest ? game.Now : earliest };
        entries.Add(entry);
        if (entries.Count > Kept)
            entries.RemoveAt(0);
        return entry;
    }
}
