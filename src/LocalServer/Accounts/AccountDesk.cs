using System.Security.Cryptography;
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Finds and makes accounts, and declares the operations that need one.</summary>
sealed class AccountDesk(Game game, Tokens tokens)
{
    public Account? Find(Identity identity, string id) =>
        game.World.Accounts.Values.FirstOrDefault(account => account.Links.TryGetValue(identity, out var linked) && linked == id);

    public Account Create(Identity identity, string id)
    {
        var account = new Account
        {
            Id = Convert.ToHexString(RandomNumberGenerator.GetBytes(8)),
            Created = game.Now,
            // A known location spares the client the question where it is.
            Data = { ["SERV_LOC"] = "EU" },
        };
        if (!game.Options.Onboarding)
            account.Data["TUTO_STEP"] = "-1";
        account.Link(identity, id);
        return game.World.Accounts[account.Id] = account;
    }

    /// <summary>
    /// Before anybody is heard: from then on the id that others know opens nothing of the owner's. Whoever has handed his world on comes back as a
    /// guest, by that id.
    /// </summary>
    public void KnowOwner(WorldOwner? owner)
    {
        var world = game.World;
        var before = world.Owner ?? (world.HasOwnersId ? owner : null);
        (world.Owner, world.HasOwnersId, game.Touched) = (owner, world.HasOwnersId && owner == null, true);
        if (owner?.Own == before?.Own)
            return;
        if (before != null && Find(Identity.CustomId, before.Known) == null)
            Find(Identity.CustomId, before.Own)?.Link(Identity.CustomId, before.Known);
        if (owner != null && Find(Identity.CustomId, owner.Own) == null && Find(Identity.CustomId, owner.Known) is { } account)
        {
            account.Link(Identity.CustomId, owner.Own);
            account.SessionsSince = game.Now;
        }
    }

    /// <summary>A developer's world obeys whoever was there first; friends who join him are no testers.</summary>
    public void AppointTester()
    {
        var present = game.World.Accounts.Values.Where(account => account.UnlinkedSince == null).ToList();
        if (game.Options.DeveloperMode && !present.Exists(IsTester))
            present.MinBy(account => account.Created)?.Data["TEST_ACCEESS"] = "True";
    }

    public static bool IsTester(Account account) => account.Data.ContainsKey("TEST_ACCEESS");

    /// <summary>The account of a session ticket.</summary>
    public Account? Of(string ticket) =>
        tokens.Read(Tokens.Account, ticket) is { } id
        && game.World.Accounts.GetValueOrDefault(id) is { } account
        && Tokens.Issued(ticket) >= account.SessionsSince
            ? account
            : null;

    public Player? PlayerOf(Account? account) => account?.PlayerId is { } id ? game.World.Players.GetValueOrDefault(id) : null;

    /// <summary>An operation on the account of the ticket, which is that of the latest login.</summary>
    public void Declare(Routes routes, string operation, Func<Account, Call, Answer> handle) =>
        DeclareOpen(routes, operation, call => Of(call.Ticket) is { } account ? handle(account, call) : BackendAnswer.NotAuthenticated);

    public void DeclareOpen(Routes routes, string operation, Func<Call, Answer> handle) =>
        routes.Open("/Client/" + operation, call => Readable(call, handle), Service.Accounts);

    static Answer Readable(Call call, Func<Call, Answer> handle)
    {
        try
        {
            return handle(call);
        }
        catch (JsonException)
        {
            return BackendAnswer.BadRequest;
        }
    }
}
