using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Talk over the realtime channel.</summary>
sealed class ChatCalls(Game game) : ICalls
{
    const int LongestLine = 200,
        Replayed = 20;

    /// <summary>Of a player's line. What he says meanwhile comes all at once when it is back.</summary>
    static readonly TimeSpan Gap = TimeSpan.FromSeconds(20);

    /// <summary>For so long a client says a line again that it has not heard.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(15);

    public void Declare(Routes routes)
    {
        routes.Events["global:chat:message:post"] = (player, text) => Say(player, text, null);
        routes.Events["clan:chat:message:post"] = (player, text) =>
        {
            if (game.World.ClanOf(player) is { } clan)
                Say(player, text, clan);
        };
        routes.Events["clan:chat:feed:pull"] = PullFeed;
        // Nobody can ask for what was said before, so whoever comes in hears the last lines, and all that may answer for one of his own.
        routes.Greetings.Add(player =>
        {
            var said = game.World.Chat;
            foreach (var entry in said.Where((entry, place) => place >= said.Count - Replayed || entry.Date + Patience > game.Now))
                game.Push(player.Id, "global:chat:message:emit", entry);
        });
    }

    /// <summary>To a clan, or to everybody.</summary>
    void Say(Player player, string text, Clan? clan)
    {
        text = text.Trim();
        if (Spelling.IsBlank(text) || !game.Chat.MaySpeak(player, Gap))
            return;
        var entry = new ChatEntry
        {
            Type = ChatEntry.Chat,
            PlayerId = player.Id,
            PlayerName = player.Name,
            Text = text.Length <= LongestLine ? text : text[..LongestLine],
        };
        if (clan == null)
            game.Chat.Post(entry);
        else
            game.Chat.Post(clan, entry);
        game.SmallTalk.Hear(player, entry.Text, clan);
    }

    void PullFeed(Player player, string text)
    {
        if (game.World.ClanOf(player) is not { } clan || Read(text) is not { } wanted)
            return;
        var entries = clan.Feed.Where(entry => entry.Date > wanted.D).TakeLast(Math.Clamp(wanted.T, 0, 200)).Reverse();
        game.Push(player.Id, "clan:chat:feed:emit", entries);
    }

    static PullBody? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<PullBody>(text, Json.Options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    record PullBody(int T, DateTime D);
}
