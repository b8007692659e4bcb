namespace Vardholm.LocalServer;

/// <summary>Finds the cities near a place without a look at all of them. It knows the cities of the moment when it was made.</summary>
sealed class CityIndex(IEnumerable<City> cities)
{
    const int Side = 24;

    readonly ILookup<(int, int), City> squares = cities.ToLookup(city => (Square(city.Loc.X), Square(city.Loc.Y)));

    public IEnumerable<City> Around(Loc place, int steps)
    {
        for (int x = Square(place.X - steps); x <= Square(place.X + steps); x++)
        for (int y = Square(place.Y - steps); y <= Square(place.Y + steps); y++)
            foreach (var city in squares[(x, y)])
                if (city.Loc.StepsTo(place) <= steps)
                    yield return city;
    }

    static int Square(int along) => (int)Math.Floor(along / (double)Side);
}
