using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>
/// Ties the account to a social sign-in, and moves this device to the account that a sign-in belongs to. Every way through ends with an
/// unlocked screen, fresh link buttons, and a word for the player where something has happened.
/// </summary>
public sealed class VHAuthentification
{
    /// <summary>The server location of clients that are newer than every listed version.</summary>
    public const string SERVEUR_VALIDATION_KEY = "VA";

    /// <summary>The sign-in dialogs of the outside services.</summary>
    public ISignIn? signIn;

    static VhPlayfab Account => hub.playfabService;

    public void LoginWithGooglePlay() => Run(Restore, SignInProvider.Google);

    public void LinkGooglePlay() => Run(Link, SignInProvider.Google);

    public void UnlinkGooglePlay() => Run(Unlink, SignInProvider.Google);

    public void RestoreOrLinkWithGGP() => Run(RestoreOrLink, SignInProvider.Google);

    public void LoginWithFacebook() => Run(Restore, SignInProvider.Facebook);

    public void LinkFacebook() => Run(Link, SignInProvider.Facebook);

    public void UnlinkFacebook() => Run(Unlink, SignInProvider.Facebook);

    public void RestoreOrLinkWithFacebook() => Run(RestoreOrLink, SignInProvider.Facebook);

    /// <summary>Back from a pause: whether the server no longer takes this client. Without an answer the player is asked to start anew.</summary>
    public async void OnResumeGame(Action<bool> callback)
    {
        if (IsTooOld(await Account.ExecutePCS(GameInfo.PCS_GET_MY_SERVER)) is { } isTooOld)
            callback(isTooOld);
        else
            hub.popup.Set(500, VHPopupAction.Restart);
    }

    /// <summary>None when the answer does not tell. Then the server's record stays as it was.</summary>
    static bool? IsTooOld(AccountAnswer answer)
    {
        if (answer.Failed || answer.Data == null)
            return null;
        if (hub.gameInfo.ServLoc == SERVEUR_VALIDATION_KEY)
            return false;
        try
        {
            var server = answer.Read<ServLocValue>();
            var verdict = VersionChecker.Check(hub.NetworkSettings.versionNumber, server.versions);
            hub.NetworkSettings.InfoServer = server;
            return verdict is VersionChecker.Action.NEEDUPDATE or VersionChecker.Action.GOTOVA;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or ArgumentException)
        {
            return null;
        }
    }

    async void Run(Func<SignInProvider, Task> flow, SignInProvider provider)
    {
        try
        {
            await flow(provider);
        }
        finally
        {
            Unlock();
            UIEventManager.TriggerEvent(Events.LinkButtonsRefresh);
        }
    }

    /// <summary>An identity of another account is not taken silently: the player chooses which account to keep.</summary>
    async Task RestoreOrLink(SignInProvider provider)
    {
        if (await SignIn(provider) is not { } token)
            return;
        var other = await Account.LoginWith(provider, token);
        if (other.Failed || other.Read<LoginResult>().PlayFabId == hub.gameInfo.PlayfabId)
        {
            await Link(provider, token, force: false);
            return;
        }
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        var who = await Account.ExecutePCS("getPlayerRestorationInfo", new JsonObject { ["_id"] = other.Read<LoginResult>().PlayFabId });
        if (who.Failed || who.Data == null)
            return;
        var player = who.Read<RestoredPlayerInfo>();
        hub.uiManager.linkAccountpanel.Setup(
            player.playerName,
            player.leagueIndex,
            () => Run(p => Restore(p, token), provider),
            () => Run(p => Link(p, token, force: true), provider)
        );
    }

    async Task Restore(SignInProvider provider)
    {
        if (await SignIn(provider) is { } token)
            await Restore(provider, token);
    }

    /// <summary>The session stays with the current account until the restart, so nothing is written to the wrong one meanwhile.</summary>
    static async Task Restore(SignInProvider provider, string token)
    {
        var login = await Account.LoginWith(provider, token);
        if (login.Failed)
        {
            var (text, action) = login.ErrorCode switch
            {
                AccountAnswer.AccountNotFound => ("VH_RESTORATION_NOTFOUND", VHPopupAction.Close),
                AccountAnswer.AccountBanned => ("VH_BANNED_MESSAGE", VHPopupAction.Quit),
                _ => ("VH_HTTP_ERROR_500", VHPopupAction.Restart),
            };
            Tell(text, action);
            return;
        }
        var other = login.Read<LoginResult>();
        if (other.PlayFabId != hub.gameInfo.PlayfabId && !await MayLeave())
            return;
        var device = await Account.LinkDevice(other.SessionTicket);
        if (device.Failed)
        {
            Tell("VH_LINK_ERROR", VHPopupAction.Close);
            return;
        }
        hub.startUpService.relinkAnotherAccount = true;
        VHTask.CancelAllTasks();
        hub.popup.Set(Utils.Text("VH_RESTORATION_SUCCESS"), VHPopupAction.Restart, VHPopUpType.PLAYER);
    }

    /// <summary>A realm that only this device leads to is lost with the device, so the player is asked first.</summary>
    static async Task<bool> MayLeave()
    {
        if (GameManager.Data == null || hub.mainScreen.IsAskingForName)
            return true;
        // Another device may have taken the sign-in meanwhile.
        if (
            await Account.GetAccountInfo()
            && hub.gameInfo.AccountInfo is var links
            && (links.LinkByFacebook || links.LinkByGooglePlay || links.LinkBySIWA)
        )
            return true;
        var answer = new TaskCompletionSource<bool>();
        Unlock();
        hub.popup.Set(
            hub.Scene.Texts.Format("VH_RESTORE_LOSS", Markup.Plain(me.username), me.level, me.cities.Count, me.sapphire),
            Utils.Text("VH_RESTORE_KEEP"),
            Utils.Text("VH_RESTORE_LEAVE"),
            () => answer.SetResult(false),
            () => answer.SetResult(true),
            VHPopUpType.WARNING
        );
        return await answer.Task;
    }

    async Task Link(SignInProvider provider)
    {
        if (await SignIn(provider) is { } token)
            await Link(provider, token, force: false);
    }

    static async Task Link(SignInProvider provider, string token, bool force)
    {
        var link = await Account.Link(provider, token, force);
        if (link.Failed)
        {
            Tell("VH_LINK_ERROR", VHPopupAction.Close);
            return;
        }
        provider.Note(hub.gameInfo.AccountInfo, true);
        hub.popup.Set(Utils.Text("VH_LINK_SUCCESS"), VHPopupAction.Close, VHPopUpType.PLAYER);
    }

    static async Task Unlink(SignInProvider provider)
    {
        if ((await Account.Unlink(provider)).Failed)
            Tell("VH_UNLINK_ERROR", VHPopupAction.Close);
        else
            provider.Note(hub.gameInfo.AccountInfo, false);
    }

    async Task<string?> SignIn(SignInProvider provider) => signIn == null ? null : await signIn.Ask(provider.Name);

    static void Tell(string key, VHPopupAction action) => hub.popup.Set(Utils.Text(key), action);

    static void Unlock() => UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
}
