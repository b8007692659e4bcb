namespace Vardholm.LocalServer;

/// <summary>
/// Answers already given, by player and the key that a client repeats when it sends a call again after a broken connection.
/// So an order is carried out once however often it arrives.
/// </summary>
sealed class Replays
{
    /// <summary>Longer answers are only read, so they may be made anew.</summary>
    const int Kept = 512,
        LongestKept = 16 * 1024;

    readonly Dictionary<(string Player, string Key), (int Code, byte[]? Body)> answers = [];
    readonly Queue<(string, string)> order = [];

    public bool Find(string player, string key, out (int, byte[]?) answer) => answers.TryGetValue((player, key), out answer);

    public void Keep(string player, string key, (int Code, byte[]? Body) answer)
    {
        if (key == "" || answer.Code >= 500 && answer.Code < 600 || answer.Body?.Length > LongestKept || !answers.TryAdd((player, key), answer))
            return;
        order.Enqueue((player, key));
        if (order.Count > Kept)
            answers.Remove(order.Dequeue());
    }
}
