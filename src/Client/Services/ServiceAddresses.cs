namespace Vardholm.Client;

/// <summary>The accounts, addresses and pages of outside services that this build uses. An empty one is not offered.</summary>
public sealed class ServiceAddresses
{
    static ServiceAddresses? known;

    /// <summary>The account backend's title for each environment.</summary>
    public Dictionary<string, string> titles = [];
    public string developerMail = "";
    public string supportMail = "";

    /// <summary>Where the operators look players up.</summary>
    public string backOffice = "";

    public static ServiceAddresses All => known ??= Json.Read<ServiceAddresses>(Assets.Bytes("services"));
}
