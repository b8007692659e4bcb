/*
 * Gives developers shortcuts to grant rewards, set a garrison, add regions, send test letters and
 * look up or play another player. Declare adds the routes only in developer mode, so otherwise
 * none of the handlers can be reached. The handlers check their input first and then leave the
 * change to the game's own parts, such as Granter, Garrisons and Mail.
 */
namespace Vardholm.LocalServer;

/// <summary>Calls that change the world at will. They exist only on a server started for developers.</summary>
sealed class DeveloperCalls(Game game, Tokens tokens) : ICalls
{
    const int MostLetters = 50;
    const double MostSoldiers = 1e12;

    public void Declare(Routes routes)
    {
        if (!game.Options.DeveloperMode)
            return;
        // Without a body an empty reward is granted, and the call still succeeds.
        routes.Post("/cheat/addReward", call => Answer.Ok(game.Granter.Grant(call.Me, call.HasBody ? call.Read<RewardData>() : new())));
        routes.Post("/cheat/updateArmy", SetArmy);
        routes.GetOrder("/cheat/generateTiles", _ => AddRegions());
        routes.Post("/cheat/message", SendLetters);
        // An unknown name is no error: the answer is Ok with a null id.
        routes.Post("/cheat/getPlayerByUsername", call => Answer.Ok(new { _id = Find(call.Read<NameBody>().U)?.Id }));
        routes.Post("/cheat/GetGodQvzToken", TakeSession);
    }

    Answer SetArmy(Call call)
    {
        var (id, army) = call.Read<ArmyBody>();
        // The city must be the caller's own. Both bounds are allowed, and NaN fails the range too.
        if (game.World.OwnCity(call.Me, id) is not { } city || army is not (>= 0 and <= MostSoldiers))
            return Answer.Bad;
        game.Garrisons.Set(city, army);
        return Answer.Done;
    }

    Answer AddRegions()
    {
        WorldMaker.Extend(game);
        return Answer.Done;
    }

    Answer SendLetters(Call call)
    {
        var letter = call.Read<LetterBody>();
        // The receiver may be any player, not just the caller. From 1 to 50 letters pass, and each
        // carries the whole gain.
        if (!game.World.Players.TryGetValue(letter.IdPlayer, out var player) || letter.Qty is < 1 or > MostLetters)
            return Answer.Refused;
        // Clients put type 2 among the gifts of the clan.
        int type = letter.Type == 2 ? Letter.System : letter.Type;
        for (int i = 0; i < letter.Qty; i++)
            game.Mail.Send(player, type, "VH_MAIL_TEST", letter.Gain);
        return Answer.Done;
    }

    Player? Find(string name) => game.World.Players.Values.FirstOrDefault(player => player.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The session of another player, for accounts that the backend has marked as testers.</summary>
    Answer TakeSession(Call call) =>
        AccountDesk.IsTester(game.World.Accounts[call.Me.AccountId!]) && game.World.Players.TryGetValue(call.Read<IdBody>().P, out var player)
            ? Answer.Ok(new { token = tokens.Issue(Tokens.Player, player.Id) })
            : Answer.NotFound;

    /// <summary>
    /// SetArmy takes this apart by position, so the order of the two matters.
    /// </summary>
    record ArmyBody(string IdCity, double ArmyAmount);

    record LetterBody(int Type, int Qty, string IdPlayer, RewardData? Gain = null);

    record NameBody(string U);

    record IdBody(string P);
}
