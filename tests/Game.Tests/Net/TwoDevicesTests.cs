using Vardholm.LocalServer;

namespace Vardholm.Game.Net;

public sealed class TwoDevicesTests
{
    /// <summary>A restart that nobody has asked for is no sign-in.</summary>
    /// <param name="minutes">After a quarter of an hour the game starts anew by itself.</param>
    /// <param name="knows">Else he signs in elsewhere while this machine sleeps.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(20, true)]
    [InlineData(20, false)]
    public void The_device_that_the_player_signed_in_on_last_keeps_the_game(int minutes, bool knows)
    {
        using var game = new LiveGame();
        game.Load();
        game.Until(() => game.Hub.socket.isOpen);
        var (server, id) = (game.Server.Game, game.Hub.gameData.player._id);
        Connection elsewhere = null!;
        void SignIn()
        {
            elsewhere = new(null!, "elsewhere", "Bearer " + new Tokens(server).Issue(Tokens.Player, id));
            server.Connections.Open(id, elsewhere);
        }
        if (knows)
        {
            server.Run(SignIn);
            game.Until(Told);
        }
        game.Do(() => game.Hub.CallOnApplicationFocus(false));
        game.Until(game.After(1));
        game.Sleep(TimeSpan.FromMinutes(minutes), knows ? () => { } : SignIn);
        game.Do(() => game.Hub.CallOnApplicationFocus(true));
        if (minutes > 15)
            game.UntilRestart();
        game.Until(Told);
        game.Until(game.After(2));
        Assert.Equal([elsewhere], server.Run(() => server.Connections.Of(id).ToList()));

        bool Told() => Client.Gallery.Labels(game.Hub.popup.Node).Any(label => label.Shows.StartsWith(Client.Utils.Text("VH_SOCKET_KICKED")));
    }

    /// <summary>Else his feats and choices went to an empty account, and linking that one locked him out.</summary>
    [Fact]
    public void A_game_that_wakes_goes_on_with_its_account_although_another_device_leads_there_now()
    {
        using var game = new LiveGame();
        game.Load();
        var account = game.Hub.gameInfo.PlayfabId!;
        game.Do(() => game.Hub.CallOnApplicationFocus(false));
        game.Until(game.After(1));
        var accounts = game.Server.Game.World.Accounts;
        int before = accounts.Count;
        game.Sleep(TimeSpan.FromMinutes(20), () => accounts[account].Link(Identity.CustomId, "elsewhere"));
        game.Do(() => game.Hub.CallOnApplicationFocus(true));
        game.UntilRestart();
        game.Until(() => game.Hub.gameInfo.GameIsLoaded);
        Assert.Equal((account, before), (game.Hub.gameInfo.PlayfabId, accounts.Count));
    }
}
