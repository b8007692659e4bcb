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
            Children = [DevPanel.Named("Play as", loginIF), DevPanel.Act("Switch", () => Run(ChangeAccount), "ChangeAccount")],
        };

    public async Task ChangeAccount()
    {
        var name = loginIF.Text;
        if ((await Orders.Give(VHApi.GetPlayerByUserName(name)))?.Read<UserId>() is not { } found)
            return;
        if (string.IsNullOrEmpty(found._id))
        {
            hub.popup.Set($"Aucun player trouvé pour {Markup.Plain(name)}", VHPopupAction.Close);
            return;
        }
        if ((await Orders.Give(VHApi.GetCheatToken(found._id)))?.Read<VHTocken>()?.token is { Length: > 0 } token)
            SetFakeToken(token);
    }

    static void SetFakeToken(string token)
    {
        hub.gameInfo.BorrowedToken = token;
        hub.CleanCache();
        hub.RestartGame();
    }
}
