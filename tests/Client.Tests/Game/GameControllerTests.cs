/*
 * Lets scene time pass and checks what cities earn and recruit. The constructor puts hourly rates
 * into the static GameSettings and fills the hub's data with places and one marching army. Both
 * tests raise LoadComplete, step the scene and compare the player's gold with the totals that
 * GameController holds.
 */
namespace Vardholm.Client.Tests;

public sealed class GameControllerTests : IDisposable
{
    static readonly Loc home = new(1, 1),
        temple = new(2, 2),
        unknown = new(3, 3);
    readonly TestScene test = TestScene.WithHub();
    readonly GameData data;
    readonly CityData city = new()
    {
        level = 1,
        armyAmount = 1000,
        cityType = TileTypes.MainCity,
    };

    public GameControllerTests()
    {
        // 36000 an hour is 10 gold a second, and 7200 is 2 soldiers a second.
        GameSettings.goldPerHour = 36000;
        GameSettings.armyPerHour = 7200;
        data = test.hub.gameData;
        // The third place has no city data, and cityDatasEnumerable must pass over it.
        data.player = new() { cities = [home, temple, unknown] };
        data.citiesData[home] = city;
        data.citiesData[temple] = new()
        {
            level = 1,
            armyAmount = 50,
            cityType = TileTypes.GoldTemple,
        };
        data.dataMovements.from["a"] = new PvpMovementData { fromArmy = 250 };
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void Cities_earn_and_recruit_between_two_words_of_the_server()
    {
        var (gold, army) = (test.Hear(Events.Gold), test.Hear(Events.TotalArmy));
        test.Wait(2);
        Assert.Equal(0, data.player.gold);

        data.player.creditedUntil = Utils.dateNow; // by the server
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LoadComplete));
        test.scene.Step(1);
        Assert.Equal((10, 1002), (data.player.gold, city.armyAmount));
        // 1002 at home, 50 in the temple and 250 on the march.
        Assert.Equal(1302, GameController.totalArmy);
        Assert.Equal(("10", NumberFormat.Format(1302)), (gold[^1], army[^1]));
        Assert.Equal((36000, 7200), (GameController.totalGoldProd, GameController.totalArmyProd));
        Assert.Equal([1002, 50], GameController.cityDatasEnumerable.Select(c => c.armyAmount));

        for (int frame = 0; frame < 100; frame++)
            test.scene.Step(.37); // a tick is never quite on time
        test.scene.Step(60);
        // 1 + 100 * .37 + 60 makes 98 seconds at 10 gold each.
        Assert.Equal(10 * 98, data.player.gold, 3);
    }

    [Fact]
    public void The_gold_temple_and_its_templars_pay_what_the_hourly_total_shows()
    {
        GameSettings.skills = new()
        {
            [Skills.Prosperous] = new() { value = 3, max = 9999 },
        };
        data.player.templar[Skills.Prosperous] = 8;
        // The other test has the same temple but leaves out this call, and there the total stays
        // at a plain 36000.
        test.hub.skillsManager.InitSkillsFromTemples();
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LoadComplete));
        test.scene.Step(10);
        Assert.Equal(36000 * 1.34, GameController.totalGoldProd, 1);
        // 36000 * 1.34 is 48240 an hour or 13.4 a second, so ten seconds bring 134.
        Assert.Equal(134, data.player.gold, 3);
    }
}
