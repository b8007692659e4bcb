/*
 * Checks which live event is running, what counts for it and how its steps are paid. Plan writes
 * one window per event into the static settings and calls Init, which picks the event whose window
 * holds the present moment. Events and windows belong together by their position in the two lists.
 * Claim then prepares an answer, starts the claim and moves the clock until it is done.
 */
namespace Vardholm.Client.Tests;

public sealed class LiveEventTests : IDisposable
{
    readonly TestStore store = new();
    GameManager hub => store.hub;
    GamePlayEventLiveOpsManager events => hub.gamePlayEventLiveOpsManager;

    public LiveEventTests()
    {
        GameSettings.gamePlayEvents = [Contest("conquest", "cqst"), Contest("soldiers", "rctr"), Contest("gold", "rstc")];
        store.me.eventCounter = new() { ["cqst"] = 0, ["rctr"] = 0 };
        store.me.eventLastIndex = -1;
    }

    /// <summary>
    /// Both lists are static, so they are emptied for the tests that follow.
    /// </summary>
    public void Dispose()
    {
        (GameSettings.gamePlayEvents, GameSettings.gamePlayDate) = ([], []);
        store.Dispose();
    }

    /// <summary>Only the running event counts, and its steps are taken one after the other.</summary>
    [Fact]
    public async Task Steps_are_reached_and_taken_in_order()
    {
        // The windows run from -2 to -1, from -.5 to .5 and from 1 to 2 days, so only the second,
        // "soldiers", holds now.
        Plan(-2, -.5, 1);
        Assert.Equal("soldiers", events.currentEvent?.name);
        events.AddValue("conquest", 50);
        Assert.Equal((0, -1), (events.Counter, events.indexComplete));
        events.AddValue("soldiers", 25);
        // 25 passes the goals 10 and 20, so two rewards wait. indexComplete names the next step to
        // take, counted from 1, and not the highest one reached.
        Assert.Equal((25, 1, 2), (events.Counter, events.indexComplete, hub.notifUI.GetNotification(Badges.GamePlayEvent)));

        await Claim("", 409);
        Assert.Equal((0, 1), (store.me.sapphire, events.indexComplete));
        await Claim("""{"saphirs":40}""", 200);
        Assert.Equal((40, 2, 1), (store.me.sapphire, events.indexComplete, store.me.eventLastIndex));
        await Claim("""{"saphirs":40}""", 200);
        // After the second claim only the goal of 30 is left, which 25 does not reach, so
        // indexComplete falls back to -1.
        Assert.Equal((80, -1, 2), (store.me.sapphire, events.indexComplete, store.me.eventLastIndex));
    }

    /// <summary>Dates that cannot be read cost their own event only.</summary>
    [Fact]
    public void Nothing_runs_between_two_events()
    {
        // The windows end two days ago or begin in half a day and in two days, so none holds now.
        Plan(-3, .5, 2);
        Assert.Null(events.currentEvent);
        GameSettings.gamePlayDate =
        [
            ["soon", "later"],
            [],
            [Day(-1), Day(1)],
        ];
        // The new dates take effect only through Init. The unreadable and the empty window are
        // passed over, and the third still belongs to the third event.
        events.Init();
        Assert.Equal("gold", events.currentEvent?.name);
    }

    /// <summary>Each event lasts one day; the numbers say when they begin.</summary>
    void Plan(params double[] days)
    {
        GameSettings.gamePlayDate = [.. days.Select(day => new[] { Day(day), Day(day + 1) })];
        events.Init();
    }

    static string Day(double from) => $"{Utils.dateNow.AddDays(from):O}";

    async Task Claim(string answer, int code)
    {
        store.server.Answer("/player/claimGamePlayEvent", answer, code);
        var claim = Task.CompletedTask;
        // The task is kept so that it can be awaited after the clock has moved; an exception in
        // the claim then fails the test.
        store.test.Do(() => claim = events.Claim());
        store.test.Wait(5);
        await claim;
    }

    static GamePlayEvent Contest(string name, string field) =>
        new()
        {
            name = name,
            field = field,
            steps = [new() { goal = 10 }, new() { goal = 20 }, new() { goal = 30 }],
        };
}
