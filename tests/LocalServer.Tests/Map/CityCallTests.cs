/*
 * Sends the calls about cities and the wounded to a running server and compares the answered codes
 * with the state of the world behind it. Each test starts a Field of its own, so gold, sapphires
 * and levels begin at known amounts. Situations that no call of the player brings about, such as a
 * hostile march, are set up directly on the game.
 */
namespace Vardholm.LocalServer.Tests;

public class CityCallTests
{
    [Fact]
    public async Task Levels_cost_their_sum_and_stop_under_a_large_attack()
    {
        await using var field = await Field.Start();
        // The level sent is the one to reach, not the number of steps. It travels as text.
        Task<(int Code, System.Text.Json.Nodes.JsonNode? Body)> LevelUp(City city, int level) =>
            field.Ask("/city/levelUp/", new { idCity = city.Id, l = level.ToString() });

        var (code, gold) = await LevelUp(field.Home, 3);
        Assert.Equal(201, code);
        Assert.Equal(78, (double)gold!, 3); // 100 - 10 - 12
        Assert.Equal(3, field.Home.Level);
        (code, var refused) = await LevelUp(field.Home, int.MaxValue);
        // A refusal carries the gold that is still there in obj, unchanged at 78.
        Assert.Equal(650, code);
        Assert.Equal(78, (double)refused!["obj"]!, 3);
        // The city has level 3 already; the neutral city below is not the player's. Both are
        // refused with the same code.
        Assert.Equal(646, (await LevelUp(field.Home, 3)).Code);
        Assert.Equal(646, (await LevelUp(field.Neutrals[0], 2)).Code);

        var (enemy, _) = field.Server.Join("Corvin");
        var city = field.Neutrals[0];
        field.Own(city, 5);
        // The march takes a minute and no time passes in the test, so 15 soldiers are still on
        // their way to a garrison of 5 when the level is ordered.
        field.Game.Run(() =>
            field.Game.Marches.Start(
                enemy,
                MovementKind.March,
                TimeSpan.FromMinutes(1),
                [new(15, [city.Loc, field.Home.Loc], enemy.MainCity, city.Id)]
            )
        );
        Assert.Equal(687, (await LevelUp(city, 2)).Code);
        Assert.Single((await field.Ask("/movement/to/", new { })).Body!.AsArray());
    }

    [Fact]
    public async Task The_main_city_moves_with_its_rights()
    {
        await using var field = await Field.Start();
        var (old, next, kept) = (field.Home, field.Neutrals[0], field.Neutrals[1]);
        field.Own(next, 5);
        // Refused right after the city was given to the player; the same call succeeds two hours
        // later.
        Assert.Equal(688, (await field.Ask("/city/moveMainCity", new { c = next.Id })).Code);
        field.Server.Pass(TimeSpan.FromHours(2));
        Assert.Equal(200, (await field.Ask("/city/moveMainCity", new { c = next.Id })).Code);
        Assert.Equal((TileTypes.OwnedCity, TileTypes.MainCity, next.Id), (old.Type, next.Type, field.Me.MainCity));
        // The neutral cities kept for the player are bound to the place of the home, so the
        // reservation has to move with it.
        Assert.Equal(next.Loc, kept.ReservedFor);

        Assert.Equal(200, (await field.Ask("/city/rename", new { c = next.Id, n = " New Hope " })).Code);
        // The spaces around the name are cut off, and the rename is taken from CityRenames while
        // the 500 sapphires stay.
        Assert.Equal(("New Hope", 0, 500), (next.Name, field.Me.Stock.CityRenames, field.Me.Stock.Sapphires));
        Assert.Equal(409, (await field.Ask("/city/rename", new { c = next.Id, n = "<b>x" })).Code);

        Assert.Equal("Aelis", (string?)(await field.Ask("/city/owner", new { idCity = next.Id })).Body!["u"]);
        // A city without an owner is no error: the answer is 200 with no body.
        Assert.Equal((200, null), await field.Ask("/city/owner", new { idCity = kept.Id }));
    }

    [Fact]
    public async Task The_wounded_heal_for_their_price()
    {
        await using var field = await Field.Start();
        field.Me.Stock.Wounded = 1000;
        Assert.Equal(200, (await field.Ask("/player/getWounded", new { s = 0 })).Code);
        Assert.InRange(field.Me.Stock.Sapphires, 460, 490);
        // The 1000 healed join the 150 soldiers at home.
        Assert.Equal((0, 1150), (field.Me.Stock.Wounded, field.Army(field.Home)));
        field.Me.Stock.Sapphires = 0;
        field.Me.Stock.Wounded = 1000;
        Assert.Equal(735, (await field.Ask("/player/getWounded", new { s = 0 })).Code);
        Assert.Equal(1000, field.Me.Stock.Wounded);
    }
}
