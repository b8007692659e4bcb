namespace Vardholm.LocalServer;

/// <summary>Clans as clients read them. The names of the members are those of the wire.</summary>
sealed class ClanRecords(Game game)
{
    /// <summary>One entry of a list, without the members.</summary>
    public object Entry(Clan clan) =>
        new
        {
            _id = clan.Id,
            u = clan.Name,
            d = clan.Description,
            lB = game.Ranking.Power(clan),
            r = game.Ranking.Place(clan),
            c = clan.Members.Count,
            e = clan.Banner,
            o = clan.IsOpen,
            lg = clan.Languages,
            tP = Templars(clan),
        };

    public object Sheet(Clan clan) =>
        new
        {
            _id = clan.Id,
            u = clan.Name,
            d = clan.Description,
            lB = game.Ranking.Power(clan),
            r = game.Ranking.Place(clan),
            c = clan.Members.Count,
            m = Members(clan),
            e = clan.Banner,
            o = clan.IsOpen,
            lg = clan.Languages,
            tP = Templars(clan),
        };

    /// <summary>The record for members. Only its list of temples gives them the temples' bonuses.</summary>
    public object Own(Clan clan) =>
        new
        {
            _id = clan.Id,
            u = clan.Name,
            d = clan.Description,
            a = clan.Leader,
            m = Members(clan),
            mA = clan.Requests,
            c = clan.Members.Count,
            lB = game.Ranking.Power(clan),
            r = game.Ranking.Place(clan),
            e = clan.Banner,
            o = clan.IsOpen,
            lg = clan.Languages,
            tP = Templars(clan),
            wQ = clan.QuestProgress,
            tL = Temples(clan),
        };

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
                loc = game.World.Cities[player.MainCity].Loc,
                pr = player.Stock.Prestige,
                isAdmin = player.Id == clan.Leader,
                isCo = true,
                tP = player.Templars,
            });

    Dictionary<int, int> Templars(Clan clan) =>
        PlayersOf(clan)
            .SelectMany(player => player.Templars)
            .GroupBy(held => held.Key, held => held.Value)
            .ToDictionary(kind => kind.Key, kind => kind.Sum());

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
