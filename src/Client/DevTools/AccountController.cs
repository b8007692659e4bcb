namespace Vardholm.Client;

/// <summary>
/// Plays as a test player until the next restart. The server decides whose session it gives; it stays in memory, and the developer's own
/// realm stays linked to this device.
/// </summary>
public sealed class AccountController : Component
{
    readonly Field loginIF = new() { Name = "loginIF", Grow = 1 };

    public Widget Layout() =>
        new Row
        {
            Gap = 14,
            Components = [this],
            Children =
            [
                DevPanel.Named("Another player", loginIF),
                DevPanel.Act("Play as", () => Run(ChangeAccount), "ChangeAccount"),
                DevPanel.Act("Copy the account's id", () => Run(CopyAccount), "CopyAccount"),
            ],
        };

    public async Task ChangeAccount()
    {
        if (await FindPlayer() is { } id && (await Orders.Give(VHApi.GetCheatToken(id)))?.Read<VHTocken>()?.token is { Length: > 0 } token)
            SetFakeToken(token);
    }

    /// <summary>Support asks the account service by this id.</summary>
    async Task CopyAccount()
    {
        if (await FindPlayer() is not { } id)
            return;
        var accounts = await hub.playfabService._GetPlayfabIdsFromGenericIds(id, VhPlayfab.GameServer);
        if (accounts is not { Count: > 0 })
        {
            hub.popup.Tell("The account service knows no account of this player", VHPopUpType.ERROR);
            return;
        }
        var ids = Scene.Device.Clipboard = string.Join(' ', accounts);
        hub.popup.Tell($"Copied: {ids}", VHPopUpType.PLAYER);
    }

    /// <summary>The id of the player named; none once the developer has been told that there is nobody.</summary>
    async Task<string?> FindPlayer()
    {
        var name = loginIF.Text;
        if ((await Orders.Give(VHApi.GetPlayerByUserName(name)))?.Read<UserId>() is not { } found)
            return null;
        if (!string.IsNullOrEmpty(found._id))
            return found._id;
        hub.popup.Set($"Aucun player trouvé pour {Markup.Plain(name)}", VHPopupAction.Close);
        return null;
    }

    static void SetFakeToken(string token)
    {
        hub.gameInfo.NextToken = token;
        hub.CleanCache();
        hub.RestartGame();
    }
}
