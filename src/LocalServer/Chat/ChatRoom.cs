namespace Vardholm.LocalServer;

/// <summary>Keeps what is said, and tells those who are here: the speaker too, whose client adds nothing by itself.</summary>
sealed class ChatRoom(Game game)
{
    const int Kept = 200;
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    /// <summary>When each has paused for all that he has said.</summary>
    readonly Dictionary<string, DateTime> rested = [];

    /// <summary>Only with pauses: one who speaks without end would push out what the others have said.</summary>
    /// <param name="ahead">How much of those pauses may still lie before him.</param>
    public bool MaySpeak(Player player, TimeSpan ahead = default)
    {
        var due = rested.GetValueOrDefault(player.Id);
        if (due > game.Now + ahead)
            return false;
        rested[player.Id] = (due > game.Now ? due : game.Now) + Pause;
        return true;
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
