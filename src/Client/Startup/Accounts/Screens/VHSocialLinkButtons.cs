/*
 * Shows either the link or the unlink button in the same place, depending on the session's
 * LinkByFacebook. A tap goes through Start, which disables the button and hands over to the auth
 * service. When that flow ends it raises LinkButtonsRefresh, and RefreshButtons chooses the button
 * anew.
 */
namespace Vardholm.Client;

/// <summary>Ties the account to a sign-in, or unties it.</summary>
public sealed class VHSocialLinkButtons : Component
{
    readonly YesButton linkFB = new()
    {
        Name = "LinkButton",
        Key = "VH_LINK",
        Icon = "key",
        Size = ButtonSize.Large,
    };
    readonly PlainButton unlinkFB = new()
    {
        Name = "UnlinkButton",
        Key = "VH_UNLINK",
        Size = ButtonSize.Large,
        Active = false,
    };

    public Widget Layout()
    {
        linkFB.Clicked = () => Start(linkFB, hub.authService.RestoreOrLinkWithFacebook);
        unlinkFB.Clicked = AskToUnlink;
        return new Stack
        {
            Name = "VHSocialLinkButtons",
            Width = 420,
            Anchor = Anchor.Top,
            Components = [this],
            Children = [linkFB, unlinkFB],
        };
    }

    protected override void OnSetUp() => UIEventManager.StartListening(Events.LinkButtonsRefresh, RefreshButtons, Life);

    /// <summary>Another device may have taken the sign-in since the start.</summary>
    protected override void OnEnable()
    {
        // What the session already knows is shown at once and corrected when the backend answers;
        // if that query fails, the first state stays.
        RefreshButtons("");
        Run(async () =>
        {
            if (await hub.playfabService.GetAccountInfo())
                RefreshButtons("");
        });
    }

    public void RefreshButtons(string payload)
    {
        bool linked = hub.gameInfo.AccountInfo.LinkByFacebook;
        (linkFB.Active, unlinkFB.Active) = (!linked, linked);
        // Undoes what Start did. Without it, a sign-in that the player cancelled would leave the
        // button dead.
        linkFB.Interactable = unlinkFB.Interactable = true;
    }

    /// <summary>
    /// Nothing is disabled yet at this point, so a player who says no finds the unlink button still
    /// usable.
    /// </summary>
    void AskToUnlink() =>
        hub.popup.Set(
            Scene.Texts["VH_POPUP_UNLINK"],
            Scene.Texts["VH_YES"],
            Scene.Texts["VH_NO"],
            UnlinkFbYesPopUp,
            null,
            VHPopUpType.PLAYER,
            "",
            false
        );

    public void UnlinkFbYesPopUp() => Start(unlinkFB, hub.authService.UnlinkFacebook);

    /// <summary>No second tap until the first one has been answered.</summary>
    static void Start(Widget button, Action flow)
    {
        button.Interactable = false;
        flow();
    }
}
