/*
 * Follows an order for an army from actionController to the server's answer and checks what it
 * does to the city, the purse, the list of armies and the screen. Send and the payment test script
 * the answer first, then create the movement and let the request settle before anything is read.
 * The status code decides the outcome: the order is taken, the city's army is corrected, or the
 * order is refused and nothing is paid.
 */
namespace Vardholm.Client.Tests;

public sealed class OrderAnswerTests : IDisposable
{
    static readonly Loc there = new(13, 20);
    readonly TestStore store = new();
    readonly CityData home;

    public OrderAnswerTests()
    {
        home = store.store.GetCity(TestStore.Home)!;
        // Tests reckon from these 80 soldiers: 50 sent leave 30.
        home.armyAmount = 80;
        store.store.UpdateCity(TestStore.City(there, "foe"), false);
    }

    public void Dispose() => store.Dispose();

    void Send(int code, string body, long soldiers = 50)
    {
        // The answer must be in place before the order goes out.
        store.server.Answer("/movement/", body, code);
        var order = new PreMovementPvp
        {
            fC = "home",
            tC = "13/20",
            fA = soldiers,
            path = [there, TestStore.Home],
            length = 4,
        };
        store.hub.actionController.CreateMovement(order, soldiers);
        store.Settle();
    }

    /// <summary>
    /// The way runs from the target to home, and the id becomes the key in dataMovements.from.
    /// </summary>
    static string March(int kind = 0, string id = "m") =>
        $$"""{"_id":"{{id}}","t":{{kind}},"fP":"me","fC":["home"],"tC":["13/20"],"fA":[50],"fD":"2024-03-05T12:00:00.000Z","tD":"2024-03-05T13:00:00.000Z","path":[[[13,20],[10,20]]]}""";

    /// <summary>
    /// With 200 the city keeps 80 - 50 = 30. With 684 the march is taken as well, but the city ends
    /// with none.
    /// </summary>
    [Theory]
    [InlineData(200, 30)]
    [InlineData(684, 0)]
    public void Soldiers_leave_the_city(int code, double left)
    {
        Send(code, March());
        Assert.Equal(left, home.armyAmount);
        var orders = store.hub.actionController;
        Assert.Equal((1, 1), (orders.movementsHandler.Count, orders.movementsHandler.MyAttackCount));
        // Asking for the same march a second time must not add another army to the scene.
        orders.CreateMovementInScene(store.store.dataMovements.from["m"], ArmyMovementMono.Type.From);
        Assert.Equal(1, orders.movementsHandler.Count);
    }

    /// <summary>
    /// taken is 1 or 0 and scales the price, so a refusal expects the full 2 vouchers and 100
    /// supplies. The march pays a voucher because iA is set, the raid pays supplies by the level of
    /// its camp.
    /// </summary>
    [Theory]
    [InlineData(200, 1)]
    [InlineData(409, 0)]
    public void Only_what_the_server_takes_is_paid_for(int code, int taken)
    {
        var (me, orders) = (store.me, store.hub.actionController);
        (me.freeSpeedUp, me.pveSupplies) = (2, 100);
        store.server.Answer("/movement/", March(), code);
        Loc[] way = [there, TestStore.Home];
        var move = new PreMovementPvp
        {
            fC = "home",
            tC = "13/20",
            fA = 5,
            path = way,
            length = 4,
            iA = true,
        };
        orders.CreateMovement(move, 5);
        store.Settle();
        Assert.Equal(2 - taken, me.freeSpeedUp);
        store.server.Answer("/movement/", March(MovementKind.Marauders, "raid"), code);
        var raid = new PreMovementPve
        {
            fC = "home",
            tL = [13, 20],
            mrd = 1,
            fA = 5,
            path = way,
            length = 4,
        };
        orders.CreateMovement(raid, 5, null, 25);
        store.Settle();
        Assert.Equal(100 - taken * Utils.GetSuppliesConsoForPve(1), me.pveSupplies);
    }

    /// <summary>On a dead line orders wait for each other, and the game offers to start again.</summary>
    [Fact]
    public void Orders_that_still_wait_when_the_game_starts_again_are_no_fault()
    {
        var faults = new List<Exception>();
        // The restart puts another hub in store.hub, so the old one is kept to start the restart
        // and to compare with.
        var old = store.hub;
        old.Scene.Failed = (_, fault) => faults.Add(fault);
        // The server gives no answer on this path, which leaves the orders pending.
        store.server.Silent.Add("/movement/");
        // Eight orders of 1 to 8 soldiers need 36 in all, which the 80 in the city cover.
        for (int soldiers = 1; soldiers < 9; soldiers++)
            Send(200, "", soldiers);
        old.RestartGame();
        // Faults from orders that were cut off need time to surface in the list.
        store.test.Wait(4);
        Assert.NotSame(old, store.hub);
        Assert.Empty(faults);
    }

    [Fact]
    public void Only_attacks_count_against_the_limit()
    {
        Send(200, March());
        // An army of one soldier is listed like the first, but does not count as an attack.
        Send(200, March(id: "scout").Replace("[50]", "[1]"), 1);
        var armies = store.hub.actionController.movementsHandler;
        Assert.Equal((2, 1), (armies.Count, armies.MyAttackCount));
        // The count follows the present owner of the target: once the city is the player's, the
        // march there is no attack any more.
        store.store.GetCity(there)!.player_id = "me";
        Assert.Equal(0, armies.MyAttackCount);
    }

    [Fact]
    public void The_server_corrects_the_army()
    {
        // The answer names the home tile and its true army, so 7 replaces the 80 and no march is
        // stored.
        Send(680, """{"error":"","obj":{"tileLoc":[10,20],"cityAmount":7}}""");
        Assert.Equal(7, home.armyAmount);
        Assert.Empty(store.store.dataMovements.from);
    }

    [Theory]
    [InlineData(685)]
    [InlineData(409)]
    [InlineData(404)]
    public void A_refused_order_changes_nothing_and_frees_the_screen(int code)
    {
        var machine = store.hub.fsmController;
        machine.SetTrigger(Triggers.LoadComplete);
        store.test.Step(3);
        machine.SetTrigger(Triggers.ClickOnEnemyCity);
        store.test.Step();
        // The card has to be open before the order, otherwise the neutral state at the end would
        // prove nothing.
        Assert.Equal("EnemyCityCard", machine.State);
        Send(code, "");
        // armyAmount can hold fractions, so whole soldiers are compared.
        Assert.Equal(80, Math.Floor(home.armyAmount));
        Assert.Equal("NeutralState", machine.State);
    }
}
