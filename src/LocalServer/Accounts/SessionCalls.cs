/*
 * Leads a client from the ticket of an account to a token for its player. getToken looks the
 * ticket up at the desk and issues a token only once the account has a player; until then it
 * answers NoPlayerYet, and /player makes one. Both know the caller by the ticket in the body,
 * while updateInfo works on call.Me.
 */
namespace Vardholm.LocalServer;

/// <summary>From an account to a player with a token.</summary>
sealed class SessionCalls(Game game, AccountDesk desk, Tokens tokens) : ICalls
{
    const int AccountForbidden = 401,
        SignInAgain = 503;

    public void Declare(Routes routes)
    {
        routes.Open("/auth/getToken", GetToken, reads: true);
        routes.Open("/player/genName", _ => Answer.Ok(new { n = game.Names.Propose() }), reads: true);
        routes.Open("/player/usernameIsAvailable", call => Answer.Ok(IsAvailable(call.Read<NameBody>().U)), reads: true);
        routes.Open("/player", CreatePlayer);
        routes.Post("/player/updateInfo", UpdateInfo);
        routes.Get("/dateNow", _ => Answer.Ok(new DateTimeOffset(game.Now).ToUnixTimeMilliseconds()));
    }

    Answer GetToken(Call call)
    {
        if (desk.Of(call.Read<TicketBody>().T) is not { } account)
            return new(SignInAgain);
        if (account.Forbidden)
            return new(AccountForbidden);
        return account.PlayerId is { } player ? Answer.Ok(new { token = tokens.Issue(Tokens.Player, player) }) : new(Codes.NoPlayerYet);
    }

    bool IsAvailable(string name) => Names.IsValidForNewcomer(name.Trim()) && game.Names.IsFree(name.Trim());

    /// <summary>A repeated call finds the player made by the first and leaves it as it is.</summary>
    Answer CreatePlayer(Call call)
    {
        var body = call.Read<CreateBody>();
        // One pattern catches both an unknown ticket and a forbidden account, so the two get the
        // same answer here, unlike in GetToken.
        if (desk.Of(body.T) is not { Forbidden: false } account)
            return new(SignInAgain);
        // Must come before the name check: a repeated call brings the name that the first one
        // took.
        if (account.PlayerId != null)
            return Answer.Done;
        if (!IsAvailable(body.U))
            return Answer.Bad;
        // Trimmed just as in IsAvailable, so that the name given is the one that was checked.
        game.Newcomers.Create(account, body.U.Trim()).Install = Install(call);
        return Answer.Done;
    }

    Answer UpdateInfo(Call call)
    {
        call.Me.Install = Install(call);
        return Answer.Done;
    }

    static InstallInfo Install(Call call) => call.Read<InstallInfo>().Shortened();

    record TicketBody(string T);

    record NameBody(string U);

    record CreateBody(string U, string T);
}
