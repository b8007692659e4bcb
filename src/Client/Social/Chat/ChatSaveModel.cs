namespace Vardholm.Client;

/// <summary>The clan's chat as the file holds it.</summary>
public sealed class ChatSaveModel
{
    public string clanId = "";
    public MessageData[] msgData = [];

    public ChatSaveData ToChatData() => new(this);
}
