namespace Vardholm.Client;

/// <summary>A social sign-in: how the backend names its operations, and where the session notes that it is linked.</summary>
public sealed record SignInProvider(string Name, string Login, string Link, string Unlink, string TokenMember)
{
    public static readonly SignInProvider Google = new(
        "Google",
        "LoginWithGoogleAccount",
        "LinkGoogleAccount",
        "UnlinkGoogleAccount",
        "ServerAuthCode"
    );
    public static readonly SignInProvider Facebook = new(
        "Facebook",
        "LoginWithFacebook",
        "LinkFacebookAccount",
        "UnlinkFacebookAccount",
        "AccessToken"
    );

    public void Note(PlayFabAccountInfo info, bool linked)
    {
        if (this == Google)
            info.LinkByGooglePlay = linked;
        else
            info.LinkByFacebook = linked;
    }
}
