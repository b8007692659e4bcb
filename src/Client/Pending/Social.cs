namespace Vardholm.Client;

// What the rest of the client needs of clans, chat and mail until src/Client/Social has it.

public sealed class MessagerineInterneService
{
    public void GetInternalMessage() { }

    /// <summary>Date of the newest letter.</summary>
    public DateTime GetLastDateInternalMessage() => new(1999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public void AddInternalMessages(MessagerieInterneMsg[] messages) { }

    public void RefreshInternalMessage() { }

    /// <summary>Gifts of the clan, the newest first.</summary>
    public List<MessagerieInterneMsg> GetClanInternalMessagesList() => GameManager.Data?.clanInternalMessages ?? [];

    public void SetUsedClan(string id)
    {
        GetClanInternalMessagesList().Find(letter => letter._id == id)?.uD = Utils.DateToString(Utils.dateNow);
        UIEventManager.TriggerEvent(Events.RefreshMessagerie);
    }
}

/// <summary>Hands what is said to the lines on the map.</summary>
public sealed class ChatPanel : Component
{
    static GameManager hub => GameManager.instance!;

    public void Init()
    {
        hub.socket.OnReceiveGlobalMessage += messages => Show(messages, ChatType.Global);
        hub.socket.OnReceiveClanMessage += messages => Show(messages, ChatType.Clan);
    }

    static void Show(MessageModel[] messages, ChatType type)
    {
        foreach (var message in messages)
            hub.uiManager.chatThumbnail?.DisplayMessage(message, type);
    }

    public void Refresh() { }
}
