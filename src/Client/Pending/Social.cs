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

public sealed class ClanInvitData
{
    public string clanId = "";
}

public sealed class ClanController : Component
{
    /// <summary>Invitations received, and requests sent.</summary>
    public List<ClanInvitData> invitDatas = [];
    public List<ClanInvitData> requestDatas = [];

    public void Init() { }

    public void SaveMessage() { }

    public void OnPlayerQuitClan() { }

    public void UpdateClanDonNotif() { }
}

public sealed class ClanNotifPanel : Component
{
    public void Init() { }
}

public sealed class ChatPanel : Component
{
    public void Init() { }
}
