/*
 * Checks when the player may be asked for a rating. The tests set the level, the last refusal, the
 * purchase flag and the armies on the march, and then read CanShowRatingPrompt, whose answer can
 * change from one call to the next.
 */
namespace Vardholm.Client.Tests;

public sealed class RatingTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    RatingController Rating => test.hub.ratingController;

    /// <summary>
    /// The minutes are also the key, so two marches in one direction need different minutes or the
    /// later replaces the earlier.
    /// </summary>
    void March(bool towardsMe, double minutes, double army)
    {
        var movement = new PvpMovementData
        {
            _id = $"{minutes}",
            fromArmy = army,
            fromPlayer = towardsMe ? new() { _id = "you" } : test.me,
            toDate = Utils.DateToString(Utils.dateNow.AddMinutes(minutes)),
        };
        (towardsMe ? test.store.dataMovements.to : test.store.dataMovements.from)[movement._id] = movement;
    }

    /// <summary>Levels 25, 35 and 45 count; armies must be on the march, and none may arrive within three minutes.</summary>
    [Theory]
    [InlineData(25, -1, 10, 0, true)]
    [InlineData(24, -1, 10, 0, false)]
    [InlineData(36, 30, 10, 0, true)]
    [InlineData(34, 30, 10, 0, false)]
    [InlineData(25, -1, 2, 0, false)]
    [InlineData(25, -1, 0, 0, false)]
    [InlineData(25, -1, 10, 1, true)]
    [InlineData(25, -1, 10, 2, false)]
    public void The_question_waits_for_a_quiet_moment(int level, int refused, int ownMarch, int enemies, bool asks)
    {
        (test.me.level, test.me.rating.lastLevel, Rating.HasOpenedChest) = (level, refused, true);
        if (ownMarch > 0)
            March(false, ownMarch, 50);
        // Nine minutes are well beyond the three, so the size decides: an enemy army of 1 does not
        // hinder the question, one of 2 does.
        if (enemies > 0)
            March(true, 9, enemies);
        Assert.Equal(asks, Rating.CanShowRatingPrompt());
    }

    [Fact]
    public void A_first_purchase_is_always_a_good_moment_but_only_until_the_player_has_voted()
    {
        Rating.HasMadeFirstIAP = true;
        Assert.True(Rating.CanShowRatingPrompt());
        // Nothing was changed in between: the first call has used up the occasion.
        Assert.False(Rating.CanShowRatingPrompt());
        (Rating.HasMadeFirstIAP, test.me.rating.alreadyVoted) = (true, true);
        Assert.False(Rating.CanShowRatingPrompt());
    }
}
