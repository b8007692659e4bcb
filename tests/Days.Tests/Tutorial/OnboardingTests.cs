/*
 * Plays the onboarding with client and server together and compares what the player holds at its
 * end, or after a restart, with fixed figures or with the server's own. xUnit builds the class
 * anew for each test, so no game is shared and Dispose ends it afterwards. A test calls Load
 * first, moves on with Learn or skips, and then waits with Until for what the client reaches by
 * itself. Step and Me look through game.Hub on each use, so they follow a restart.
 */
using Vardholm.Client;

namespace Vardholm.Days;

/// <summary>The first minutes of a new player, with the real server behind them.</summary>
public sealed class OnboardingTests : IDisposable
{
    readonly LiveGame game = new(onboarding: true);

    public void Dispose() => game.Dispose();

    string Step => game.Hub.tutorialFSM.CurrentStateId;
    /// <summary>
    /// Looked up on each use; a value to be compared across a restart has to be copied out before
    /// it, as the tuple played is.
    /// </summary>
    MyPlayerData Me => game.Hub.gameData.player;

    void Restart()
    {
        game.Do(() => game.Hub.RestartGame());
        game.Load();
        // Step is empty while no tutorial state is current, so a comparison made before this wait
        // could meet "" instead of the checkpoint.
        game.Until(() => Step != "");
        game.Until(game.After(.3)); // what would open by itself is open by now
    }

    [Fact]
    public void What_was_won_is_real_in_the_end()
    {
        game.Load();
        game.Until(() => game.Hub.mapRegionCreator.regionList.Count > 1);
        game.Learn("OnBoarding35");
        // Copied before the last steps are played, so the later comparison shows that finishing
        // leaves the valour as it was won.
        double valour = Me.valorPoint;
        game.Learn();
        game.Until(() => !game.Hub.gameInfo.IsInOnboardingTutorial);
        Assert.Equal(valour, Me.valorPoint);
        var played = (Me.level, Me.cities.Count, Me.skillTree.Values.Sum());
        Assert.Equal((6, 3, 1), played);
        // A city with an empty _id fails the next check, so the requests still under way are let
        // finish first.
        game.Until(() => !game.Hub.httpService.IsWaiting);
        Assert.DoesNotContain(game.Hub.gameData.citiesData.Values, city => city._id == ""); // the far ones too
        game.Do(() => game.Hub.RestartGame());
        game.Load();
        Assert.Equal(played, (Me.level, Me.cities.Count, Me.skillTree.Values.Sum()));
        Assert.False(game.Hub.gameInfo.IsInOnboardingTutorial);
    }

    [Fact]
    public void Whoever_leaves_goes_on_from_the_last_checkpoint_and_hears_of_nothing_else_before_the_end()
    {
        game.Load();
        // The chest is put into the server's world at the start; it must stay unmentioned through
        // four restarts, each ending in NeutralState, and bring up EndSeasonReward after the
        // tutorial.
        game.Server.Game.Run(() => game.Server.Game.World.Players[Me._id].Stock.Boxes.SeasonChests = 1);
        foreach (
            var (left, back, gold) in new[]
            {
                ("OnBoarding09", "OnBoarding01", 0),
                ("OnBoarding16", "OnBoarding10", 0),
                ("OnBoarding34Wait", "OnBoarding26", 190),
                ("OnBoarding40", "OnBoarding35", 407),
            }
        )
        {
            // Each row starts from the checkpoint of the row before: leaving at OnBoarding16 falls
            // back to OnBoarding10, and from there the third row plays on to OnBoarding34Wait.
            game.Learn(left);
            game.Sleep(TimeSpan.FromHours(1)); // recruits gather
            Restart();
            // The name left stands on both sides, so it can't fail the comparison but tells in the
            // message which row did.
            Assert.Equal((left, back, "NeutralState", gold), (left, Step, game.Hub.fsmController.State, Me.gold));
        }
        game.Learn();
        game.Until(() => !game.Hub.gameInfo.IsInOnboardingTutorial);
        Assert.Equal((6, 3), (Me.level, Me.cities.Count));
        game.Until(() => game.Hub.fsmController.IsInState("EndSeasonReward"));
    }

    /// <summary>Late in a season the server gives more than was played for.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void Who_skips_it_gets_all_of_it(int day)
    {
        game.Load();
        game.Until(() => Step != "");
        game.Sleep(TimeSpan.FromDays(day));
        game.Do(() =>
        {
            game.Hub.tutorialController.FinishTutorial();
            game.Hub.tutorialFSM.SkipTutorial();
        });
        game.Until(() => !game.Hub.gameInfo.IsInOnboardingTutorial);
        Assert.Equal(("", 6, 3), (Step, Me.level, Me.cities.Count));
        var world = game.Server.Game;
        // Valour is reckoned by the server's Realm.Power, not written as a number, because it has
        // to hold for day 0 and day 6 alike.
        Assert.Equal(world.Run(() => world.Realm.Power(world.World.Players[Me._id])), Me.valorPoint);
    }

    [Fact]
    public void A_cut_line_does_not_lose_the_outcome()
    {
        game.Load();
        game.Learn("OnBoarding41");
        game.StopServer();
        game.Learn();
        game.Until(game.After(5), speed: 4);
        // Five seconds without a server must not end the tutorial: the client may count it as done
        // only after StartServer.
        Assert.True(game.Hub.gameInfo.IsInOnboardingTutorial);
        game.StartServer();
        game.Until(() => !game.Hub.gameInfo.IsInOnboardingTutorial, 120, 4);
        Assert.Equal((6, 3), (Me.level, Me.cities.Count));
    }
}
