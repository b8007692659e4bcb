using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Signing in to the account backend, and the identities linked to an account.</summary>
sealed class LoginCalls(Game game, AccountDesk desk, Tokens tokens) : ICalls
{
    /// <summary>Operations name an identity in their path, and each carries its id in a member of its own.</summary>
    static readonly (string Name, Identity Identity, string Member)[] Kinds =
    [
        ("CustomID", Identity.CustomId, "CustomId"),
        ("AndroidDeviceID", Identity.AndroidDevice, "AndroidDeviceId"),
        ("IOSDeviceID", Identity.IosDevice, "DeviceId"),
        ("GoogleAccount", Identity.Google, "ServerAuthCode"),
        ("FacebookAccount", Identity.Facebook, "AccessToken"),
        ("Facebook", Identity.Facebook, "AccessToken"),
        ("Apple", Identity.Apple, "IdentityToken"),
    ];

    /// <summary>No true id is longer. They are saved with the world.</summary>
    const int LongestId = 500;

    readonly SignUps signUps = new(game);

    public void Declare(Routes routes)
    {
        foreach (var (name, identity, member) in Kinds)
        {
            desk.DeclareOpen(routes, "LoginWith" + name, call => Login(identity, Id(call, member), call));
            desk.Declare(routes, "Link" + name, (account, call) => Link(account, identity, Id(call, member), call.Read<LinkBody>()));
            desk.Declare(routes, "Unlink" + name, (account, _) => Unlink(account, identity) ? BackendAnswer.Ok() : BackendAnswer.NotLinked);
        }
    }

    static string Id(Call call, string member) =>
        call.Read<Dictionary<string, JsonElement>>().GetValueOrDefault(member) is { ValueKind: JsonValueKind.String } id
        && id.Deserialize<string>() is { Length: > 0 and <= LongestId } text
            ? text
            : throw new JsonException($"{member} is missing or no id.");

    Answer Login(Identity identity, string id, Call call)
    {
        if (!IsOpenTo(id, call))
            return BackendAnswer.WorldIsFull;
        var account = desk.Find(identity, id);
        bool isNew = account == null && call.Read<LoginBody>().CreateAccount;
        if (isNew)
            account = signUps.Take(call.Guest, () => desk.Create(identity, id));
        if (account == null)
            return isNew ? BackendAnswer.WorldIsFull : BackendAnswer.AccountNotFound;
        desk.AppointTester();
        if (account.Forbidden)
            return BackendAnswer.AccountBanned;
        return BackendAnswer.Ok(
            new
            {
                PlayFabId = account.Id,
                SessionTicket = tokens.Issue(Tokens.Account, account.Id),
                NewlyCreated = isNew,
            }
        );
    }

    /// <summary>
    /// A world that is not shared opens to its owner's id, and to any sign-in from his running game. Other users of the machine find its port too.
    /// </summary>
    bool IsOpenTo(string id, Call call) =>
        game.Options is not { Friends: false, Owner: { } owner } || id == owner.Own || desk.Of(call.Ticket) != null;

    /// <summary>A forced link takes the identity from the account that had it.</summary>
    Answer Link(Account account, Identity identity, string id, LinkBody body)
    {
        if (desk.Find(identity, id) is { } holder && holder != account)
        {
            if (!body.ForceLink)
                return BackendAnswer.AlreadyLinked;
            Unlink(holder, identity);
        }
        account.Link(identity, id);
        return BackendAnswer.Ok();
    }

    /// <summary>
    /// False when there was no such link. Whoever can never return leaves his clan: it may need another leader. An account that nobody has played is
    /// gone at once: each start on a device that leads nowhere makes one.
    /// </summary>
    bool Unlink(Account account, Identity identity)
    {
        if (!account.Unlink(identity, game.Now))
            return false;
        if (account.Links.Count > 0)
            return true;
        if (desk.PlayerOf(account) is { } player)
            game.Clans.Forget(player);
        else
            game.World.Accounts.Remove(account.Id);
        return true;
    }

    record LoginBody(bool CreateAccount = false);

    record LinkBody(bool ForceLink = false);
}
