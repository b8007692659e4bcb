/*
 * Answers map reads from the game's world: regions, region files and cities. The city answers pass
 * through Records, which caps them and builds each record for the asking player.
 */
namespace Vardholm.LocalServer;

/// <summary>Regions and the cities on them.</summary>
sealed class MapCalls(Game game) : ICalls
{
    const int MostTiles = 5000;

    public void Declare(Routes routes)
    {
        routes.Read("/tile/getByBox", RegionsInBox);
        routes.Read("/tile/getRegion", call => game.Atlas.RegionFile(call.Read<Loc>()) is { } file ? Answer.Ok(file) : Answer.NotFound);
        routes.Read("/tile/city/by-box", call => Cities(call, [call.Read<Loc[]>()]), Service.Tile);
        routes.Read("/tile/city/by-multibox", call => Cities(call, call.Read<Loc[][]>()), Service.Tile);
        routes.Read("/tile/city/multi", CitiesById, Service.Tile);
    }

    Answer RegionsInBox(Call call)
    {
        var box = new Box(call.Read<Loc[]>());
        return Answer.Ok(game.World.Regions.Where(box.Holds));
    }

    Answer Cities(Call call, Loc[][] corners)
    {
        // Tests each city against all boxes, so one inside two overlapping boxes comes back once.
        Box[] boxes = [.. corners.Select(c => new Box(c))];
        return Answer.Ok(Records(call.Me, game.World.Cities.Values.Where(city => boxes.Any(b => b.Holds(city.Loc)))));
    }

    /// <summary>
    /// Repeated ids count once, and OfType drops the null of an unknown id, so the answer may be
    /// shorter than the request.
    /// </summary>
    Answer CitiesById(Call call) =>
        Answer.Ok(Records(call.Me, call.Read<CityIds>().C.Distinct().Select(id => game.World.Cities.GetValueOrDefault(id)).OfType<City>()));

    /// <summary>
    /// Cities past the cap are left out without notice.
    /// </summary>
    IEnumerable<TileRecord> Records(Player viewer, IEnumerable<City> cities) =>
        cities.Take(MostTiles).Select(city => TileRecord.Of(city, viewer, game.Garrisons));

    sealed record CityIds(string[] C);
}
