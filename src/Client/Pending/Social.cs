namespace Vardholm.Client;

// What the rest of the client needs of clans, chat and mail until src/Client/Social has it.

public sealed class MessagerineInterneService
{
    public void GetInternalMessage() { }
}

public sealed class ClanController : Component
{
    public void Init() { }

    public void SaveMessage() { }
}

public sealed class ClanNotifPanel : Component
{
    public void Init() { }
}

public sealed class ChatPanel : Component
{
    public void Init() { }
}
