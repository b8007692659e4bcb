/*
 * Shapes clans and their candidates into the objects that are sent to clients. Entry, Sheet and
 * Own all pass through Record and differ only in two flags, which decide whether members and inner
 * matters are filled in. Nothing is stored here: power, place and totals are worked out from the
 * world at each call. The lists of members and temples are lazy, so they are read only when
 * somebody enumerates them.
 */
namespace Vardholm.LocalServer;

/// <summary>Clans as clients read them. The names of the members are those of the wire.</summary>
sealed class ClanRecords(Game game)
{
    /// <summary>One entry of a list.</summary>
    public object Entry(Clan clan) => Record(clan, withMembers: false, own: false);

    /// <summary>
    /// Leaves out requests, quest progress and temples, though the list of members still shows
    /// through isAdmin who leads.
    /// </summary>
    public object Sheet(Clan clan) => Record(clan, withMembers: true, own: false);

    /// <summary>The record for members. Only its list of temples gives them the temples' bonuses.</summary>
    public object Own(Clan clan) => Record(clan, withMembers: true, own: true);

    /// <summary>What is null stays out.</summary>
    object Record(Clan clan, bool withMembers, bool own)
    {
        var (power, place) = game.Ranking.Of(clan);
        // The cast at wQ is needed for the conditional to have a type that can be null. Zero
        // progress is thus still sent to members, while others get null.
        return new
        {
            _id = clan.Id,
            u = clan.Name,
            d = clan.Description,
            lB = power,
            r = place,
            c = clan.Members.Count,
            e = clan.Banner,
            o = clan.IsOpen,
            lg = clan.Languages,
            tP = Templars(clan),
            m = withMembers ? Members(clan) : null,
            a = own ? clan.Leader : null,
            mA = own ? clan.Requests : null,
            wQ = own ? clan.QuestProgress : (long?)null,
            tL = own ? Temples(clan) : null,
        };
    }

    /// <summary>
    /// The id must belong to a player in the world, otherwise the lookup throws.
    /// </summary>
    public object Candidate(string playerId)
    {
        var player = game.World.Players[playerId];
        return new
        {
            _id = player.Id,
            u = player.Name,
            lB = game.Realm.Power(player),
            pr = player.Stock.Prestige,
            a = player.Look,
            tP = player.Templars,
        };
    }

    IEnumerable<Player> PlayersOf(Clan clan) => clan.Members.Select(id => game.World.Players[id]);

    IEnumerable<object> Members(Clan clan) =>
        PlayersOf(clan)
            .Select(player => new
            {
                p = player.Id,
                u = player.Name,
                a = player.Look,
                l = player.Level,
                lB = game.Realm.Power(player),
                loc = game.World.HomeOf(player).Loc,
                pr = player.Stock.Prestige,
                isAdmin = player.Id == clan.Leader,
                isCo = true,
                tP = player.Templars,
            });

    /// <summary>
    /// Sums by kind over the members: one holding 3 of kind 1 and 1 of kind 2, and another holding
    /// 4 of kind 1, give 7 of kind 1 and 1 of kind 2.
    /// </summary>
    Dictionary<int, int> Templars(Clan clan) =>
        PlayersOf(clan)
            .SelectMany(player => player.Templars)
            .GroupBy(held => held.Key, held => held.Value)
            .ToDictionary(kind => kind.Key, kind => kind.Sum());

    /// <summary>
    /// Temples belong to players, not to clans, so the clan's are found by going through the cities
    /// for those owned by a member. One whose owner leaves drops out of the list without further
    /// work.
    /// </summary>
    IEnumerable<object> Temples(Clan clan) =>
        game
            .World.Cities.Values.Where(city => TileTypes.IsTemple(city.Type) && city.Owner != null && clan.Members.Contains(city.Owner))
            .Select(temple => new
            {
                id = temple.Id,
                p = temple.Owner,
                loc = temple.Loc,
                a = game.Garrisons.Army(temple),
                t = temple.Type,
            });
}
