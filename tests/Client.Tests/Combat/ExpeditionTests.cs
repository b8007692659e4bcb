/*
 * Follows a hero's expedition from the launch through steps, pause, death and revival to the claim
 * of the finds. Load hands the manager a record as at the start of the game, and Order gives it a
 * command whose request the test server answers. The clock does the rest: the state, the diary,
 * the life and the finds all come from the record and the time that has passed. Several tests
 * therefore read the same record twice and expect the same diary as the one that grew step by
 * step.
 */
namespace Vardholm.Client.Tests;

public sealed class ExpeditionTests : IDisposable
{
    readonly TestStore world = new();

    public ExpeditionTests()
    {
        // The settings are static, so a new object keeps prices set by one test out of the next.
        GameSettings.expeditionSettings = new();
        world.hub.HideSplashScreen();
        world.test.Step(4);
    }

    public void Dispose() => world.Dispose();

    ExpeditionManager Trip => world.hub.expeditionUpdater.expeditionManager;

    /// <summary>Each fourth step has a find, each third a wound.</summary>
    static ExpeditionData Steps(int count, int life = 30, double minutesAgo = 0) =>
        new()
        {
            type = 3,
            life = life,
            start = Utils.DateToString(Utils.dateNow.AddMinutes(-minutesAgo)),
            steps =
            [
                .. Enumerable
                    .Range(0, count)
                    .Select(i => new ExpeditionStep { damage = i % 3 == 2 ? 10 : 0, gain = i % 4 == 0 ? new() { goldHour = 2 } : null }),
            ],
        };

    /// <summary>
    /// The value home counts minutes from now until the hero is back: a negative one lies in the
    /// past, and null means that he is not on his way. A null trip is a player without an
    /// expedition, and launches tells how many starts the record already holds.
    /// </summary>
    void Load(ExpeditionData? trip, double? home = null, int endStep = 0, int launches = 0) =>
        world.test.Do(() =>
            world.hub.expeditionUpdater.InitFromLoadPlayer(
                new()
                {
                    t = [3, 1],
                    s = trip == null ? null : Json.Write(trip),
                    d = home is { } minutes ? Utils.DateToString(Utils.dateNow.AddMinutes(minutes)) : "",
                    endStep = endStep,
                    start = launches,
                }
            )
        );

    /// <summary>
    /// The task is started inside the game's own loop and not awaited here; Settle runs the loop
    /// until the answers have been dealt with.
    /// </summary>
    void Order(Func<Task> order)
    {
        world.test.Do(() => _ = order());
        world.Settle();
    }

    /// <summary>
    /// One step falls due each minute, so 4.5 minutes tell 4 of them. When the steps are used up
    /// the trip pauses, or the hero is dead if he had no life left. On the way home the steps up to
    /// number 5 count, which makes 6.
    /// </summary>
    [Theory]
    [InlineData(0, 30, null, ExpeditionState.NONE, 0)]
    [InlineData(4.5, 30, null, ExpeditionState.RUN, 4)]
    [InlineData(99, 30, null, ExpeditionState.PAUSE, 10)]
    [InlineData(99, 0, null, ExpeditionState.DEAD, 10)]
    [InlineData(99, 30, 5.0, ExpeditionState.BACK, 6)]
    [InlineData(99, 0, -1.0, ExpeditionState.WAITCLAIM, 6)]
    public void After_a_start_the_trip_stands_where_time_has_brought_it(double ago, int life, double? home, ExpeditionState state, int told)
    {
        Load(ago == 0 ? null : Steps(10, life, ago), home, 5);
        Assert.Equal(state, Trip.expeditionState);
        // A start, a line for each step, one more for a step with both, and the end of the way.
        int both = Enumerable.Range(0, told).Count(i => i % 3 == 2 && i % 4 == 0),
            ends = state is ExpeditionState.PAUSE or ExpeditionState.DEAD ? 1 : 0;
        // All ten steps of a paused trip give 1 + 10 + 1 + 1 = 13 lines: step 8 alone has both a
        // wound and a find.
        Assert.Equal(ago == 0 ? 0 : 1 + told + both + ends, Trip.Diary.Count);
        // Steps 0, 4 and 8 have finds, so ten steps give (10 + 3) / 4 = 3 in whole numbers.
        Assert.Equal((told + 3) / 4, Trip.expeditionRewardList.Count);
        // Each wound of 10 takes a tenth of the full life. The division of whole numbers comes
        // first: 10 / 3 = 3 wounds leave .7.
        Assert.Equal(1 - told / 3 * .1f, Trip.Life, 3);
    }

    [Fact]
    public void Steps_come_by_the_clock_and_read_the_same_when_told_again()
    {
        Load(Steps(10));
        Assert.Single(Trip.Diary);
        // After 59 seconds only the start is told; the two seconds below carry the clock past the
        // first full minute.
        world.test.Wait(59);
        Assert.Single(Trip.Diary);
        world.test.Wait(2);
        Assert.Equal(2, Trip.Diary.Count);
        Assert.Contains("00:01 - ", Trip.Diary[1]);
        world.test.Wait(60 * 9);
        Assert.Equal(ExpeditionState.PAUSE, Trip.expeditionState);
        string[] diary = [.. Trip.Diary];
        // The same trip read 10.2 minutes after its start must tell the very lines that came one
        // by one.
        Load(Steps(10, 30, 10.2));
        Assert.Equal(diary, Trip.Diary);
    }

    [Fact]
    public void A_rest_stays_in_the_diary_when_the_record_is_read_anew()
    {
        // The first ten steps are long over, so the trip rests and can be resumed.
        Load(Steps(10, 30, 99));
        var more = Steps(20, 30, 15.5);
        more.resume = true;
        world.server.Answer("/player/ex/resume", Json.Write(more));
        Order(Trip.Resume);
        string[] diary = [.. Trip.Diary];
        // The longer record replaces the first one, yet the diary still has to show the rest
        // between them, just as it did when the order was given.
        Load(more);
        Assert.Equal(diary, Trip.Diary);
        Load(Steps(3)); // another trip has a diary of its own
        Assert.Single(Trip.Diary);
    }

    [Fact]
    public void The_way_home_ends_by_itself()
    {
        Load(Steps(10, 30, 99), .5, 5);
        world.test.Wait(31);
        Assert.Equal(ExpeditionState.WAITCLAIM, Trip.expeditionState);
        // Up to step 5 there are finds at steps 0 and 4.
        Assert.Equal(2, Trip.GetClaimReward().Count);
    }

    [Fact]
    public void The_first_trip_of_a_day_is_free_then_vouchers_go_before_sapphires()
    {
        GameSettings.expeditionSettings.startPrice = 100;
        (world.me.sapphire, world.me.freeExpeditionStart) = (500, 1);
        world.server.Answer("/player/ex/start", _ => (200, Json.Write(Steps(5))));
        var paid = new List<(int, int)>();
        for (int trip = 0; trip < 3; trip++)
        {
            // Clears the trip of the round before and sets the starts of the day to 0, 1 and 1.
            // The first round is therefore free, the second takes the voucher and the third pays
            // 100 sapphires.
            Load(null, launches: Math.Min(trip, 1));
            Order(() => Trip.LaunchExpedition(ExpeditionTypeScriptable.Of(3)!));
            Assert.Equal(ExpeditionState.RUN, Trip.expeditionState);
            paid.Add((world.me.sapphire, world.me.freeExpeditionStart));
            world.test.Wait(3);
        }
        Assert.Equal([(500, 1), (500, 0), (400, 0)], paid);
    }

    [Fact]
    public void A_refused_order_changes_nothing_and_costs_nothing()
    {
        world.me.sapphire = 5000;
        // Each path answers 409, so whatever an order changed before its answer came would show
        // below.
        foreach (var path in new[] { "start", "resume", "end", "resurrection", "claim", "reroll" })
            world.server.Answer("/player/ex/" + path, "", 409);
        Load(Steps(10, 0, 99));
        int lines = Trip.Diary.Count;
        foreach (var order in new[] { Trip.Resume, Trip.Return, Trip.ReviveHero, Trip.GiveUp, Trip.Teleport, Trip.Claim, Trip.Reroll })
            Order(order);
        Assert.Equal((ExpeditionState.DEAD, 5000, lines), (Trip.expeditionState, world.me.sapphire, Trip.Diary.Count));
    }

    [Fact]
    public void A_revived_hero_is_whole_again_and_the_next_revival_costs_more()
    {
        GameSettings.expeditionSettings.resPrice = 100;
        world.me.sapphire = 1000;
        Load(Steps(10, 0, 99));
        // The longer record still has no life in it; the revival at step 10 is what makes the hero
        // whole.
        var more = Steps(20, 0, 10);
        (more.resurrect, more.resurrectStep) = (Utils.DateToString(Utils.dateNow), 10);
        world.server.Answer("/player/ex/resurrection", Json.Write(more));
        Order(Trip.ReviveHero);
        Assert.Equal((ExpeditionState.RUN, 1f, 900, 200), (Trip.expeditionState, Trip.Life, world.me.sapphire, Trip.ResurectionPrice()));
        Assert.True(Trip.TryGetStepDate(15, out var due));
        // Steps after the revival count from its date and not from the start: step 10 is due one
        // minute later, so step 15 is due after 15 - 10 + 1 = 6.
        Assert.Equal(6, (due - WireDate.Read(more.resurrect)).TotalMinutes, 2);
        int lines = Trip.Diary.Count;
        world.test.Wait(61);
        Assert.Equal(lines + 1, Trip.Diary.Count); // the revival is not told twice
        // Checks the diary as it grew and once more after the record has been read, since both
        // ways have to put the revival at the right place.
        foreach (bool again in (bool[])[false, true])
        {
            if (again)
                Load(more);
            // Takes the five characters of the time after the first tag. They have leading zeros,
            // so the order of the texts is the order of the times.
            string[] times = [.. Trip.Diary.Select(line => line.Split('>')[1][..5])];
            Assert.Equal(times.Order(), times);
        }
    }

    [Fact]
    public void The_chosen_poster_stays_open_when_the_record_is_read_and_follows_the_price()
    {
        Load(null);
        world.hub.fsmController.SetTrigger(Screen.Expedition);
        world.test.Wait(.5);
        world.Click("Expedition1");
        world.me.sapphire = 800;
        // With one start behind him the player has to pay, so the open poster must change its
        // button from free to a price.
        Load(null, launches: 1);
        var setOut = (PriceButton)world.test.scene.Find("SetOut")!.Children.Single();
        Assert.Contains("800", setOut.Text);
        world.test.Do(setOut.Click);
        world.Settle();
        // The request names 1, the poster chosen before the record was read again.
        Assert.Contains("""POST /player/ex/start {"t":1}""", world.server.Asked);
    }

    [Fact]
    public void From_the_pause_the_way_home_is_half_the_trip_and_the_bag_is_unpacked_there()
    {
        Load(Steps(60, 30, 99));
        Assert.Equal(ExpeditionState.PAUSE, Trip.expeditionState);
        world.server.Answer("/player/ex/end", """{"endStep":59,"types":[2,4],"steps":[]}""");
        Order(Trip.Return);
        // For 60 steps the way back takes 30.5 minutes.
        Assert.Equal(30.5, (Trip.claimDate - Utils.dateNow).TotalMinutes, 1);
        Assert.Equal([2, 4], Trip.availableExpeditions.Select(type => type.id));

        double gold = Math.Round(world.me.gold);
        world.server.Answer("/player/ex/claim", """[{"gold":300},{"gold":200}]""");
        // Teleport ends the way home and fetches the finds in one order, with no call of Claim:
        // 300 + 200 gold arrive and the trip is gone.
        Order(Trip.Teleport);
        Assert.Equal((ExpeditionState.NONE, gold + 500), (Trip.expeditionState, Math.Round(world.me.gold)));
    }
}
