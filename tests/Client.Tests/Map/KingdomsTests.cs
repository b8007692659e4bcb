namespace Vardholm.Client.Tests;

public class KingdomsTests
{
    static readonly Loc middle = new(3, 3),
        north = new(0, 30),
        east = new(30, 0),
        beside = new(17, 4);

    [Theory]
    [InlineData(1, 1, 3, 3)] // around the region's centre only the cities there count
    [InlineData(0, 28, 0, 30)]
    [InlineData(28, 1, 30, 0)]
    [InlineData(18, 5, 17, 4)] // so near that nothing else counts
    [InlineData(-40, -20, 3, 3)] // no city in that direction: the nearest of all
    public void A_tile_belongs_to_the_city_of_its_direction(int x, int y, int cityX, int cityY) =>
        Assert.Equal(new Loc(cityX, cityY), new Kingdoms([middle, north, east, beside]).Find(new(x, y)));

    [Fact]
    public void Without_cities_land_belongs_to_nobody() => Assert.Null(new Kingdoms([]).Find(new(5, 5)));
}
