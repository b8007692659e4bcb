/*
 * Lets the computer's players talk in the world chat and in clans. Three things start a line: a
 * timer that Chat sets again through Resume, words of a player that reach Hear, and a city that
 * changes hands, through Remark. On each path a rival is found, For gives the sayings in the
 * listener's language, Choose takes a line and Say fills in the names and posts it. Replies and
 * remarks are chosen at once but posted some seconds later through the timeline. The paths share
 * one memory of recent lines.
 */
using System.Text.RegularExpressions;

namespace Vardholm.LocalServer;

/// <summary>What the computer's players say: a line now and then, an answer when spoken to, a word about a lost or a won city.</summary>
sealed partial class SmallTalk(Game game)
{
    /// <summary>
    /// One pause for the whole world, not one for each rival or player.
    /// </summary>
    static readonly TimeSpan BetweenRemarks = TimeSpan.FromMinutes(3);

    readonly Queue<string> recent = new();
    /// <summary>
    /// Starts at the smallest date there is, so the first remark is never held back.
    /// </summary>
    DateTime lastRemark;

    /// <summary>
    /// The upper end of Next is excluded: the gap is 120 to 399 seconds, drawn anew each time.
    /// </summary>
    public void Resume() => game.Again(TimeSpan.FromSeconds(game.Random.Next(120, 400)), Chat);

    /// <summary>Nobody talks to an empty room. Half of the time it is the clan of somebody who is here that has something to say.</summary>
    void Chat()
    {
        if (game.Connections.Players.Select(id => game.World.Players.GetValueOrDefault(id)).FirstOrDefault(player => player != null) is { } listener)
        {
            var clan = game.Random.Next(2) == 0 ? game.World.ClanOf(listener) : null;
            // A clan without a rival stays silent this time; the line does not go to the world
            // chat instead.
            if (Pick(Company(clan)) is { } rival)
                Say(rival, Choose([.. For(listener).Idle, .. For(listener).Of(game.World.ClanOf(rival)).Idle]), clan, listener);
        }
        // Stands outside the condition, or the first empty room would end the talk for good.
        Resume();
    }

    /// <summary>Somebody here said something, to everybody or to a clan.</summary>
    public void Hear(Player speaker, string text, Clan? clan)
    {
        var company = Company(clan);
        // The name also counts inside a longer word, in any case of letters; the first rival that
        // matches takes it.
        var named = company.FirstOrDefault(p => p.Rival != null && text.Contains(p.Name, StringComparison.OrdinalIgnoreCase));
        var answers = Answers(For(speaker), text);
        // && binds before ||. Without any rival nothing happens. A rival called by name always
        // replies, and so does a random one when the text fits a topic; only talk that is neither
        // is ignored half of the time.
        if ((named ?? Pick(company)) is not { } rival || named == null && answers == null && game.Random.Next(2) == 0)
            return;
        // Chosen now and not when it is posted, so that it already counts as heard for the next
        // choice.
        var answer = Choose(answers ?? For(speaker).Replies);
        game.Timeline.At(game.Now.AddSeconds(game.Random.Next(4, 12)), () => Say(rival, answer, clan, speaker));
    }

    /// <summary>None when anything would do.</summary>
    static string[]? Answers(Sayings sayings, string text)
    {
        // The order decides: "Hello, any tips?" is a greeting, although it holds a question mark.
        if (Greeting().IsMatch(text))
            return sayings.Greetings;
        if (text.Contains('?') || text.Contains('？'))
            return sayings.Advice;
        // Whole words in small letters, without repeats. The first entry of the table that fits
        // wins, so its order matters.
        var words = Word().Matches(text.ToLowerInvariant()).Select(word => word.Value).ToHashSet();
        return Array.Find(sayings.Answers, answer => answer.Fits(text, words))?.Lines;
    }

    public void Greet(Player rival, Player visitor) => Say(rival, Choose(For(visitor).Greetings), null, visitor);

    /// <summary>A city has changed hands between a player and one of the computer's. Not for temples, which players know by no name.</summary>
    public void Remark(Player loser, Player winner, City city)
    {
        // Both sides of the comparison are equal when two players or two rivals met, and then
        // there is nothing to say. After a remark at 12:00:00 the next can come from 12:03:00 on.
        if (loser.Rival == null == (winner.Rival == null) || game.Now < lastRemark + BetweenRemarks)
            return;
        lastRemark = game.Now;
        var (rival, player) = loser.Rival != null ? (loser, winner) : (winner, loser);
        var (sayings, voice) = (For(player), For(player).Of(game.World.ClanOf(rival)));
        // Only {place} is filled here, with the name the city has now; {city} and {player} wait
        // for Say.
        var text = Choose(rival == loser ? [.. sayings.Defeats, .. voice.Defeats] : [.. sayings.Victories, .. voice.Victories])
            .Replace("{place}", city.Name);
        game.Timeline.At(game.Now.AddSeconds(game.Random.Next(5, 20)), () => Say(rival, text, null, player));
    }

    /// <summary>
    /// Without a clan the line goes to everybody. Membership is looked up when the line is due, so
    /// a rival that has left the clan during the delay says nothing.
    /// </summary>
    void Say(Player rival, string text, Clan? clan, Player to)
    {
        var entry = new ChatEntry
        {
            Type = ChatEntry.Chat,
            PlayerId = rival.Id,
            PlayerName = rival.Name,
            Text = text.Replace("{city}", game.World.HomeOf(rival).Name).Replace("{player}", to.Name),
        };
        if (clan == null)
            game.Chat.Post(entry);
        else if (clan.Members.Contains(rival.Id))
            game.Chat.Post(clan, entry);
    }

    Sayings For(Player listener) => Sayings.In(game.World.Accounts.GetValueOrDefault(listener.AccountId ?? "")?.Data.GetValueOrDefault("USER_LANG"));

    /// <summary>
    /// Each member's id must be a player of this world, or the lookup throws.
    /// </summary>
    IEnumerable<Player> Company(Clan? clan) => clan?.Members.Select(id => game.World.Players[id]) ?? game.World.Players.Values;

    Player? Pick(IEnumerable<Player> company)
    {
        var rivals = company.Where(p => p.Rival != null).ToList();
        return rivals.Count == 0 ? null : rivals[game.Random.Next(rivals.Count)];
    }

    /// <summary>A line that was not heard lately.</summary>
    string Choose(string[] choice)
    {
        // Except also drops repeats within the choice, so a line listed twice is no likelier than
        // others.
        var fresh = choice.Except(recent).ToArray();
        // When all were heard lately, any may come again. The choice must hold at least one line.
        var line = (fresh.Length > 0 ? fresh : choice)[game.Random.Next(fresh.Length > 0 ? fresh.Length : choice.Length)];
        recent.Enqueue(line);
        if (recent.Count > 12)
            recent.Dequeue();
        return line;
    }

    /// <summary>
    /// Word boundaries keep "hi" from matching in "this". The East Asian greetings stand outside
    /// them, as those scripts often write words without blanks between. 안녕하세요 matches, but 안녕히,
    /// which begins a farewell, does not.
    /// </summary>
    [GeneratedRegex(
        @"\b(hi|hey|hello|good (morning|evening|day)|salut|bonjour|bonsoir|coucou|hallo|moin|servus|guten (morgen|tag|abend)"
            + @"|hola|buen[oa]s (días|tardes)|ciao|salve|buongiorno|buonasera|olá|oi|bom dia|boa tarde|привет|здравствуй(те)?|добр(ый|ое) (день|вечер|утро)"
            + @"|cześć|hej|witaj(cie)?|dzień dobry|dobry wieczór|selam|merhaba|günaydın|iyi akşamlar)\b"
            + "|こんにち|こんばん|おはよ|やあ|안녕(?!히)|반가|你好|您好|大家好|早安|早上好|晚上好|哈囉|嗨",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex Greeting();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
