/*
 * Moves the player's court to a second city and checks the price, the counters and what happens
 * when the move is refused. Move opens the page of that city, notes the price shown and buys;
 * purse, date and server answer have to be set before it. Afterwards the player's data and both
 * cities must agree on where the court is.
 */
namespace Vardholm.Client.Tests;

public sealed class MoveMainCityTests : CityScreen
{
    readonly CityData next;
    string price = "";

    public MoveMainCityTests()
    {
        next = Add(new(20, 20), "me");
        // Two days are enough to pass the waiting time, which 23 hours are not.
        next.dateChanged = Utils.dateNow.AddDays(-2);
    }

    void Move()
    {
        store.test.scene.First<CityInformationsPanel>(true)!.SetCityData(next);
        store.hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
        store.test.Step(3);
        Click("MoveMainCity");
        // Read before buying, as the purchase can change what the button says.
        price = Find<PriceButton>("BuyMoveMainCity").Text;
        Click("BuyMoveMainCity");
        store.Settle();
    }

    /// <summary>
    /// The first move is free and leaves the free ones untouched, so 2 stay 2. Later a free move is
    /// used without raising the count of moves; without one, the fourth costs 600, so 650 become
    /// 50.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0, 0, "Free")]
    [InlineData(0, 2, 0, 1, 2, 0, "Free")]
    [InlineData(3, 2, 50, 3, 1, 50, "Free (2)")]
    [InlineData(3, 0, 650, 4, 0, 50, "600 <sprite=sapphire>")]
    public void Each_move_costs_more_than_the_one_before(
        int moves,
        int free,
        int sapphires,
        int movesAfter,
        int freeAfter,
        int sapphiresAfter,
        string expected
    )
    {
        (store.me.moveMainCity, store.me.freeMoveMainCity, store.me.sapphire) = (moves, free, sapphires);
        store.server.Answer("/city/moveMainCity", "");
        // This city has no owner but points to the old court. It must still count as the player's
        // afterwards, so its link has to follow the move.
        var kept = Add(new(12, 22), type: TileTypes.NeutralCity);
        (kept.gotMainCity, kept.mainCityPos) = (true, Home.cubePosition);
        Move();
        Assert.True(kept.myNeutral, "Free cities kept for the player go with his court.");
        Assert.Equal(expected, price);
        Assert.Equal((movesAfter, freeAfter, sapphiresAfter), (store.me.moveMainCity, store.me.freeMoveMainCity, store.me.sapphire));
        Assert.Equal((false, true, next.cubePosition), (Home.isMainCity, next.isMainCity, store.me.mainCityLoc));
    }

    /// <summary>
    /// The first two rows miss one condition each, one sapphire or the waiting time, and must not
    /// reach the server. The other three are sent and refused, and neither court nor sapphires may
    /// change.
    /// </summary>
    [Theory]
    [InlineData(599, 48, 200, false)]
    [InlineData(600, 23, 200, false)]
    [InlineData(600, 48, 688, true)]
    [InlineData(600, 48, 681, true)]
    [InlineData(600, 48, 409, true)]
    public void Without_sapphires_or_too_early_nothing_moves(int sapphires, int hoursHeld, int code, bool asks)
    {
        (store.me.moveMainCity, store.me.sapphire) = (3, sapphires);
        next.dateChanged = Utils.dateNow.AddHours(-hoursHeld);
        store.server.Answer("/city/moveMainCity", "", code);
        Move();
        Assert.Equal((true, sapphires), (Home.isMainCity, store.me.sapphire));
        Assert.Equal(asks, store.server.Asked.Exists(call => call.Contains("moveMainCity")));
    }
}
