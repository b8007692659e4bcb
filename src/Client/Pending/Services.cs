namespace Vardholm.Client;

// What the rest of the client needs of tracking, notifications and other outside services until src/Client/Services has it.

public sealed class RatingController : Component
{
    /// <summary>A box has just been opened: a good moment to ask.</summary>
    public bool HasOpenedChest;

    /// <summary>So is the first purchase.</summary>
    public bool HasMadeFirstIAP;
}

/// <summary>The help desk. Its fields travel with each letter to the support.</summary>
public sealed class ZendeskMain : Component
{
    public readonly Dictionary<string, string> hiddenFields = [];

    /// <summary>There is somebody to write to.</summary>
    public bool IsOpen => false;

    public void OpenSupport(string category) { }

    public void SetAnonymousIdentity(string email, string username) { }
}
