/*
 * Plays the game as a simple beginner would, for tests that need a busy player. Play makes one
 * turn: it refreshes, collects a due level, raises the smallest city, and then raids a camp or,
 * failing that, attacks a city. Decisions read the server's state directly, but the moves go out
 * as client requests, so the server's own checks apply to them. Between turns it remembers the
 * camp levels already tried.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>A keen beginner who plays by the calls of a client, a few moves each turn.</summary>
sealed class Newcomer(Field world)
{
    readonly HashSet<int> raided = [];

    Game Game => world.Game;
    Player Me => world.Me;

    /// <summary>Moves made in this turn.</summary>
    public async Task<int> Play()
    {
        int moves = 0;
        await world.Ask("/player/refresh");
        if (Me.Experience >= PlayerRules.ExperienceToLevelUp(Game.Settings.FirstLevelXPNeeded, Game.Settings.XpMultiplicator, Me.Level))
        {
            await world.Ask("/player/applyRewards/");
            moves++;
        }
        moves += await LevelUp();
        // Conquer is tried when no raid set out, so a turn counts three moves at most. Gathering
        // soldiers returns false and is not counted.
        if (await Raid() || await Conquer())
            moves++;
        return moves;
    }

    /// <summary>Up to five levels for the smallest city.</summary>
    async Task<int> LevelUp()
    {
        var city = Mine.MinBy(c => c.Level)!;
        double gold = Game.Run(() => Game.Purse.Gold(Me));
        int level = city.Level;
        // Pays for levels on a local copy of the gold, and something must be left over. With 100
        // gold and costs of 30, 40 and 50, two levels are taken: 70, then 30, then -20 ends it.
        while (
            level < city.Level + 5 && (gold -= CityRules.LevelUpCost(Game.Settings.LevelUpBaseCost, Game.Settings.LevelUpMultiplicator, level)) > 0
        )
            level++;
        return level > city.Level && (await world.Ask("/city/levelUp/", new { idCity = city.Id, l = level.ToString() })).Code == 201 ? 1 : 0;
    }

    /// <summary>The next camp, once the largest army is four times as strong.</summary>
    async Task<bool> Raid()
    {
        // Levels are tried once each from 1 upwards; 40 stays available for good, so First finds
        // one in any case.
        int level = Enumerable.Range(1, 40).First(l => !raided.Contains(l) || l == 40);
        var range = Game.Settings.Marauders.Ranges.First(r => level <= r.MaxLevel);
        var source = Mine.MaxBy(world.Army)!;
        double enemies = Game.Settings.Marauders.Army.At(level);
        if (Me.Stock.Supplies < Game.Settings.Marauders.SuppliesCost.At(level) || world.Army(source) < 4 * enemies)
            return false;
        var camp = Hex.Area(world.Home.Loc, range.MaxDistance, 2).First(l => Game.Atlas.IsClearing(l) && Game.Atlas.FindPath(source.Loc, l) != null);
        // Noted before the request, so a refused raid also uses up its level.
        raided.Add(level);
        var order = new
        {
            fC = source.Id,
            tL = camp,
            mrd = level,
            fA = (long)(3 * enemies),
            path = world.Path(source.Loc, camp),
        };
        return (await world.Ask("/movement/", order)).Code == 200;
    }

    /// <summary>The nearest city that falls to a safe army; without one, soldiers gather where the next enemy is near.</summary>
    async Task<bool> Conquer()
    {
        var aims = Game.Marches.Attacks(Me).Select(m => m.Legs[0].To).ToHashSet();
        // ToList runs the query while still inside Game.Run; a lazy one would read the world after
        // leaving it.
        var targets = Game.Run(() =>
            Game
                .World.Cities.Values.Where(c =>
                    c.Owner != Me.Id && !aims.Contains(c.Id) && !TileTypes.IsTemple(c.Type) && Game.Orders.MayAttack(Me, c)
                )
                .ToList()
        );
        var pairs = (
            from source in Mine
            from target in targets
            let distance = source.Loc.StepsTo(target.Loc)
            where distance < 40
            orderby distance
            select (source, target)
        ).ToList();
        // At a defence of 100 an army of 160 qualifies, and three quarters of it, 120, march.
        // Pairs come nearest first, and those without a path are passed over.
        foreach (var (source, target) in pairs.Where(p => 1.5 * Defence(p.target) < world.Army(p.source)))
            if (Game.Atlas.FindPath(source.Loc, target.Loc) != null)
                return (await world.March(source, target, world.Army(source) * 3 / 4)).Code is 200 or 684;
        if (pairs.Count == 0)
            return false;
        var front = pairs[0].source;
        var legs = Mine.Where(c => c != front && c.Loc.StepsTo(front.Loc) <= Game.Settings.PowerGroupDistanceCommander && world.Army(c) > 100)
            .Select(c => new { fC = c.Id, path = world.Path(c.Loc, front.Loc) });
        await world.Ask("/movement/regroup/", new { tC = front.Id, mvt = legs });
        return false;
    }

    /// <summary>
    /// Each city level adds 3 percent to the garrison and the wall comes on top: 100 soldiers at
    /// level 10 count as 130 plus the wall.
    /// </summary>
    double Defence(City city) => Game.Garrisons.Army(city) * (1 + 0.03 * city.Level) + Game.Realm.Wall(city);

    List<City> Mine => [.. Game.World.CitiesOf(Me.Id)];
}
