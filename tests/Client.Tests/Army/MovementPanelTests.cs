/*
 * Drives the list of marching armies through a running scene. The constructor must take the state
 * machine past loading before Open can trigger the panel, and tests put their marches into the
 * store before they open it. After that a test changes the store, raises an event or clicks a
 * named node, steps the scene, and then reads labels, the state, the balance or the requests the
 * server was asked. March hands back the object that the store keeps, so a later change to it, or
 * by the game, shows on both sides.
 */
namespace Vardholm.Client.Tests;

public sealed class MovementPanelTests : IDisposable
{
    /// <summary>
    /// The first becomes a city of the player and the second one of the foe, which decides whether
    /// a march there can be hurried.
    /// </summary>
    static readonly Loc other = new(14, 20),
        foreign = new(20, 20);
    readonly TestStore store = new();

    public MovementPanelTests()
    {
        store.store.UpdateCity(TestStore.City(other, "me"), true);
        store.store.UpdateCity(TestStore.City(foreign, "foe"), false);
        // GetPlayer has to find the foe by id when a test builds his attack.
        store.store.UpdatePlayer(new() { _id = "foe", u = "Gruk" });
        store.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        // Loading needs a few steps to end. Afterwards iap is true so that hurrying costs
        // sapphires, and 100 of them is the balance from which the price tests count down.
        store.test.Step(3);
        (store.me.iap, store.me.sapphire) = (true, 100);
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// The path runs from the target back to home, and toDate is so many seconds from now; a
    /// negative number gives an army that is already due.
    /// </summary>
    PvpMovementData March(string id, Loc to, int seconds, double army = 100, int legs = 1)
    {
        var march = new PvpMovementData
        {
            _id = id,
            fromArmy = army,
            fromPlayer = store.me,
            fromLoc = TestStore.Home,
            toLoc = to,
            path = [to, TestStore.Home],
            fromDate = Utils.DateToString(Utils.dateNow),
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(seconds)),
        };
        // Several legs turn the march into a regroup: "group" is kept in realId as the server's
        // id, while the store knows the army as "groupr0".
        if (legs > 1)
            (march._id, march.realId, march.isRegroup, march.mvtsCount) = (id + "r0", id, true, legs);
        store.store.AddMovements(march);
        return march;
    }

    void Open()
    {
        store.hub.fsmController.SetTrigger(Screen.Movements);
        // Half a second lets the panel open; marches that must still be under way afterwards need
        // a longer time than this.
        store.test.Wait(.5);
    }

    /// <summary>
    /// Soldiers are read from the labels that end in the army sprite: "20 &lt;sprite=army&gt;" is
    /// cut at the first blank and gives "20". Other labels of the panel drop out.
    /// </summary>
    string[] Armies =>
        [.. Gallery.Labels(store.test.scene.Find("MovementPanel")!).Where(l => l.Text.EndsWith("<sprite=army>")).Select(l => l.Text.Split(' ')[0])];

    void Click(string name) => ((Button)store.test.scene.Find(name)!).Click();

    /// <summary>
    /// Arrivals after 90, 200 and 500 seconds give 20, 30, 10, and by size it is 30, 20, 10.
    /// Neither is the order in which the marches were added, so an unsorted list would fail.
    /// </summary>
    [Fact]
    public void The_next_to_arrive_stands_first_or_the_largest()
    {
        March("a", foreign, 500, 10);
        March("b", foreign, 90, 20);
        March("c", foreign, 200, 30);
        Open();
        Assert.Equal(["20", "30", "10"], Armies);
        Click("SortByArmy");
        Assert.Equal(["30", "20", "10"], Armies);
        // The chosen order has to outlast a change of the list.
        store.store.RemoveMovements("b");
        store.test.Step();
        Assert.Equal(["30", "10"], Armies);
    }

    [Fact]
    public void The_open_list_leads_to_an_attack_that_begins_and_follows_its_arrival()
    {
        // An army of the player keeps the list filled, since the list closes once its last march
        // is gone.
        March("own", other, 500);
        Open();
        var attack = new PvpMovementData
        {
            _id = "attack",
            fromPlayer = store.store.GetPlayer("foe"),
            fromLoc = foreign,
            toLoc = other,
            path = [other, foreign],
            fromDate = Utils.DateToString(Utils.dateNow),
            toDate = Utils.DateToString(Utils.dateNow.AddSeconds(90)),
        };
        store.store.AddMovements(attack);
        store.test.Step();
        // The attack came in after the list was opened, so this button must lead to it without a
        // reopening.
        store.Click("EnemyArmies");
        Assert.StartsWith("1m", TimeLeft());
        // 90 seconds read as one minute and something, 150 as two. The new time reaches the label
        // through the event, which names the march by id.
        attack.toDate = Utils.DateToString(Utils.dateNow.AddSeconds(150));
        UIEventManager.TriggerEvent(Events.RefreshMovementMono, $$"""[{"id":"attack","t":"{{attack.toDate}}"}]""");
        store.test.Step();
        Assert.StartsWith("2m", TimeLeft());

        // The label is looked up anew at each call, so it may be replaced between two readings.
        string TimeLeft() => ((Label)store.test.scene.Find("TimeLeft")!).Text;
    }

    [Fact]
    public void The_last_arrival_closes_the_list()
    {
        // Two seconds outlast the half second in Open, so the army is still listed when the state
        // is first checked.
        March("a", foreign, 2);
        Open();
        Assert.Equal("OpenMovements", store.hub.fsmController.State);
        store.store.RemoveMovements("a");
        store.test.Step(3);
        Assert.Equal("NeutralState", store.hub.fsmController.State);
    }

    [Fact]
    public void An_army_that_the_onboarding_holds_back_stays_listed()
    {
        store.hub.gameInfo.SetInTutorial(true);
        // The march was due five seconds ago, so without the tutorial flag set above it would
        // count as arrived.
        March("held", foreign, -5);
        Open();
        var row = store.test.scene.Find("Army");
        Assert.NotNull(row);
        store.test.Step(3);
        // Same asks for the very node, so a row that was removed and built again would fail too.
        Assert.Same(row, store.test.scene.Find("Army"));
    }

    /// <summary>
    /// One march goes to a foreign city, one has exactly accelDelayFilter seconds left and one is
    /// hurried already; these three drop out. One second more than the filter is enough. The
    /// regroup appears under realId, as "group" and not "groupr0".
    /// </summary>
    [Fact]
    public void Only_marches_between_own_cities_can_be_hurried_and_not_at_the_last_moment()
    {
        March("attack", foreign, 500);
        March("late", other, GameSettings.accelDelayFilter);
        March("own", other, GameSettings.accelDelayFilter + 1);
        March("group", other, 500, legs: 5);
        March("sped", other, 500).isAccel = true;
        Assert.Equal(["own", "group"], MovementPanel.SelectInternalMvtsForAccel(store.store.dataMovements.from.Values).Keys);
    }

    /// <summary>
    /// An army costs one voucher or 25 sapphires. Two granted without vouchers leave 100 - 50 = 50,
    /// one voucher leaves 75, and three leave all 100 and one voucher over.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 50)]
    [InlineData(1, 2, 75)]
    [InlineData(3, 2, 100)]
    [InlineData(0, 1, 75)]
    public void What_was_really_hurried_is_paid_vouchers_first(int vouchers, int granted, int left)
    {
        var (own, group) = (March("own", other, 500), March("group", other, 500, legs: 5));
        store.me.freeSpeedUp = vouchers;
        var sooner = Utils.DateToString(Utils.dateNow.AddSeconds(250));
        // The regroup stands first, so with one army granted it is "group" that gets hurried while
        // "own" stays as it was, although both were asked for.
        var answers = new[] { $$"""{"id":"group","t":"{{sooner}}"}""", $$"""{"id":"own","t":"{{sooner}}"}""" };
        store.server.Answer("/movement/accel", $"[{string.Join(',', answers.Take(granted))}]");
        Open();
        Click("SpeedUpAllButton");
        store.test.Step();
        Click("SpeedUpYes");
        store.Settle();
        Assert.Contains("""POST /movement/accel {"mvt":["own","group"]}""", store.server.Asked);
        Assert.Equal((left, Math.Max(0, vouchers - granted)), (store.me.sapphire, store.me.freeSpeedUp));
        Assert.Equal((granted == 2, true, sooner), (own.isAccel, group.isAccel, group.toDate));
    }

    /// <summary>
    /// Breaking off after one second sends nothing, six seconds send one request marked free.
    /// Sapphires stay at 100 in all three cases.
    /// </summary>
    [Theory]
    [InlineData(500, 1, 0)]
    [InlineData(500, 6, 1)]
    [InlineData(63, 6, 1)] // by its end it would be too late to ask
    public void Who_never_bought_anything_hurries_an_army_by_looking_at_an_advert_up_to_the_limit_of_the_day(int way, int seconds, int sent)
    {
        March("own", other, way);
        store.me.iap = false;
        // With a limit of one, a single rewarded advert uses up the day and TakesAdvert turns
        // false; a broken-off one leaves it true.
        GameSettings.speedUpAdsPerDay = 1;
        store.server.Answer("/movement/accel", """[{"id":"own"}]""");
        Open();
        store.test.Step(2);
        Click("SpeedUp");
        store.test.Step();
        Click("SpeedUpYes");
        store.test.Wait(seconds);
        store.test.Do(store.hub.Scene.First<AdvertCard>()!.Back);
        store.Settle();
        Assert.Equal(sent, store.server.Asked.Count(call => call == """POST /movement/accel {"mvt":["own"],"free":true}"""));
        Assert.Equal((100, sent == 0), (store.me.sapphire, SpeedUp.TakesAdvert));
    }
}
