namespace Vardholm.Client;

/// <summary>The game's pages in social networks. A question comes first, since they open outside the game.</summary>
public sealed partial class UIManager
{
    static ServiceAddresses Pages => ServiceAddresses.All;

    public void OpenDiscord() => Ask("VH_GAME_DISCORDTXT", Pages.discord, "RSN_DISCORD");

    public void OpenFacebook() => Ask("VH_GAME_FACEBOOKTXT", Pages.facebook, "RSN_FACEBOOK");

    public void OpenTwitter() => Ask("VH_GAME_TWITTERTXT", Pages.twitter, "RSN_TWITTER");

    public void OpenInsta() => Ask("VH_GAME_INSTATXT", Pages.instagram, "RSN_INSTA");

    public void OpenTwitch() => Ask("VH_GAME_TWITCHTXT", Pages.twitch, "RSN_TWITCH");

    public void OpenReddit() => Ask("VH_GAME_REDDITTXT", Pages.reddit, null);

    void Ask(string question, string page, string? achievement)
    {
        gm.popup.Ask(Utils.Text(question), Go, VHPopUpType.PLAYER);

        void Go()
        {
            Scene.Device.Open(page);
            if (achievement != null)
                gm.achievementManager.SetAchievement(achievement, 1);
        }
    }

    /// <summary>A text as part of an address.</summary>
    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);
}
