namespace Vardholm.Client;

/// <summary>A letter to the makers of the game.</summary>
public sealed class OutgoingLetter
{
    public string domain = ServiceAddresses.All.mailDomain;
    public string from = ServiceAddresses.All.senderMail;
    public string to = ServiceAddresses.All.supportMail;

    /// <summary>Where the player wants his answer. Anybody can type any address, so it is never the sender.</summary>
    public string replyTo = "";
    public string subject = "";
    public string text = "";
}
