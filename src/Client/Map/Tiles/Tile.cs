namespace Vardholm.Client;

/// <summary>A tile of the map: of a region file, or with its city in an answer.</summary>
public sealed class Tile
{
    const int LandAltitude = 5;

    /// <summary>Prop and altitude.</summary>
    public int p;
    public Loc? l;

    /// <summary>The tile's region.</summary>
    public Loc r;

    /// <summary>A code of <see cref="TileTypes"/>.</summary>
    public int t;

    /// <summary>The main city that a neutral city belongs to.</summary>
    public Loc? m;
    public City? c;

    /// <summary>Temples exist from the third league on.</summary>
    public bool IsCity => TileTypes.IsCity(t) && (!TileTypes.IsTemple(t) || GameManager.instance?.seasonController.myLeagueId >= 2);
    public Loc GetLoc => l ?? default;
    public int GetProp => p % 1000;
    public int GetAltitude => IsCity ? LandAltitude : p % 10000 / 1000;

    /// <summary>A city of which only the map knows.</summary>
    public CityData ToEmptyCityData() =>
        new()
        {
            cubePosition = GetLoc,
            worldPosition = Hex.World(GetLoc),
            regionLoc = r,
            cityType = t,
            gotMainCity = m != null,
        };

    /// <summary>None when the tile does not say where it lies, or nothing of its city.</summary>
    public CityData? ToCityData()
    {
        if (l == null || c is not { _id: { Length: > 0 } id })
            return null;
        var city = ToEmptyCityData();
        city._id = id;
        city.name = c.n ?? "";
        city.level = c.l;
        city.player_id = c.p;
        city.mainCityPos = m ?? default;
        city.lastRefresh = Utils.dateNow;
        // A city that never changed hands must not seem to stand behind a fresh wall.
        city.dateChanged = c.xpD != null ? WireDate.Read(c.xpD) : Utils.dateNow.AddHours(-GameSettings.cityWallHours);
        return city;
    }

    /// <summary>With the army, which is told of own cities only.</summary>
    public CityData? ToDetailedCityData()
    {
        var city = ToCityData();
        if (city != null)
            city.armyAmount = c!.a;
        return city;
    }
}
