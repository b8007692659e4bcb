/*
 * Checks what a city tells about itself: how its type, owner, reserve and league decide what the
 * player sees, how long the wall stands after a conquest, and what is read from a tile of the
 * server.
 */
namespace Vardholm.Client.Tests;

public sealed class CityTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    /// <summary>In order: neutral, hidden, visible, reserved for somebody else, the own reserve. The player lives at (10, 20).</summary>
    [Theory]
    [InlineData(TileTypes.NeutralCity, null, false, "neutral visible")]
    [InlineData(TileTypes.NeutralCity, null, true, "neutral visible mine")]
    [InlineData(TileTypes.NeutralCity, null, true, "neutral hidden reserved", 1)]
    [InlineData(TileTypes.HiddenCity, null, false, "hidden")]
    [InlineData(TileTypes.HiddenTile, null, false, "hidden")]
    [InlineData(TileTypes.OwnedCity, "foe", false, "visible")]
    [InlineData(TileTypes.GoldTemple, null, false, "neutral temple")]
    [InlineData(TileTypes.GoldTemple, null, false, "neutral visible temple", 0, 2)]
    [InlineData(TileTypes.GoldTemple, "foe", false, "visible temple", 0, 2)]
    public void The_type_tells_what_a_player_sees(int type, string? owner, bool attached, string expected, int shift = 0, int league = 1)
    {
        // An unowned temple is visible in league 2 but not in league 1, so the league is part of
        // the case.
        test.hub.NetworkSettings.InfoServer = new() { league_index = league };
        // With shift 0 the city is attached to the player's own home and counts as mine; with 1 it
        // belongs to a place next to it and is hidden and reserved.
        var city = TestStore.City(default, owner, type);
        (city.gotMainCity, city.mainCityPos) = (attached, TestStore.Home + new Loc(shift, 0));
        // The order of these entries is the order of the words in the expected text.
        var seen = new (string, bool)[]
        {
            ("neutral", city.isNeutral),
            ("hidden", city.IsHidden),
            ("visible", city.IsVisible()),
            ("temple", city.isTemple),
            ("reserved", city.IsReserved),
            ("mine", city.myNeutral),
        };
        Assert.Equal(expected, string.Join(' ', seen.Where(s => s.Item2).Select(s => s.Item1)));
    }

    [Fact]
    public void A_wall_stands_for_some_hours_after_a_conquest()
    {
        var city = TestStore.City(default);
        // The conquest lies one second less than the full wall time back, so the wall still stands
        // and is gone after 1.1 seconds.
        city.dateChanged = Utils.dateNow.AddHours(-GameSettings.cityWallHours).AddSeconds(1);
        Assert.True(city.isOnWall);
        test.test.Wait(1.1);
        Assert.False(city.isOnWall);
        Assert.False(TestStore.City(default).isOnWall);
    }

    [Fact]
    public void A_tile_without_a_date_of_conquest_has_no_wall()
    {
        // The field m holds the player's home (10, 20), which makes this neutral city the player's
        // own reserve.
        var tile = Json.Read<Tile>("""{"l":[1,2],"r":[0,0],"t":4,"m":[10,20],"c":{"_id":"c","n":"Rook","l":3,"a":9}}""");
        var city = tile.ToDetailedCityData()!;
        Assert.Equal(("Rook", 3, 9.0, true, false), (city.name, city.level, city.armyAmount, city.myNeutral, city.isOnWall));
        // The plain reading gives -1 for the army although the tile names 9; the detailed one
        // above keeps the 9.
        Assert.Equal(-1, tile.ToCityData()!.armyAmount);
    }
}
