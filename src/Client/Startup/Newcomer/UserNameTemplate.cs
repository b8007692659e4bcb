namespace Vardholm.Client;

/// <summary>A name that the server proposes to a new player.</summary>
public sealed class UserNameTemplate
{
    public string n = "";
}
