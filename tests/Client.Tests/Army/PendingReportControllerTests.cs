/*
 * Checks the wait between a battle shown on the map and its report. AddPendingReport registers an
 * effect under a movement id, OnGetReport hands in what the server pushed, and simulated time
 * decides when the effect goes and the report counts. A removed effect is seen by its Scene being
 * null, and requests under /report/ show whether the server had to be asked.
 */
namespace Vardholm.Client.Tests;

public sealed class PendingReportControllerTests : IDisposable
{
    readonly TestStore game = new();
    readonly PendingReportController reports;

    public PendingReportControllerTests() => reports = game.test.scene.First<PendingReportController>()!;

    public void Dispose() => game.Dispose();

    bool Waits(string id) => reports.ContainMovementId(id, out _);

    /// <summary>
    /// The effect must be in the scene first, as the tests take a null Scene to mean that the
    /// controller removed it.
    /// </summary>
    Node Battle()
    {
        var effect = new Node();
        game.test.scene.Add(effect);
        return effect;
    }

    /// <summary>
    /// The part joins the key under which the report waits: "scouts" with part 2 waits as
    /// "scoutss2", while -1 leaves the id as it is.
    /// </summary>
    static PvpBattleReportSocket Push(string id, int part = -1) =>
        new()
        {
            mvt = new() { _id = id, t = part },
        };

    int Questions => game.server.Asked.Count(call => call.StartsWith("POST /report/"));

    /// <summary>
    /// The report comes after 0.2 seconds; at 0.9 the battle still stands, at 1.2 it is gone. A
    /// report that no battle was waiting for is held as well.
    /// </summary>
    [Fact]
    public void A_battle_is_watched_for_a_second_before_its_report_counts()
    {
        var battle = Battle();
        reports.AddPendingReport("m", battle, null);
        game.test.Wait(.2);
        reports.OnGetReport(Push("m"));
        game.test.Wait(.7);
        Assert.NotNull(battle.Scene);
        game.test.Wait(.3);
        Assert.Null(battle.Scene);
        Assert.False(Waits("m"));
        reports.OnGetReport(Push("scouts", 2));
        Assert.True(Waits("scoutss2"));
    }

    /// <summary>
    /// The battle of minute 1 leaves 100 soldiers and that of minute 2 leaves 50. Whichever report
    /// comes first, the later battle must win, so 50 is expected both times, give or take one.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void The_last_battle_for_a_city_decides_how_many_are_left(params int[] minutes)
    {
        foreach (int minute in minutes)
        {
            var told = Push($"{minute}");
            told.report = new()
            {
                tD = $"2024-03-05T11:0{minute}:00.000Z",
                tAb = 100 / minute,
                tPo = """{"_id":"me"}""",
                tCo = """{"c":{"_id":"home","l":1},"l":[10,20],"t":7}""",
            };
            reports.OnGetReport(told);
        }
        game.test.Wait(1.2);
        Assert.Equal(50, game.store.GetCity(TestStore.Home)!.armyAmount, 1.0);
    }

    /// <summary>
    /// After 2.9 seconds nothing has been asked, by about 9.3 one question is out and the id still
    /// waits, and half a second later the id and its effect are gone.
    /// </summary>
    [Fact]
    public void Without_a_report_the_server_is_asked_once_and_then_nobody_waits()
    {
        var battle = Battle();
        reports.AddPendingReport("m", battle, null);
        game.test.Wait(2.9);
        Assert.Equal(0, Questions);
        game.test.Wait(6.4);
        game.Settle();
        Assert.Equal((1, true), (Questions, Waits("m")));
        game.test.Wait(.5);
        Assert.False(Waits("m"));
        Assert.Null(battle.Scene);
    }

    [Fact]
    public void A_restart_forgets_the_battles_of_the_old_session()
    {
        var battle = Battle();
        reports.AddPendingReport("m", battle, null);
        game.hub.RestartGame();
        // The effect goes with the restart, without a report for it.
        game.test.Step(2);
        Assert.Null(battle.Scene);
        game.test.Wait(4);
        Assert.Equal(0, Questions);
    }

    /// <summary>
    /// A second effect under the same id takes the first from the scene, so one removal is enough
    /// to clear the place.
    /// </summary>
    [Fact]
    public void The_parts_of_a_regroup_share_one_place_and_one_effect()
    {
        var (first, second) = (Battle(), Battle());
        reports.AddPendingReport("m", first, null);
        reports.AddPendingReport("m", second, null);
        Assert.Null(first.Scene);
        Assert.NotNull(second.Scene);
        reports.RemovePendingReport("m");
        Assert.Null(second.Scene);
    }
}
