namespace Vardholm.Client;

/// <summary>The clan's chat as the file holds it.</summary>
public sealed class ChatSaveModel
{
    public string clanId = "";
    public MessageData[] msgData = [];

    /// <summary>Entries that the player has not read.</summary>
    public int unread;

    public ChatSaveData ToChatData() => new(this);
}
