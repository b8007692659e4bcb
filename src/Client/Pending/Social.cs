namespace Vardholm.Client;

// What the rest of the client needs of clans, chat and mail until src/Client/Social has it.

public sealed class MessagerineInterneService
{
    public void GetInternalMessage() { }

    /// <summary>Date of the newest letter.</summary>
    public DateTime GetLastDateInternalMessage() => new(1999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public void AddInternalMessages(MessagerieInterneMsg[] messages) { }

    public void RefreshInternalMessage() { }
}

public sealed class ClanNotifPanel : Component
{
    public void Init() { }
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

public sealed class ClanPanelSelectorScript : Component
{
    public void SelectPanel(string id) { }
}

public sealed class PlayerSheetPanelScript : Component
{
    public string originPanel = "";

    public void Setup(string playerId) { }
}

public sealed class ClanSheetPanelScript : Component
{
    public string originPanel = "";

    public void Setup(string clanId) { }
}
