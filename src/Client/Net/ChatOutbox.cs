namespace Vardholm.Client;

/// <summary>
/// What the player has said and not yet heard back. The server repeats each line to its speaker, so a line that was cut off on its way is
/// said again when the channel is back, and one that did arrive is not.
/// </summary>
sealed class ChatOutbox(Action<string, ChatType> send)
{
    // Seconds.
    const double betweenLines = 1.2, // the server takes one a second
        untilHistory = 2, // a new channel first tells what was said last
        patience = 900; // a dead channel may seem open for so long; after that, the server did not want the line

    sealed class Line
    {
        public required string Text;
        public required ChatType Type;
        public required string Speaker;
        public bool WentOut;

        /// <summary>When it went into the channel that is open now.</summary>
        public double? Sent;
    }

    readonly List<Line> lines = [];
    readonly HashSet<(ChatType, string Speaker, string Date)> heard = [];
    double next;

    public bool IsEmpty => lines.Count == 0;

    public void Say(string text, ChatType type, string speaker) =>
        lines.Add(
            new()
            {
                Text = text.Trim(),
                Type = type,
                Speaker = speaker,
            }
        );

    /// <summary>A new channel: nobody knows what became of the lines that went into the old one.</summary>
    public void Begin(double now)
    {
        foreach (var line in lines)
            line.Sent = null;
        next = now + untilHistory;
    }

    /// <summary>While the channel is open.</summary>
    public void Step(double now)
    {
        lines.RemoveAll(line => now > line.Sent + patience);
        if (now < next || lines.Find(line => line.Sent == null) is not { } line)
            return;
        (line.Sent, line.WentOut) = (now, true);
        next = now + betweenLines;
        send(line.Text, line.Type);
    }

    /// <summary>A new channel also tells what was said long ago. That is no line that waits here, though it may have the same words.</summary>
    public void Hear(MessageModel message, ChatType type)
    {
        if (!heard.Add((type, message.p, message.d)))
            return;
        int at = lines.FindIndex(line => line.WentOut && line.Type == type && line.Speaker == message.p && line.Text == message.m);
        if (at >= 0)
            lines.RemoveAt(at);
    }
}
