/*
 * Checks when the weekly clan quest runs and that its stops are taken once and in order. The
 * clan's quest points decide which goals are reached, the player's wQ counts the stops already
 * taken, and the active weekdays decide whether anything can be taken.
 */
namespace Vardholm.Client.Tests;

public sealed class ClanQuestTests : IDisposable
{
    readonly TestStore store = new();
    QuestManager quest => store.hub.questManager;

    /// <summary>
    /// The offset is added before the weekday is read, so the day changes at the game's midnight
    /// and not at that of UTC.
    /// </summary>
    static int Today => (int)Utils.dateNow.AddHours(GameSettings.utcOffset).DayOfWeek;

    public ClanQuestTests()
    {
        // With 250 points the clan has reached the goal of 100 but not the one of 300.
        GameSettings.weeklyClanQuest = [new() { goal = 100 }, new() { goal = 300 }];
        (store.me.clan_id, store.me.wQ) = ("owls", 0);
        store.store.MyClan = new() { quest = 250 };
    }

    /// <summary>
    /// The settings are static and outlive the store, so they are put back here.
    /// </summary>
    public void Dispose()
    {
        (GameSettings.weeklyClanQuest, GameSettings.battleClanActiveDay) = ([], null);
        store.Dispose();
    }

    /// <summary>It runs from its first day to the end of its last one.</summary>
    [Theory]
    [InlineData(0, 1, true, 1, 2)]
    [InlineData(-1, 0, true, 0, 1)]
    [InlineData(2, 3, false, 1, 2)]
    [InlineData(-2, -1, false, 4, 5)]
    public void It_tells_when_it_ends_or_begins(int first, int last, bool runs, int above, int below)
    {
        // Adding 7 keeps the remainder from being negative: on day 0 an offset of -2 gives 5.
        GameSettings.battleClanActiveDay = [(Today + first + 7) % 7, (Today + last + 7) % 7];
        Assert.Equal(runs, quest.IsClanQuestActive());
        // A quest from two days ahead begins in one to two days, depending on the hour. The small
        // margin below covers the time that passes before the timer is read.
        Assert.InRange(quest.TimerClanQuest(runs).TotalDays, above - .001, below);
    }

    /// <summary>Each stop once, in order, and only what the clan has reached.</summary>
    [Fact]
    public void A_share_is_taken_once()
    {
        GameSettings.battleClanActiveDay = [Today];
        Assert.Equal((true, false), (quest.CanTake(0), quest.CanTake(1)));
        Claim("", 733);
        Assert.Equal((0, 0), (store.me.sapphire, store.me.wQ));
        Claim("""{"saphirs":30}""", 200);
        Assert.Equal((30, 1, false), (store.me.sapphire, store.me.wQ, quest.CanTake(1)));
        GameSettings.battleClanActiveDay = [(Today + 1) % 7];
        // The second goal is reached now, so only the inactive day can forbid it.
        store.store.MyClan!.quest = 300;
        Assert.False(quest.CanTake(1));
    }

    void Claim(string answer, int code)
    {
        store.server.Answer("/player/achievement/claimClanQuest", answer, code);
        store.test.Do(quest.ClaimReward);
        store.test.Wait(5);
    }
}
