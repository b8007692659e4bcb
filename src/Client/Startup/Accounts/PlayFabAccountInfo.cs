namespace Vardholm.Client;

/// <summary>The sign-ins that lead to the current account.</summary>
public sealed class PlayFabAccountInfo
{
    public bool LinkByGooglePlay;
    public bool LinkByFacebook;
    public bool LinkBySIWA;
    public string? SIWACustomID;
}
