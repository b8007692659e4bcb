namespace Vardholm.Client;

/// <summary>What was said in a clan, by <see cref="MessageData.Id"/>, in the order in which it came in.</summary>
public sealed class ChatSaveData(string clanId = "")
{
    public string clanId = clanId;
    public OrderedDictionary<long, MessageData> msgData = [];

    public ChatSaveData(ChatSaveModel saved)
        : this(saved.clanId)
    {
        foreach (var message in saved.msgData)
            msgData[message.Id] = message;
    }

    /// <summary>Only the last entries are worth keeping.</summary>
    public ChatSaveModel ToSaveModel(int maxMsg, int unread) =>
        new()
        {
            clanId = clanId,
            msgData = [.. msgData.Values.TakeLast(maxMsg)],
            unread = unread,
        };
}
