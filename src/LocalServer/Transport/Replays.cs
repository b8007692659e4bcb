namespace Vardholm.LocalServer;

/// <summary>
/// Answers already given, by the key that a client repeats when it sends a call again after a broken connection. So an order is carried
/// out once however often it arrives, also when the server was started anew in between. Each player's are kept with the player: what
/// others do meanwhile pushes nothing out.
/// </summary>
sealed class Replays(Game game)
{
    /// <summary>So many stay however old they are: a machine that slept finds its clock hours ahead, and its client still waiting.</summary>
    const int AlwaysKept = 50;

    /// <summary>More than any client sends. Answers are saved with the world, and a request written by hand can name any key.</summary>
    const int LongestKey = 64,
        MostKept = 2000;

    /// <summary>Clients give up after 17 tries with a minute's patience each.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(20);

    public static (int, byte[]?)? Find(Player player, string key) =>
        player.Answers.FirstOrDefault(given => given.Key == key) is { } given ? (given.Code, given.Body) : null;

    public void Keep(Player player, string key, (int Code, byte[]? Body) answer)
    {
        if (key.Length is 0 or > LongestKey || answer.Code is >= 500 and < 600)
            return;
        var kept = player.Answers;
        kept.Enqueue(new(key, game.Now, answer.Code, answer.Body));
        while (kept.Count > AlwaysKept && (kept.Count > MostKept || kept.Peek().Date + Patience < game.Now))
            kept.Dequeue();
    }
}
