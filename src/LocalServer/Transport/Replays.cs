namespace Vardholm.LocalServer;

/// <summary>
/// Answers already given, by player and the key that a client repeats when it sends a call again after a broken connection.
/// So an order is carried out once however often it arrives, also when the server was started anew in between.
/// </summary>
sealed class Replays(Game game)
{
    /// <summary>Longer answers are only read, so they may be made anew.</summary>
    const int Kept = 512,
        LongestKept = 16 * 1024;

    readonly Dictionary<(string Player, string Key), GivenAnswer> answers = game.World.Answers.ToDictionary(given => (given.Player, given.Key));

    public bool Find(string player, string key, out (int, byte[]?) answer)
    {
        bool found = answers.TryGetValue((player, key), out var given);
        answer = (given?.Code ?? 0, given?.Body);
        return found;
    }

    public void Keep(string player, string key, (int Code, byte[]? Body) answer)
    {
        if (key == "" || answer.Code is >= 500 and < 600 || answer.Body?.Length > LongestKept)
            return;
        var given = new GivenAnswer(player, key, answer.Code, answer.Body);
        if (!answers.TryAdd((player, key), given))
            return;
        var kept = game.World.Answers;
        kept.Enqueue(given);
        if (kept.Count > Kept && kept.Dequeue() is var oldest)
            answers.Remove((oldest.Player, oldest.Key));
    }
}
