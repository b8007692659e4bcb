/*
 * Checks how a won battle is played on the map and what tells of it otherwise. The constructor
 * puts a neutral city on one tile, ends loading and moves the camera there, so a report made by
 * Win for that tile falls in view; the toast test moves the camera away first. The toasts list
 * hears the battle notifications, which must stay out while the stage does the telling.
 */
namespace Vardholm.Client.Tests;

public sealed class BattleStageTests : IDisposable
{
    static readonly Loc place = new(3, 2);
    readonly TestStore world = new();
    readonly CityData target = TestStore.City(place, type: TileTypes.NeutralCity, level: 6);
    readonly List<string> toasts;

    public BattleStageTests()
    {
        world.store.UpdateCity(target, false);
        world.hub.HideSplashScreen();
        world.test.Wait(1);
        world.hub.camController.GoToPosition(place);
        toasts = world.test.Hear(Events.BattleReportNotification);
    }

    public void Dispose() => world.Dispose();

    BattleStage Stage => world.hub.battleStage;

    /// <summary>
    /// The raw string with three dollar signs fills in only what stands in triple braces, so the
    /// single braces of the JSON stay as they are.
    /// </summary>
    void Win(Loc at) =>
        world.test.Do(() =>
            world.hub.reportIntake.ProcessReports([
                new PvpBattleReport
                {
                    _id = $"{at}",
                    tD = Utils.DateToString(Utils.dateNow),
                    fW = true,
                    fA = 100,
                    fLa = 56,
                    fX = new() { k = 40 },
                    fPo = """{"_id":"me"}""",
                    tCo = $$$"""{"c":{"l":6,"n":"Ford"},"l":[{{{at.X}}},{{{at.Y}}}],"t":4}""",
                },
            ])
        );

    [Fact]
    public void A_conquest_in_view_is_told_on_the_map_before_levels_and_feats()
    {
        var levels = world.test.Hear(nameof(FSMEvents.EventsName.OpenLevelUpPanel));
        var experience = world.test.Hear(Events.AnimatedXpLoc);
        Win(place);
        world.hub.uiManager.levelUpPanel.SetReward(
            new()
            {
                l = world.me.level + 1,
                g = new() { army = 5 },
            }
        );
        UIEventManager.TriggerEvent(Events.AchievementNotification, """{"achName":"Lord","achSprite":"cities","achColor":"zz"}""");
        // Half way through, the city has already changed hands and the experience has been told,
        // while the level and the feat still wait for the stage to end.
        world.test.Wait(1.5);
        Assert.True(Stage.IsOn);
        Assert.Equal(("me", 0, 1), (target.player_id, levels.Count, experience.Count));
        Assert.Empty(toasts);
        Assert.Empty(world.test.scene.Find("Toasts")!.Children.OfType<Toast>());
        world.test.Wait(1.5);
        Assert.False(Stage.IsOn);
        Assert.Single(levels);
        Assert.Empty(Stage.Node.All<BattleScene>());
    }

    /// <summary>
    /// hasWon is true although both words tell of a loss, so it speaks for the attacker. The type
    /// of the city in the report decides between the two words.
    /// </summary>
    [Theory]
    [InlineData(TileTypes.OwnedCity, "VH_CITY_LOST")]
    [InlineData(TileTypes.ArmyTemple, "VH_DEFEAT")]
    public void Only_a_city_that_fell_is_called_a_lost_city(int type, string word)
    {
        var fallen = new PvpBattleReportData
        {
            hasWon = true,
            fromArmyBefore = 100,
            toCityData = new() { type = type },
        };
        Assert.Equal(word, BattleLook.Of(BattleOutcome.Of(fallen, target)!.End).Key);
    }

    [Fact]
    public void Whoever_opens_something_does_not_wait()
    {
        Win(place);
        world.test.Wait(.3);
        bool done = false;
        Stage.Then(() => done = true);
        // Opening a screen cuts the scene short: the callback has run after half a second in all,
        // whereas an undisturbed stage is still on after 1.5.
        world.hub.fsmController.SetTrigger(Screen.Shop);
        world.test.Wait(.2);
        Assert.True(done);
        world.test.Wait(1);
        Assert.Empty(Stage.Node.All<BattleScene>());
    }

    [Fact]
    public void What_nobody_could_see_is_told_by_a_toast()
    {
        // Far from the battle the toast comes at once, with no time passing between report and
        // check.
        world.hub.camController.GoToPosition(new(90, 90));
        Win(place);
        Assert.Single(toasts);
        Assert.False(Stage.IsOn);
    }
}
