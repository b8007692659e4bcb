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
        GameSettings.goldPerHour = 36000;
        GameSettings.armyPerHour = 7200;
        data = test.hub.gameData;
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

        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LoadComplete));
        Assert.Equal((5, 1001), (data.player.gold, city.armyAmount));
        Assert.Equal(1301, GameController.totalArmy);
        Assert.Equal(("5", NumberFormat.Format(1301)), (gold[^1], army[^1]));
        Assert.Equal((36000, 7200), (GameController.totalGoldProd, GameController.totalArmyProd));
        Assert.Equal([1001, 50], GameController.cityDatasEnumerable.Select(c => c.armyAmount));

        test.Wait(1.05);
        Assert.Equal(15, data.player.gold);
        test.scene.Step(60);
        Assert.Equal(20, data.player.gold); // missed ticks are not made up for
    }
}
