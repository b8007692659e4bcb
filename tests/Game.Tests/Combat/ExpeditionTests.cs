/*
 * Plays one expedition on a live game, from launch through return to claim. Order gives each
 * command and waits for the state it must lead to, while game.Pass lets the trip run on until four
 * entries stand in the diary and again until it is home.
 */
using Vardholm.Client;

namespace Vardholm.Game;

public class ExpeditionTests
{
    /// <summary>Out for two steps, home again, and the finds are the player's: the timetables of client and server agree.</summary>
    [Fact]
    public void A_short_trip_from_setting_out_to_unpacking()
    {
        using var game = new LiveGame();
        game.Load();
        var trip = game.Hub.expeditionUpdater.expeditionManager;
        Assert.Equal(2, trip.availableExpeditions.Count);

        Order(() => trip.LaunchExpedition(trip.availableExpeditions[0]), ExpeditionState.RUN);
        game.Pass(() => trip.Diary.Count >= 4);
        Order(trip.Return, ExpeditionState.BACK);
        // Counted on turning back and again on arrival: the way home must neither add finds nor
        // lose them.
        var finds = trip.GetClaimReward().Count;
        game.Pass(() => trip.expeditionState == ExpeditionState.WAITCLAIM);
        Assert.Equal(finds, trip.GetClaimReward().Count);
        Order(trip.Claim, ExpeditionState.NONE);
        Assert.DoesNotContain(game.Logged, line => line.Contains("409"));

        void Order(Func<Task> order, ExpeditionState then)
        {
            game.Do(() => _ = order());
            game.Until(() => trip.expeditionState == then);
        }
    }
}
