namespace Vardholm.Client;

public sealed class LoginResult
{
    public string PlayFabId = "";

    /// <summary>Stands for the account in every later call: never shown, written or logged.</summary>
    public string SessionTicket = "";
    public bool NewlyCreated;
}
