/*
 * Plays the tutorial's lessons as a player would and checks what they let through. The constructor
 * starts a game with one home city; Begin then raises the event that starts a step, and Tap
 * presses and releases at a point of the window. Most results are pairs of the lesson's current
 * step and the state of the hub's screens, where an empty step means that no lesson is running.
 * Lessons hold back while a popup is open, so longer waits go through Rest, which closes popups as
 * it goes.
 */
using System.Numerics;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class LessonTests : IDisposable
{
    readonly TestStore world = new();
    readonly GameManager hub;

    public LessonTests()
    {
        hub = world.hub;
        world.me.mainCityLoc = TestStore.Home;
        world.me.cities = [TestStore.Home];
        hub.InitGame();
        world.test.Wait(.5);
        hub.popup.OnClosePopup(); // this server knows hardly any answer
    }

    public void Dispose() => world.Dispose();

    TutorialFSM Lesson => hub.tutorialFSM;

    /// <summary>
    /// The second lets the step appear and settle. A test that is about the very first frames
    /// raises the event itself.
    /// </summary>
    void Begin(string step)
    {
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, step);
        world.test.Wait(1);
    }

    /// <summary>The silent server complains now and then.</summary>
    void Rest(int seconds)
    {
        // Closes before each second and not after it, so a popup that comes during the last second
        // is still open on return.
        for (int i = 0; i < seconds; i++)
        {
            hub.popup.Close();
            world.test.Wait(1);
        }
    }

    Widget Find(string name) => (Widget)world.test.scene.Find(name)!;

    /// <summary>As a hand does it: the map's camera and the interface both see it.</summary>
    void Tap(Vector2 at)
    {
        // Press and release go into separate frames, then a second passes for what the tap sets
        // off.
        var input = world.test.scene.Input;
        (input.Pointer, input.Pressed, input.Down) = (at, true, true);
        world.test.Step();
        (input.Down, input.Released) = (false, true);
        world.test.Step();
        world.test.Wait(1);
    }

    [Fact]
    public void Only_what_the_lesson_shows_can_be_touched()
    {
        Begin("TutCityList00");
        // The first step wants the "Cities" button, so a tap on "Settings" must change neither the
        // lesson nor the screen. The second step just says something, and a tap elsewhere ends it
        // while the city list stays open.
        Tap(Find("Settings").Centre);
        Assert.Equal(("TutCityList00", "NeutralState"), (Lesson.CurrentStateId, hub.fsmController.State));
        Tap(Find("Cities").Centre);
        Assert.Equal(("TutCityList01", "OpenCityList"), (Lesson.CurrentStateId, hub.fsmController.State));
        Tap(new(300, 300));
        Assert.Equal(("", "OpenCityList"), (Lesson.CurrentStateId, hub.fsmController.State));
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(12, -6)]
    [InlineData(-12, 6)]
    [InlineData(0, 14)]
    public void Raiders_and_their_target_are_seen_above_the_steward_and_the_next_flight_comes_near_again(int x, int y)
    {
        var (camera, renderer, raiders) = (hub.camController, world.test.scene.Renderer, TestStore.Home + new Loc(x, y));
        float usual = camera.dist;
        camera.TutorialShowMarch(raiders, TestStore.Home);
        Begin("OnBoarding28");
        // The upper edge of the steward's words. Y grows downwards, so a tile is clear of them if
        // its Y is smaller.
        float words = Lesson.Node.Below().OfType<Speech>().Single().OnWindow.Translation.Y;
        foreach (var tile in (Loc[])[raiders, TestStore.Home])
        {
            var seen = renderer.Camera.ToScreen(Hex.World(tile), renderer.Size);
            Assert.InRange(seen.X, 0, renderer.Size.X);
            Assert.InRange(seen.Y, 0, words);
        }
        // Showing both tiles may have moved the camera away; the next flight must bring back the
        // distance noted at the start.
        UIEventManager.TriggerEvent(Events.OB_FocusMyMainCity);
        world.test.Wait(1);
        Assert.Equal(usual, camera.dist);
    }

    [Fact]
    public void A_quick_click_leaves_no_light_behind()
    {
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, "TutCityList00");
        while (Lesson.CurrentStateId != "TutCityList01")
        {
            // Clicks in each frame without Begin's pause, so the step changes while its light may
            // still be fading in. That light must be gone a second later.
            Lesson.AutoClick();
            world.test.Step();
        }
        world.test.Wait(1);
        Assert.Equal(0, Lesson.Node.Below().OfType<Spotlight>().Single().Opacity);
    }

    [Fact]
    public void The_space_bar_goes_on_with_what_is_said_and_does_nothing_that_is_taught()
    {
        void Press()
        {
            world.test.scene.Input.Keys.Add(Key.Space);
            world.test.Wait(1);
        }
        Begin("TutCityList00");
        // The first step teaches a tap on "Cities", so the space bar must not do it for the
        // player. The second is mere words, which the bar may end.
        Press();
        Assert.Equal("TutCityList00", Lesson.CurrentStateId);
        Tap(Find("Cities").Centre);
        Press();
        Assert.Equal(("", "OpenCityList"), (Lesson.CurrentStateId, hub.fsmController.State));
    }

    [Fact]
    public void The_click_that_ends_a_lesson_does_what_it_was_meant_for()
    {
        Begin("TutCityList01");
        // The last step blocks nothing: this one tap ends the lesson and opens the settings as
        // well.
        Tap(Find("Settings").Centre);
        Assert.Equal(("", "OpenParameter"), (Lesson.CurrentStateId, hub.fsmController.State));
    }

    [Fact]
    public void A_click_on_what_is_said_only_reads_on()
    {
        Begin("TutCityList01");
        var words = Lesson.Node.Below().OfType<Plate>().Single();
        var behind = new Button
        {
            Width = 40,
            Height = 40,
            Anchor = Anchor.TopLeft,
            Move = words.Centre / words.Canvas!.Density - new Vector2(20),
            Clicked = () => Ways.Open(Screen.Shop),
        };
        world.test.scene.Find("CameraCanvas")!.Add(behind);
        world.test.Step();
        Tap(words.Centre);
        Assert.Equal(("", "NeutralState"), (Lesson.CurrentStateId, hub.fsmController.State));
    }

    [Fact]
    public void A_lesson_can_be_skipped_and_the_tap_goes_no_further()
    {
        // Listening starts before the lesson does, and the comparison with a single "-" shows that
        // skipping raises the event once.
        var ended = world.test.Hear(Events.EndTutorialEvent);
        Begin("TutCityList00");
        Tap(Find("Tut_SkipButton").Centre);
        Assert.Equal(("", "NeutralState"), (Lesson.CurrentStateId, hub.fsmController.State));
        Assert.Equal(["-"], ended);
    }

    [Fact]
    public void What_happens_in_the_game_completes_a_step_that_waits_for_it()
    {
        Begin("OnBoarding06");
        // Neither a tap nor a different trigger may complete this step; it waits for
        // "GettingReport".
        Tap(new(640, 360));
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "Defense");
        world.test.Wait(1);
        Assert.Equal("OnBoarding06", Lesson.CurrentStateId);
        UIEventManager.TriggerEvent(Events.TutorialSetTrigger, "GettingReport");
        world.test.Wait(1);
        Assert.Equal("OnBoarding07", Lesson.CurrentStateId);
    }

    [Fact]
    public void A_question_from_outside_is_answered_first()
    {
        Begin("TutCityList00");
        hub.popup.Set("The line is cut.", "OK", null, VHPopUpType.ERROR);
        world.test.Wait(.5);
        // The lesson blocks other buttons, but the popup's must stay within reach, and answering
        // it must not move the lesson on.
        Tap(Find("PopupYes").Centre);
        Assert.False(hub.popup.PopupIsActive);
        Assert.Equal("TutCityList00", Lesson.CurrentStateId);
    }

    [Fact]
    public void When_the_target_has_gone_the_lesson_leads_back_to_it()
    {
        hub.camController.GoToPosition(TestStore.Home + new Loc(40, 0)); // at the city that was to be attacked
        Begin("OnBoarding12"); // the ring is not open
        Rest(12);
        Assert.Equal("OnBoarding11", Lesson.CurrentStateId);
        var (city, window) = (Lesson.Wanted!.Value, world.test.scene.Renderer.Size);
        // Clamping leaves a point inside the window unchanged, so equality means that the camera
        // has come back to the city.
        Assert.Equal(city, Vector2.Clamp(city, default, window));
    }

    [Theory]
    [InlineData("OnBoarding40", true, false)] // "Keep the new skills?"
    [InlineData("OnBoarding40", false, true)]
    [InlineData("OnBoarding02", true, true)] // "Leave the game?"
    public void A_lesson_goes_on_when_its_question_is_gone(string step, bool escapes, bool isCutOff)
    {
        hub.gameInfo.SetInTutorial(true);
        // This step expects a question that the game has asked already, so the test has to ask it
        // before the step begins.
        if (step == "OnBoarding40")
            hub.popup.Ask("?", () => { }, VHPopUpType.PLAYER);
        Begin(step);
        world.test.scene.Input.Back = escapes;
        world.test.Wait(1);
        if (isCutOff)
            hub.popup.ShowOutage(0, VHPopupAction.WaitForReco);
        world.test.Wait(1);
        // True just where an outage had taken the place of the question.
        Assert.Equal(isCutOff, hub.popup.EndOutage());
        world.test.Wait(2);
        // The lesson has something to tap again, and so does not wait for a question that has
        // gone.
        Assert.NotNull(Lesson.Wanted);
    }

    /// <summary>It comes when the profile has closed, which takes some frames.</summary>
    [Fact]
    public void On_a_slow_machine_a_lesson_waits_for_its_question()
    {
        hub.gameInfo.SetInTutorial(true);
        world.me.skillPoint = 1;
        hub.fsmController.SetTrigger(Screen.Player);
        world.test.Wait(1);
        hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.SkillTree);
        var tree = world.test.scene.First<SkillTreePanel>()!;
        // Spending the skill point is what makes the profile ask about the new skills when it
        // closes.
        tree.SelectSkill(Skills.Recruiter);
        tree.UpgradeSkill();
        Begin("OnBoarding39");
        Assert.True(Lesson.GoOn());
        // Ten seconds of game time in only 20 frames. A patience measured in seconds alone could
        // run out before the profile has had the frames it needs to close.
        for (int i = 0; i < 20; i++)
            world.test.scene.Step(.5);
        Assert.Equal(("OnBoarding40", true), (Lesson.CurrentStateId, hub.popup.PopupIsActive));
    }

    [Fact]
    public void Who_asks_for_the_lessons_again_gets_them_once_more()
    {
        const string Seen = """[{"key":"ClanTut","value":true}]""";
        hub.gameInfo.pFUserData.tutorialSave = Seen;
        Lesson.Init();
        Assert.True(Lesson.GetPref("ClanTut"));
        // The wish holds for one Init: that one forgets the lessons seen, and the next reads them
        // from the save again.
        hub.preferences.Set(TutorialFSM.Replay, "12.5");
        Lesson.Init();
        Assert.False(Lesson.GetPref("ClanTut"));
        Lesson.Init();
        Assert.True(Lesson.GetPref("ClanTut"));
    }

    [Fact]
    public void Each_lesson_comes_once_in_its_turn_and_never_over_something_else()
    {
        // Makes two lessons due, loot box and inventory. Then a popup, a raid on the home city, a
        // clan quest window and an advert each have to hold them back for three seconds.
        world.me.weaponChest = 1;
        hub.inventoryData.inventory.Add(new());
        hub.popup.Set("?", "OK", null, VHPopUpType.PLAYER);
        world.test.Wait(3);
        Assert.Equal("", Lesson.CurrentStateId);
        hub.popup.OnClosePopup();
        hub.gameData.AddMovements(new PvpMovementData { _id = "raid", toCity = hub.gameData.GetCity(TestStore.Home) });
        world.test.Wait(3);
        Assert.Equal("", Lesson.CurrentStateId);
        hub.gameData.RemoveMovements("raid");
        world.test.scene.First<ClanQuestPopUp>(true)!.Setup(active: true);
        Rest(3);
        Assert.Equal("", Lesson.CurrentStateId);
        Find("ClanQuestPopUp").Active = false;
        hub.adverts.Show(AdvertGift.OnMap);
        Rest(3);
        Assert.Equal("", Lesson.CurrentStateId);
        world.test.Do(world.test.scene.First<AdvertCard>()!.Back);
        Rest(2);
        // A lesson counts as seen when it starts, so the second one, still waiting its turn, must
        // not be marked yet.
        Assert.Equal((true, false), (Lesson.GetPref("LootBoxTut"), Lesson.GetPref("ItemTut")));
        Assert.Equal("TutLootBox00", Lesson.CurrentStateId);
        Assert.False(hub.tutorialController.LeagueTutorial());
        Assert.False(Lesson.GetPref("LeaguesTut"), "a lesson that did not come counts as seen");
        Lesson.SkipTutorial();
        // There is a pause between lessons: nothing after 30 seconds, the next one by 50.
        Rest(30);
        Assert.Equal("", Lesson.CurrentStateId);
        Rest(20);
        Assert.Equal("TutInventory00", Lesson.CurrentStateId);
        Lesson.SkipTutorial();
        Rest(60);
        Assert.Equal("", Lesson.CurrentStateId);
    }

    [Fact]
    public void Nobody_is_taught_what_he_has_done_already()
    {
        world.me.weaponChest = 1;
        hub.inventoryData.inventory.Add(new());
        // Opening the loot box and saving the inventory count as having learned both, so neither
        // lesson may come although both are due.
        UIEventManager.TriggerEvent(Screen.LootBox.Opens);
        UIEventManager.TriggerEvent(Events.SaveInventory, new Wardrobe().ToJson());
        world.test.Wait(4);
        Assert.Equal("", Lesson.CurrentStateId);
        Assert.False(Lesson.GetPref("GemTut"), "the gems are still to come");
    }

    [Fact]
    public void A_lesson_goes_on_in_another_language()
    {
        Begin("TutCityList00");
        string Says() => string.Join("", ((Node)Lesson.Node).Below().OfType<Label>().Where(label => label.Shown).Select(label => label.Text));
        var before = Says();
        Utils.texts.Language = "German";
        world.test.Step();
        var after = Says();
        // The language is put back before the checks, so a failing one does not leave German
        // behind for other tests.
        Utils.texts.Language = "English";
        Assert.Contains("Klick auf", after);
        Assert.DoesNotContain("Klick auf", before);
    }

    [Theory]
    [InlineData("TutCityList00", "OpenCityList")]
    [InlineData("TutLootBox00", "OpenLootBox")]
    [InlineData("TutInventory00", "OpenPlayer")]
    [InlineData("TutWeaponMaster01", "OpenPlayer")]
    [InlineData("TutGem01", "OpenPlayer")]
    [InlineData("TutLeagues01", "OpenLeaderBoard")]
    [InlineData("TutCitySkin01", "OpenCusto")]
    public void Whoever_follows_a_lesson_finds_its_screen(string first, string screen)
    {
        (world.me.level, world.me.weaponChest) = (60, 1);
        hub.inventoryData.inventory.Add(new());
        UIEventManager.TriggerEvent(Events.SetLevel, "60");
        UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
        world.me.ShowBadges(hub.notifUI);
        Begin(first);
        // Follows Lesson.Wanted blindly, for at most four taps. A step without a target fails by
        // name, and popups are closed so that they do not catch the next tap.
        for (int taps = 0; taps < 4 && !Lesson.IsCurrentStateNull(); taps++)
        {
            Assert.True(Lesson.Wanted != null, $"nothing to tap in {Lesson.CurrentStateId}");
            Tap(Lesson.Wanted!.Value);
            hub.popup.Close();
            world.test.Step(2);
        }
        Assert.Equal(("", screen), (Lesson.CurrentStateId, hub.fsmController.State));
    }

    /// <summary>A slip in the table would leave a newcomer before a wall.</summary>
    [Fact]
    public void Every_step_leads_on()
    {
        // A set drops duplicates, so equal counts prove that the ids are unique.
        var ids = Lesson.tutorialSteps.Select(step => step._id).ToHashSet();
        Assert.Equal(Lesson.tutorialSteps.Length, ids.Count);
        Assert.All(
            Lesson.tutorialSteps,
            step =>
            {
                // An empty id is allowed and leads to no further step; any other must exist in the
                // table, and a text key must have its text.
                Assert.True(step.exit_id == "" || ids.Contains(step.exit_id), step._id);
                Assert.True(step.lost_id == "" || ids.Contains(step.lost_id), step._id);
                Assert.True(step.textIdLocalisation == "" || Utils.texts.Has(step.textIdLocalisation), step._id);
            }
        );
    }
}
