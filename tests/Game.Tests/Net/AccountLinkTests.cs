/*
 * Drives the sign-in service of a live client and answers its popups as a player would. SignIn
 * replaces the provider's window, and another device is played by swapping the session in
 * gameInfo. relinkAnotherAccount is the sign that the realm on this device is being given up, so
 * the tests watch when it becomes true and when it must stay false.
 */
using Vardholm.Client;

namespace Vardholm.Game.Net;

/// <summary>Linking an account to a sign-in and coming back to it, at the real account backend.</summary>
public sealed class AccountLinkTests : IDisposable
{
    readonly LiveGame game = new();
    readonly SignIn signIn = new();

    public AccountLinkTests()
    {
        game.Load();
        // Set after loading and before any test signs in, so each request gets its answer from
        // here.
        game.Hub.authService.signIn = signIn;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_linked_account_is_found_again_from_another_device_and_is_never_taken_silently()
    {
        var (hub, auth) = (game.Hub, game.Hub.authService);
        var first = hub.gameInfo.PlayfabId;
        game.Do(auth.RestoreOrLinkWithFacebook);
        game.Until(() => hub.gameInfo.AccountInfo.LinkByFacebook);

        // Another device has an account of its own; the same sign-in offers the old one instead of taking it over.
        var other = Wait(() => hub.playfabService.LoginWithCustomID("other device", create: true)).Read<LoginResult>();
        (hub.gameInfo.SessionTicket, hub.gameInfo.PlayfabId) = (other.SessionTicket, other.PlayFabId);
        // The old record still says that Facebook is linked, which would be untrue for the new
        // account.
        hub.gameInfo.AccountInfo = new();
        game.Do(auth.LinkFacebook);
        game.Until(() => Told("VH_LINK_ERROR"));
        Assert.False(hub.gameInfo.AccountInfo.LinkByFacebook);
        // Closed so that the next wait cannot be met by the old message.
        game.Do(hub.popup.OnClosePopup);

        // Nothing else leads to the realm on this device, so it is given up only by the player's own word.
        game.Do(auth.LoginWithFacebook);
        game.Until(() => Asks(hub.gameData.player.username));
        // Yes keeps the realm on this device: the next sign-in has to ask again, and the flag is
        // still false. Only No lets the old account be taken.
        game.Do(hub.popup.guiPopup.yesBtn.Click);
        game.Do(auth.LoginWithFacebook);
        game.Until(() => Asks(hub.gameData.player.username));
        Assert.False(hub.startUpService.relinkAnotherAccount);
        game.Do(hub.popup.guiPopup.noBtn.Click);
        game.Until(() => hub.startUpService.relinkAnotherAccount);
        // Called without a name, it signs in with this device's own id, which must now lead to the
        // first account.
        Assert.Equal(first, Wait(hub.playfabService.LoginWithCustomID).Read<LoginResult>().PlayFabId);
    }

    [Fact]
    public void A_realm_whose_sign_in_another_device_has_taken_is_not_left_without_a_question()
    {
        var (hub, auth) = (game.Hub, game.Hub.authService);
        game.Do(auth.RestoreOrLinkWithFacebook);
        game.Until(() => hub.gameInfo.AccountInfo.LinkByFacebook);

        // Elsewhere: "Keep and link. The other realm loses the link."
        var own = hub.gameInfo.SessionTicket;
        // The link is forced with the other account's ticket, and then the own ticket is put back.
        // The client still believes that it is linked, though the server has given the link away.
        hub.gameInfo.SessionTicket = Wait(() => hub.playfabService.LoginWithCustomID("other device", create: true)).Read<LoginResult>().SessionTicket;
        Assert.False(Wait(() => hub.playfabService.Link(SignInProvider.Facebook, "Facebook:Ann", force: true)).Failed);
        hub.gameInfo.SessionTicket = own;

        game.Do(hub.popup.OnClosePopup);
        game.Do(auth.LoginWithFacebook);
        // The client's own record of the link must not be enough to skip the question.
        game.Until(() => Asks(hub.gameData.player.username));
        Assert.False(hub.startUpService.relinkAnotherAccount);
    }

    [Fact]
    public void An_unknown_sign_in_restores_nothing_and_a_cancelled_one_only_unlocks()
    {
        game.Do(game.Hub.authService.LoginWithFacebook);
        game.Until(() => Told("VH_RESTORATION_NOTFOUND"));
        // With no token the sign-in counts as cancelled. The screen must then be unlocked and
        // nothing else begun.
        signIn.Token = null;
        var unlocked = new List<string>();
        UIEventManager.StartListening(Events.BLOCK_SCREEN, unlocked.Add);
        game.Do(game.Hub.authService.RestoreOrLinkWithFacebook);
        game.Until(() => unlocked.Contains("unlock"));
        Assert.False(game.Hub.startUpService.relinkAnotherAccount);
    }

    /// <summary>
    /// The name must stand in bold in the popup, so a message that mentions no realm does not count
    /// as the question.
    /// </summary>
    bool Asks(string name) =>
        game.Hub.popup.PopupIsActive && Gallery.Labels(game.Hub.popup.Node).Any(label => label.Shows.Contains($"<b>{name}</b>"));

    bool Told(string key) => Gallery.Labels(game.Hub.popup.Node).Any(label => label.Shows == Utils.Text(key));

    /// <summary>
    /// The request is started within game.Do, and the game runs on until it has completed. Result
    /// throws if the request failed.
    /// </summary>
    T Wait<T>(Func<Task<T>> ask)
    {
        Task<T> task = null!;
        game.Do(() => task = ask());
        game.Until(() => task.IsCompleted);
        return task.Result;
    }

    /// <summary>
    /// Answers at once and alike for every provider; null stands for a player who cancels.
    /// </summary>
    sealed class SignIn : ISignIn
    {
        public string? Token { get; set; } = "Facebook:Ann";

        public Task<string?> Ask(string provider) => Task.FromResult(Token);
    }
}
