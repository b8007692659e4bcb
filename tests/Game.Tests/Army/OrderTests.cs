/*
 * Plays through a city's growth, a scouting, a conquest, the gathering of an army and a scouting
 * of several cities, with the client's own controllers and a local server. The steps of the one
 * long test build on each other: reports, cities and armies left by one are counted in the next.
 * ChooseTarget leads from the neutral state to the confirmation of an attack, and Send gives the
 * order and returns to the neutral state, so the two can be called in turn. Guard changes the
 * world on the server directly.
 */
using Vardholm.Client;
using Vardholm.Rules;

namespace Vardholm.Game.Tests;

/// <summary>The player's orders, given as the screens give them, against the real server.</summary>
public sealed class OrderTests : IDisposable
{
    readonly LiveGame game = new();
    readonly ActionController orders;

    public OrderTests()
    {
        game.Load();
        orders = game.Hub.actionController;
        game.Until(() => Hub.fsmController.IsInState("NeutralState"));
    }

    public void Dispose() => game.Dispose();

    GameManager Hub => game.Hub;
    GameData Store => Hub.gameData;
    CityData Home => Store.GetCity(Store.player.mainCityLoc)!;

    /// <summary>The nearest city that nobody owns.</summary>
    CityData Neutral =>
        Hex.Area(Home.cubePosition, 40)
            .Select(Store.GetCity)
            .OfType<CityData>()
            .Where(city => city.isNeutral && !city.isTemple && city.IsVisible())
            .MinBy(city => city.cubePosition.StepsTo(Home.cubePosition))!;

    /// <summary>
    /// Only waits for the state; something before it must have set off the change.
    /// </summary>
    void Enter(string state) => game.Until(() => Hub.fsmController.IsInState(state));

    void ChooseTarget(CityData from, CityData to)
    {
        // Each action is followed by a wait for the state it leads to, because the next one is
        // meant for that state.
        game.Do(() => orders.ClicOnTile(from.cubePosition));
        Enter("CityRing");
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.AttackButton));
        Enter("ChooseTarget");
        game.Do(() => orders.ClicOnTile(to.cubePosition));
        Enter("ConfirmAttack");
    }

    /// <summary>
    /// Needs the attack that ChooseTarget has prepared. It returns only when the new movement is
    /// known to the client, so callers may look at it at once.
    /// </summary>
    void Send(long soldiers)
    {
        int before = orders.movementsHandler.Count;
        game.Do(() => orders.CreateMovement(orders.attack!.Order(soldiers), soldiers));
        game.Until(() => orders.movementsHandler.Count > before);
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.ExitClick));
        Enter("NeutralState");
    }

    [Fact]
    public void A_city_grows_is_scouted_and_conquered()
    {
        // Neutral searches anew at each use and would name another city once this one is
        // conquered, so the result is held here.
        var (home, target) = (Home, Neutral);
        int level = home.level;
        // Gold and price are taken before the clicks, since these change both the city and the
        // gold.
        double gold = Store.player.gold,
            price = ActionController.GetPrice(home, 2);
        game.Do(() => orders.ClicOnTile(home.cubePosition));
        Enter("CityRing");
        game.Do(orders.OnClickLevelUpButton);
        game.Do(orders.OnClickLevelUpButton);
        // The level counts at once, while the city is still growing, and must be the same when
        // that is over.
        Assert.Equal(level + 2, home.level);
        game.Pass(() => !Hub.cityGrowth.IsGrowing(home));
        Assert.Equal(level + 2, home.level);
        Assert.InRange(Store.player.gold, gold - price - 1, gold);
        game.Do(() => Hub.fsmController.SetTrigger(Triggers.ExitClick));
        Enter("NeutralState");

        ChooseTarget(home, target);
        Send(1);
        // A single soldier is a scout: he is a movement but not one of the attacks.
        Assert.Equal((1, 0), (orders.movementsHandler.Count, orders.movementsHandler.MyAttackCount));
        game.Pass(() => Store.pvpBattleReport.Count == 1);
        var seen = Store.pvpBattleReport[0];
        Assert.Equal((target.cubePosition, 1), (seen.toLoc, seen.fromArmyBefore));
        Assert.Equal(0, orders.movementsHandler.Count);

        ChooseTarget(home, target);
        // Leaves 5 and the fraction at home: of 100.7 soldiers 95 go and 5.7 stay. The range below
        // leaves room for those who join meanwhile.
        long army = (long)home.armyAmount - 5;
        // Worked out before Send, while the attack is still the one being confirmed.
        var expected = Utils.CalculateTravelTimeSpan(orders.attack!.Path.Length, army, false);
        Send(army);
        Assert.InRange(home.armyAmount, 4, 8);
        var march = Assert.Single(Store.dataMovements.from.Values);
        // Only the time between both dates is compared, so the moment of departure does not
        // matter.
        var time = WireDate.Read(march.toDate) - WireDate.Read(march.fromDate);
        Assert.InRange((time - expected).TotalSeconds, -.01, .01);
        game.Do(() => Hub.socket.Disconnect()); // the report is pushed to nobody
        game.Pass(() => Store.pvpBattleReport.Count == 2);
        Assert.Contains(target.cubePosition, Store.player.cities);
        Assert.Equal(2, Hub.notifUI.GetNotification(Badges.BattleReport));
        // The newest report comes first, so index 0 is now the conquest, and its survivors are the
        // army in the city.
        Assert.Equal(Store.pvpBattleReport[0].fromArmyAfter, (long)target.armyAmount);

        game.Do(() => orders.ClicOnTile(home.cubePosition));
        Enter("CityRing");
        game.Do(() => orders.PowerGroup([target]));
        game.Until(() => orders.movementsHandler.Count == 1);
        // The whole army has left the conquered city, and its way home does not count as an
        // attack.
        Assert.Equal((0, 0), ((int)target.armyAmount, orders.movementsHandler.MyAttackCount));
        double before = home.armyAmount;
        game.Pass(() => orders.movementsHandler.Count == 0 && home.armyAmount > before + 10);

        var around = Hex.Area(home.cubePosition, 30)
            .Select(Store.GetCity)
            .OfType<CityData>()
            .Where(city => city.isNeutral && city.IsVisible())
            .Take(4)
            .ToList();
        Guard(around[0]);
        int sapphires = Store.player.sapphire,
            known = Store.pvpBattleReport.Count(r => r.fromArmyBefore == 1);
        game.Do(() => orders.PowerScout(around));
        game.Pass(() => Store.pvpBattleReport.Count(r => r.fromArmyBefore == 1) == known + around.Count - 1);
        // The price is paid once for the whole group, including the city that gives no report.
        Assert.Equal(sapphires - GameSettings.powerScoutPrice, Store.player.sapphire);
    }

    /// <summary>The watcher of its lord begins a moment after the client has last heard of him.</summary>
    void Guard(CityData city)
    {
        var world = game.Server.Game;
        var lord = world.World.Rivals.First();
        world.Run(() =>
        {
            world.World.Cities[city._id].Type = TileTypes.OwnedCity;
            world.Settlement.Give(world.World.Cities[city._id], lord, 5);
        });
        game.Do(() => Hub.httpService.SendRequest(VHApi.GetCitiesByIds([city._id]), Hub.mapDrawer.OnRefreshCities, VHService.Tile));
        // The client must know the new owner before the watcher is hired. In the other order the
        // refresh could already tell it of him.
        game.Until(() => city.GetPlayer?._id == lord.Id);
        world.Run(() =>
        {
            world.Granter.Hire(lord, LocalServer.Advisor.Watcher, 1);
            lord.Watcher.Hour = world.Now.Hour;
        });
    }
}
