namespace Vardholm.Client;

/// <summary>Who is signed in, and what this run knows of the session. Nothing of it is written to disk.</summary>
public sealed class GameInfo
{
    /// <summary>Functions of the account backend, and the key under which it keeps the achievements.</summary>
    public const string PCS_GET_MY_SERVER = "getMyServer",
        PCS_SAVE_ACHIEVEMENT = "saveMyAchievement",
        PF_USER_ACHIEVEMENT = "achievements";

    /// <summary>The device's system can draw many models in one call. Every desktop can.</summary>
    public bool supportsInstancing => true;

    /// <summary>The account was made by this run's login.</summary>
    public bool isNewlyCreated { get; set; }

    /// <summary>A tester may enter a server that is not open.</summary>
    public bool TestAccount { get; set; }

    public bool HaveSessionTicket => !string.IsNullOrEmpty(SessionTicket);
    public string? SessionTicket { get; set; }
    public string? Token { get; set; }

    /// <summary>The session that the next start takes over, once: a test player's, or the own one, which is no new sign-in then.</summary>
    public string? NextToken { get; set; }
    public string? PlayfabId { get; set; }
    public string? ServLoc { get; set; }
    public string? MyPlayerId { get; set; }

    /// <summary>Tells the own realm from those in other worlds, which give their players the same ids.</summary>
    public string Realm => $"{PlayfabId}/{MyPlayerId}";

    /// <summary>The account's own notes, read by the start-up.</summary>
    public PFUserData pFUserData { get; set; } = new();

    /// <summary>The sign-ins that lead to the account.</summary>
    public PlayFabAccountInfo AccountInfo { get; set; } = new();

    /// <summary>Server time of the last start or of the last time the window was left.</summary>
    public DateTime lastConnectionTime { get; set; }

    /// <summary>One tap is enough. A restart breaks it off.</summary>
    public bool IsTakingAdvertGift { get; set; }
    public bool IsInOnboardingTutorial { get; private set; }
    public bool GameIsLoaded { get; private set; }

    public void SetInTutorial(bool value) => IsInOnboardingTutorial = value;

    public void SetGameIsLoad() => GameIsLoaded = true;

    /// <summary>The page from which newer versions come; empty in a build that is its own newest version.</summary>
    public string MarketURL => ServiceAddresses.All.storePage;

    public string TermOfUseURL => ServiceAddresses.All.termsOfUse;

    /// <summary>The server's own page where the build names none.</summary>
    public async Task<string> TermsPage() => TermOfUseURL is { Length: > 0 } page ? page : await hub.accounts + "/pages/terms";

    public bool isMe(string? id) => id != null && id == MyPlayerId;
}
