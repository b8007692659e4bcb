namespace Vardholm.Client;

/// <summary>A line that everybody hears. Faces do not travel with it, so a seal stands for its speaker.</summary>
public sealed class GlobalChatItem(MessageData message, ChatDisplay chat) : ChatItem(message, chat, Face(message, Picture(message)), Text(message))
{
    static Widget Picture(MessageData message) =>
        Utils.isMe(message.playerId)
            ? ClanWords.Face(message.playerId, FaceSize)
            : WaxSeal.Of(message.username == "" ? "?" : message.username, FaceSize - 8);
}
