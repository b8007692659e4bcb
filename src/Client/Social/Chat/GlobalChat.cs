namespace Vardholm.Client;

/// <summary>What was said in the hall of all players since the game was started. The chat shows it and is told of new lines.</summary>
public sealed class GlobalChat
{
    readonly HashSet<(long, string)> known = [];
    readonly List<MessageData> messages = [];

    /// <summary>In the order in which they came in.</summary>
    public IReadOnlyList<MessageData> Messages => messages;

    /// <summary>Gives the new lines, the oldest first.</summary>
    public Action<List<MessageData>>? OnMessages;

    /// <summary>A new connection may tell again what is known.</summary>
    /// <param name="said">The newest first.</param>
    public void Hear(MessageModel[] said)
    {
        var fresh = said.Reverse().Select(message => new MessageData(message)).Where(message => known.Add((message.Id, message.playerId))).ToList();
        messages.AddRange(fresh);
        OnMessages?.Invoke(fresh);
    }
}
