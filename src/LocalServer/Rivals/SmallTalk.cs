using System.Text.RegularExpressions;

namespace Vardholm.LocalServer;

/// <summary>What the computer's players say: a line now and then, an answer when spoken to, a word about a lost city.</summary>
sealed partial class SmallTalk(Game game)
{
    record Lines(string[] Idle, string[] Greetings, string[] Advice, string[] Replies, string[] Defeats);

    static readonly TimeSpan BetweenComplaints = TimeSpan.FromMinutes(3);

    readonly Lines lines = DataFile.Read<Lines>("SmallTalk.json");
    readonly Queue<string> recent = new();
    DateTime lastComplaint;

    public void Resume() => game.Again(TimeSpan.FromSeconds(game.Random.Next(120, 400)), Chat);

    /// <summary>Nobody talks to an empty room.</summary>
    void Chat()
    {
        if (game.Connections.Players.Any() && Pick(game.World.Players.Values) is { } rival)
            Say(rival, Choose(lines.Idle), null);
        Resume();
    }

    /// <summary>Somebody here said something, to everybody or to a clan.</summary>
    public void Hear(Player speaker, string text, Clan? clan)
    {
        var company = clan?.Members.Select(id => game.World.Players[id]) ?? game.World.Players.Values;
        var named = company.FirstOrDefault(p => p.Rival != null && text.Contains(p.Name, StringComparison.OrdinalIgnoreCase));
        bool asked = text.Contains('?');
        if ((named ?? Pick(company)) is not { } rival || named == null && !asked && !Greeting().IsMatch(text) && game.Random.Next(2) == 0)
            return;
        var answer = Choose(
            Greeting().IsMatch(text) ? lines.Greetings
            : asked ? lines.Advice
            : lines.Replies
        );
        game.Timeline.At(game.Now.AddSeconds(game.Random.Next(4, 12)), () => Say(rival, answer, clan, speaker));
    }

    public void Complain(Player loser, Player winner, City city)
    {
        if (loser.Rival == null || winner.Rival != null || game.Now < lastComplaint + BetweenComplaints)
            return;
        lastComplaint = game.Now;
        var text = Choose(lines.Defeats).Replace("{place}", city.Name);
        game.Timeline.At(game.Now.AddSeconds(game.Random.Next(5, 20)), () => Say(loser, text, null, winner));
    }

    void Say(Player rival, string text, Clan? clan, Player? to = null)
    {
        var entry = new ChatEntry
        {
            Type = ChatEntry.Chat,
            PlayerId = rival.Id,
            PlayerName = rival.Name,
            Text = text.Replace("{city}", game.World.Cities[rival.MainCity].Name).Replace("{player}", to?.Name),
        };
        if (clan == null)
            game.Chat.Post(entry);
        else if (clan.Members.Contains(rival.Id))
            game.Chat.Post(clan, entry);
    }

    Player? Pick(IEnumerable<Player> company)
    {
        var rivals = company.Where(p => p.Rival != null).ToList();
        return rivals.Count == 0 ? null : rivals[game.Random.Next(rivals.Count)];
    }

    /// <summary>A line that was not heard lately.</summary>
    string Choose(string[] choice)
    {
        var fresh = choice.Except(recent).ToArray();
        var line = (fresh.Length > 0 ? fresh : choice)[game.Random.Next(fresh.Length > 0 ? fresh.Length : choice.Length)];
        recent.Enqueue(line);
        if (recent.Count > 12)
            recent.Dequeue();
        return line;
    }

    [GeneratedRegex(
        @"\b(hi|hey|hello|good (morning|evening|day)|salut|bonjour|bonsoir|coucou)\b",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex Greeting();
}
