/*
 * Takes the account off this device once the player has typed their own name. CheckField compares
 * the name and locks the screen, then DeleteProfile unlinks the social sign-ins and the device,
 * and the game restarts only if each step succeeded. Each backend answer goes through Done, which
 * tells the player of a failure and gives the chain its yes or no.
 */
namespace Vardholm.Client;

/// <summary>Gives the account up: this device and the player's sign-ins forget it, and the game begins anew.</summary>
public sealed class DeleteAccountPanelScript : Component
{
    readonly Label question = new()
    {
        Style = Theme.Strong,
        Align = .5f,
        Lines = 2,
    };
    readonly OwnNameField inputField = new() { Name = "DeleteNameField" };
    readonly DangerButton deleteBtn = new()
    {
        Name = "DeleteAccountButton",
        Key = "VH_DELETE_BUTTON",
        Icon = "bin",
        Width = 460,
        Anchor = Anchor.Top,
    };

    public Widget Layout()
    {
        // Wired here because a field initialiser cannot refer to an instance method.
        deleteBtn.Clicked = CheckField;
        return new Stack
        {
            Name = "DeleteAccountPanel",
            Active = false,
            Components = [this],
            Children =
            [
                new Panel { Look = Looks.Dim, Opacity = .6f },
                new Window
                {
                    TitleKey = "VH_DELETE_TITLE",
                    Width = 980,
                    Height = 0,
                    Back = () => Node.Active = false,
                    Page = new Column { Gap = 24, Children = [new Prose("VH_DELETE_TEXT"), question, inputField, deleteBtn] },
                },
            ],
        };
    }

    /// <summary>
    /// Runs at each opening, so the question names the current player and nothing typed earlier is
    /// left in the field.
    /// </summary>
    protected override void OnEnable()
    {
        question.Text = Scene.Texts.Format("VH_DELETE_NAME", Markup.Plain(me.username));
        inputField.Clear();
    }

    public void CheckField()
    {
        if (!inputField.Confirms())
        {
            Log.Error("wrong username");
            return;
        }
        // Locked before the first backend call; DeleteProfile unlocks when its chain ends, whether
        // it succeeded or not.
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        DeleteProfile();
    }

    /// <summary>One after the other, and the device last: as long as it leads to the account, a failure can be tried again.</summary>
    public async void DeleteProfile()
    {
        var (account, links) = (hub.playfabService, hub.gameInfo.AccountInfo);
        // Stops at the first failure. With only Facebook linked, the Google step passes without a
        // call; if Facebook then fails, the device is not unlinked.
        bool gone =
            (!links.LinkByGooglePlay || await Unlink(SignInProvider.Google))
            && (!links.LinkByFacebook || await Unlink(SignInProvider.Facebook))
            && Done(await account.UnlinkCustomId());
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        if (gone)
            hub.RestartGameAndUnlinkAndCleanCache();
    }

    async Task<bool> Unlink(SignInProvider provider)
    {
        bool gone = Done(await hub.playfabService.Unlink(provider));
        // Noted at once, so that a new try after a later failure skips this provider.
        if (gone)
            provider.Note(hub.gameInfo.AccountInfo, false);
        return gone;
    }

    bool Done(AccountAnswer answer)
    {
        if (answer.Failed)
            OnError("VH_DELETE_FAILED");
        return !answer.Failed;
    }

    public void OnError(string key) => hub.popup.Set(Utils.Text(key), VHPopupAction.Close);
}
