/*
 * Answers searches for clans and players and changes nothing in the world. Each handler goes
 * through the clans or players in memory, or looks one up by id, and leaves the shape of clans to
 * game.ClanRecords. The two searches by area measure in steps from the homes of players, since a
 * clan has no place of its own.
 */
namespace Vardholm.LocalServer;

/// <summary>Finding clans and people.</summary>
sealed class ClanSearchCalls(Game game) : ICalls
{
    /// <summary>
    /// Caps the three searches, but not the lists of a player's own invitations and requests.
    /// </summary>
    const int MostFound = 50;

    public void Declare(Routes routes)
    {
        // Invitations and requests are kept with the clan, not with the player, so his own are
        // found by asking each clan.
        routes.Get("/player/invitations", call => List(clan => clan.Invitations.Contains(call.Me.Id)));
        routes.Get("/player/requests", call => List(clan => clan.Requests.Contains(call.Me.Id)));
        routes.Read("/clan/search", Near);
        routes.Read("/clan/searchByName", ByName);
        routes.Get("/clan/sheet/{id}", Sheet);
        routes.Get("/clan/{id}", Sheet);
        routes.Read("/player/sheet", PlayerSheet);
        routes.Read("/player/aroundWoClan", Clanless, Service.Tile);
    }

    Answer List(Func<Clan, bool> which) => Answer.Ok(game.World.Clans.Values.Where(which).Select(game.ClanRecords.Entry));

    /// <summary>
    /// A clan is as near as its nearest member: with homes 12 and 30 steps away and a limit of 15,
    /// it is found at 12. Min throws on an empty list, so a clan in the world must have a member;
    /// Found enters the leader at once and Disband removes the emptied clan.
    /// </summary>
    Answer Near(Call call)
    {
        var (place, distance) = call.Read<AreaBody>();
        return Answer.Ok(
            game.World.Clans.Values.Select(clan => (clan, Steps: clan.Members.Min(id => Home(game.World.Players[id]).StepsTo(place))))
                .Where(found => found.Steps <= distance)
                .OrderBy(found => found.Steps)
                .Take(MostFound)
                .Select(found => game.ClanRecords.Entry(found.clan))
        );
    }

    /// <summary>
    /// Matches any part of the name without regard to case. A blank search is contained in every
    /// name and so gives the first 50 clans, in no particular order.
    /// </summary>
    Answer ByName(Call call)
    {
        var name = call.Read<NameBody>().N.Trim();
        return Answer.Ok(
            game.World.Clans.Values.Where(clan => clan.Name.Contains(name, StringComparison.OrdinalIgnoreCase))
                .Take(MostFound)
                .Select(game.ClanRecords.Entry)
        );
    }

    Answer Sheet(Call call) => game.World.Clans.TryGetValue(call.Id, out var clan) ? Answer.Ok(game.ClanRecords.Sheet(clan)) : Answer.NotFound;

    Answer PlayerSheet(Call call) =>
        game.World.Players.TryGetValue(call.Read<IdBody>().Id, out var player) ? Answer.Ok(game.PlayerRecords.Sheet(player)) : Answer.NotFound;

    /// <summary>
    /// Sorting comes before the cap, so the nearest are kept when more than 50 qualify. Lords of
    /// the computer are listed like people, and a home exactly at the limit still counts.
    /// </summary>
    Answer Clanless(Call call)
    {
        var (place, distance) = call.Read<AreaBody>();
        return Answer.Ok(
            game.World.Players.Values.Where(player => player.ClanId == null && player != call.Me && Home(player).StepsTo(place) <= distance)
                .OrderBy(player => Home(player).StepsTo(place))
                .Take(MostFound)
                .Select(player => new
                {
                    _id = player.Id,
                    u = player.Name,
                    l = player.Level,
                    lB = game.Realm.Power(player),
                    a = player.Look,
                    loc = Home(player),
                    tP = player.Templars,
                    iv = new { pr = player.Stock.Prestige },
                })
        );
    }

    Loc Home(Player player) => game.World.HomeOf(player).Loc;

    /// <summary>
    /// Shared by both searches by area: the centre, and the greatest number of steps from it.
    /// </summary>
    record AreaBody(Loc L, int D);

    record NameBody(string N);

    record IdBody(string Id);
}
