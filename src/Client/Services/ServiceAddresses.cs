namespace Vardholm.Client;

/// <summary>The accounts, addresses and pages of outside services that this build uses. An empty one is not offered.</summary>
public sealed class ServiceAddresses
{
    static ServiceAddresses? known;

    /// <summary>The account backend's title for each environment.</summary>
    public Dictionary<string, string> titles = [];
    public string developerMail = "";
    public string supportMail = "";
    public string storePage = "";

    /// <summary>Letters of the game go out under this domain and sender.</summary>
    public string mailDomain = "";
    public string senderMail = "";
    public string surveyMail = "";

    /// <summary>The game's pages in social networks.</summary>
    public string discord = "";
    public string facebook = "";
    public string twitter = "";
    public string instagram = "";
    public string twitch = "";
    public string reddit = "";

    public string termsOfUse = "";

    public static ServiceAddresses All => known ??= Json.Read<ServiceAddresses>(Assets.Bytes("services"));
}
