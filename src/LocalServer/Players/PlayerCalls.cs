/*
 * Serves a player's own record, the sync, the look, the name, the fresh start and the end of the
 * onboarding. The routes that return the caller's own data go through Seen first, which notes the
 * visit and may lift a latecomer's home before anything is read. Changing handlers check first,
 * then take payment, then change the player. PlayerRecords shapes most of what is sent.
 */
namespace Vardholm.LocalServer;

/// <summary>A player's own record, sync, look, name and fresh start.</summary>
sealed class PlayerCalls(Game game) : ICalls
{
    /// <summary>
    /// Limits on what one call may carry: parts in a look, and players looked up at once.
    /// </summary>
    const int MostParts = 20,
        MostPlayers = 500;
    /// <summary>
    /// Mark in the player's Occasions that the onboarding reward was given.
    /// </summary>
    const string Onboarded = "onboarding";

    readonly Latecomers latecomers = new(game);

    public void Declare(Routes routes)
    {
        routes.Get("/player", call => Answer.Ok(game.PlayerRecords.Own(Seen(call))));
        routes.Read("/player/loadData", LoadData);
        routes.Get("/player/refresh", call => Answer.Ok(game.PlayerRecords.Refresh(Seen(call))));
        routes.Read("/player/multi", Players, Service.Tile);
        routes.Post("/player/avatar", SetLook);
        routes.Post("/player/rename", Rename);
        routes.Post("/player/reset", Reset);
        routes.Post("/player/completeTuto", CompleteOnboarding);
    }

    /// <summary>Notes the visit: who stays away for long loses the protection of the active.</summary>
    Player Seen(Call call)
    {
        game.Occasions.Visit(call.Me);
        call.Me.LastSeen = game.Now;
        // May raise the home's level, garrison and gold, so Seen must run before the answer is
        // built.
        latecomers.Visit(call.Me);
        return call.Me;
    }

    Answer LoadData(Call call)
    {
        var me = Seen(call);
        var since = call.Read<SinceBody>();
        // Split into temples (true) and other cities (false). A lookup gives an empty sequence for
        // a missing key, so a player without temples needs no special case.
        var cities = game.World.CitiesOf(me.Id).ToLookup(city => TileTypes.IsTemple(city.Type));
        return Answer.Ok(
            new
            {
                date = new DateTimeOffset(game.Now).ToUnixTimeMilliseconds(),
                gold = game.Purse.Gold(me),
                from = game.Marches.From(me),
                to = game.Marches.To(me),
                reports = game.Reports.Since(me, since.DateReport),
                cities = cities[false].Select(city => TileRecord.Of(city, me, game.Garrisons)),
                temples = cities[true].Select(city => TileRecord.Of(city, me, game.Garrisons)),
                seasons = me.Seasons,
                messages = MailCalls.After(me, since.DateMessage),
                info = me.Install,
                sbD = me.Purchases.SeasonPass ?? DateTime.UnixEpoch,
                adv = PlayerRecords.Advisors(me),
            }
        );
    }

    /// <summary>
    /// Duplicates go before the limit, so they do not use up any of the 500 places. Unknown ids
    /// become null and OfType drops them; the answer can therefore be shorter than the request.
    /// </summary>
    Answer Players(Call call) =>
        Answer.Ok(
            call.Read<IdsBody>()
                .P.Distinct()
                .Take(MostPlayers)
                .Select(id => game.World.Players.GetValueOrDefault(id))
                .OfType<Player>()
                .Select(game.PlayerRecords.Public)
        );

    static Answer SetLook(Call call)
    {
        var parts = call.Read<LookBody>().T;
        if (!AreParts(parts))
            return Answer.Bad;
        call.Me.Look = [.. parts];
        return Answer.Done;
    }

    /// <summary>Only clients know which parts there are; here ids must look like ids.</summary>
    public static bool AreParts(string[] parts) =>
        parts.Length <= MostParts
        && parts.All(part => part.Length is > 0 and <= 40 && part.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_'));

    /// <summary>
    /// Validity and availability are checked before payment, so a refused name costs nothing. A
    /// free rename is used up before sapphires are asked for.
    /// </summary>
    Answer Rename(Call call)
    {
        var name = call.Read<NameBody>().U.Trim();
        if (!Names.IsValid(name))
            return Answer.Refused;
        // The player passes as bearer, so Mira may become MIRA, but sending exactly the present
        // name counts as taken.
        if (!game.Names.IsFree(name, call.Me))
            return new(Codes.NameTaken);
        if (call.Me.Stock.PlayerRenames > 0)
            call.Me.Stock.PlayerRenames--;
        else if (!game.Purse.PaySapphires(call.Me, game.Settings.PlayerRenamePrice))
            return new(Codes.TooFewSapphires);
        call.Me.Name = name;
        return Answer.Done;
    }

    /// <summary>
    /// Uses up a free fresh start if there is one, otherwise sapphires, and resets only after that
    /// succeeded.
    /// </summary>
    Answer Reset(Call call)
    {
        if (call.Me.Stock.FreshStarts > 0)
            call.Me.Stock.FreshStarts--;
        else if (!game.Purse.PaySapphires(call.Me, game.Settings.PlayerResetPrice))
            return new(Codes.TooFewSapphires);
        game.Newcomers.Reset(call.Me);
        return Answer.Done;
    }

    /// <summary>Nothing that happened in the onboarding reached the server, so its end sets what the player saw. Once.</summary>
    Answer CompleteOnboarding(Call call)
    {
        // Calls that do not qualify still answer Done and change nothing. The mark in Occasions is
        // needed besides the level, because Newcomers.Renew sets the level back to 1 but leaves
        // Occasions alone.
        if (!call.HasBody || call.Me.Level > 1 || latecomers.HasFinishedOnboarding(call.Me) || call.Me.Occasions.Contains(Onboarded))
            return Answer.Done;
        var cities = call.Read<CitiesBody>();
        // The body's order is reversed here: C2 is the first city and C1 the second. When this
        // fails the mark is not set, so a later call can still succeed.
        if (!game.Settlement.ApplyTutorial(call.Me, first: cities.C2, second: cities.C1))
            return Answer.Done;
        call.Me.Occasions.Add(Onboarded);
        call.Me.Level = 6;
        call.Me.Experience = 106;
        call.Me.SkillPoints = 5;
        game.Purse.Settle(call.Me);
        // Replaces the stock instead of adding to it.
        call.Me.Stock.Gold = 407;
        // Must follow the line that sets Gold, since Lift adds hours of income to the stock and
        // the assignment would wipe that out. In the first three days of a season Lift does
        // nothing.
        latecomers.Lift(call.Me);
        return Answer.Done;
    }

    record SinceBody(DateTime DateReport, DateTime DateMessage);

    record IdsBody(string[] P);

    record LookBody(string[] T);

    record NameBody(string U);

    /// <summary>C1 is the second neutral city, C2 the first.</summary>
    record CitiesBody(string C1, string C2);
}
