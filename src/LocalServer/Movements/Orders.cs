namespace Vardholm.LocalServer;

/// <summary>What an order must respect. Paths and lengths in a request are claims: everything is worked out again.</summary>
sealed class Orders(Game game)
{
    /// <summary>
    /// Tiles by which a way may be longer than three straight ones. The most crooked way through the largest world needs a hundred, and seven
    /// hundred for a client that has seen only a part of the land.
    /// </summary>
    const int MostAround = 1500;

    /// <summary>Of all ways on which a lord's armies march. Whoever looks round from fifty cities at once has a hundred thousand.</summary>
    const int MostTiles = 500_000;

    /// <summary>All ways are saved with the world, and told to whomever the armies march on.</summary>
    public bool MaySendMore(Player player) =>
        game.World.Movements.Values.Where(m => m.Player == player.Id).Sum(m => m.Legs.Sum(leg => Steps(leg.Path))) < MostTiles;

    /// <summary>Number of tiles of a reduced path between two places, both included; 0 when no army can walk it.</summary>
    public int Walk(Loc[] path, Loc from, Loc to)
    {
        int most = 3 * from.StepsTo(to) + MostAround;
        if (path.Length < 2 || path.Length > most || path[0] != to || path[^1] != from)
            return 0;
        // Looked at before the tiles between them are filled in: a request can name any number of any corners.
        var lines = path.Zip(path.Skip(1)).ToList();
        if (lines.Any(l => !game.Atlas.IsFree(l.First) || !HexPath.IsStraight(l.First, l.Second)) || Steps(path) > most)
            return 0;
        var tiles = HexPath.Rebuild(path);
        return tiles.Skip(1).SkipLast(1).All(game.Atlas.IsFree) ? tiles.Length : 0;
    }

    static int Steps(Loc[] path)
    {
        int steps = 0;
        for (int i = 1; i < path.Length; i++)
            steps += path[i].StepsTo(path[i - 1]);
        return steps;
    }

    /// <summary>A client that knows less of the land may go a longer way. But who marches to and fro keeps a city from growing for hours.</summary>
    public bool IsDetour(int tiles, Loc from, Loc to) => tiles > 2 * (from.StepsTo(to) + 1) && tiles > 2 * game.Atlas.FindPath(from, to)?.Length;

    /// <summary>Whether the player may send an army or a scout to a city that is not its own.</summary>
    public bool MayAttack(Player player, City target) =>
        target.Type != TileTypes.MainCity
        && !game.Watchers.Protects(player)
        && (target.Owner == null ? MayTakeNeutral(player, target) : MayAttack(player, target, game.World.Players[target.Owner]));

    bool MayTakeNeutral(Player player, City target) =>
        TileTypes.IsTemple(target.Type)
        || player.Deeds.ConquestsToday < game.Settings.ConquestLimit
            && game.World.CitiesOf(player.Id).Count() <= game.Settings.NeutralCityNumber
            && (target.ReservedFor == null || target.ReservedFor == game.World.HomeOf(player).Loc);

    bool MayAttack(Player player, City target, Player owner) =>
        !game.Realm.AreAllies(player, owner)
        && (TileTypes.IsTemple(target.Type) || !game.Watchers.Protects(owner))
        && (!game.Realm.IsAway(owner) || player.Deeds.ConquestsToday < game.Settings.ConquestLimit);

    /// <summary>Much weaker players are spared from many attacks at once.</summary>
    public bool IsBullying(Player player, City target) =>
        game.Realm.IsDemotivated(player, target)
        && game.Marches.Attacks(player).Count(m => game.World.Cities[m.Legs[0].To!].Owner == target.Owner)
            >= game.Settings.Demotivation.MaxSimultaneousAttacksInclusive;

    /// <summary>Whether a camp of this level can stand on the tile: levels grow with the distance from the main city.</summary>
    public bool IsCamp(Player player, Loc tile, int level)
    {
        int distance = tile.StepsTo(game.World.HomeOf(player).Loc);
        var range = game.Settings.Marauders.Ranges.FirstOrDefault(r => distance <= r.MaxDistance);
        return level >= 1 && level <= game.Settings.Marauders.MaxCampLevel && level <= range?.MaxLevel && distance > 0 && game.Atlas.IsClearing(tile);
    }
}
