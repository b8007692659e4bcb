/*
 * Checks what going back, Enter, the arrow keys and a click do, depending on what is open. The
 * constructor ends loading, lets the game settle and closes leftover dialogs, so that tests begin
 * on the open map in NeutralState. Input is set on the scene and takes effect in the frames
 * stepped afterwards. Results are read from the state of the screens and, for things that are no
 * screen of their own, from whether their nodes are shown.
 */
namespace Vardholm.Client.Tests;

public sealed class InputControllerNewTests : IDisposable
{
    readonly TestStore game = new();
    readonly TestScene test;

    public InputControllerNewTests()
    {
        test = game.test;
        test.hub.HideSplashScreen();
        game.Settle();
        while (test.hub.popup.PopupIsActive)
            test.hub.popup.OnClosePopup(); // the silent server has been complained about
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Asks once to go back and runs two frames. Tests count on one call closing just one thing, so
    /// the request must not last into the second frame.
    /// </summary>
    void Back()
    {
        test.scene.Input.Back = true;
        test.Step(2);
    }

    bool DialogIsOpen => test.hub.popup.guiPopup.Node.Shown;

    [Fact]
    public void It_asks_on_the_open_map_and_closes_what_is_open()
    {
        Assert.Equal("NeutralState", test.hub.fsmController.State);
        Back();
        Assert.Equal("ExitPopUp", test.hub.fsmController.State);
        Back();
        Assert.Equal("NeutralState", test.hub.fsmController.State);
    }

    [Fact]
    public void It_closes_one_thing_after_the_other_from_the_top()
    {
        int refused = 0;
        var offer = test.hub.uiManager.popUpPromo = new();
        test.Add(offer);
        var report = new CompleteBattleReport();
        test.hub.uiManager.reportPanel = new() { cbr = report };
        test.Add(report);
        test.hub.popup.Set("Sure?", "Yes", "No", () => { }, () => refused++, VHPopUpType.WARNING);

        // Each row is what is still open after one more step back: the dialog goes first, then the
        // promotion, then the report. None of them is a state of its own, so the state stays the
        // same until all are gone.
        foreach (var (dialog, promotion, battle) in new[] { (false, true, true), (false, false, true), (false, false, false) })
        {
            Back();
            Assert.Equal((dialog, promotion, battle), (DialogIsOpen, offer.Node.Shown, report.Node.Shown));
            Assert.Equal("NeutralState", test.hub.fsmController.State);
        }
        // Going back answers the dialog with its second choice, and the later steps must not
        // answer it again.
        Assert.Equal(1, refused);
        Back();
        Assert.Equal("ExitPopUp", test.hub.fsmController.State);
    }

    [Fact]
    public void It_goes_one_step_back_where_a_screen_was_reached_from_another()
    {
        test.hub.fsmController.SetTrigger(Screen.Parameter);
        test.Wait(1);
        var settings = test.hub.uiManager.parameterPanel;
        settings.OpenLanguagePanel();
        // The language panel lies within the settings, so the first step back closes it alone and
        // the second leaves the settings.
        Back();
        Assert.False(test.scene.Find("LanguagePanel", true)!.Shown);
        Assert.True(settings.Node.Shown);
        Back();
        Assert.Equal("NeutralState", test.hub.fsmController.State);

        test.hub.fsmController.SetTrigger(Screen.Player);
        test.Wait(1);
        var pages = test.hub.uiManager.playerPanelSelector;
        test.Do(() => pages.SelectPanel(PlayerPanelScript.SkillTree));
        test.Do(() => pages.SelectPanel("Stats"));
        // Stats was opened from the skill tree and counts as a page below it, so going back
        // returns there and does not close the screen.
        Back();
        Assert.Equal((PlayerPanelScript.SkillTree, false), (pages.currentPanel, pages.onSubPanel));
    }

    [Fact]
    public void Enter_leads_through_what_was_won()
    {
        test.hub.rewardList.SetupReward(new() { gold = 5 });
        test.Wait(4); // all has come to rest
        var won = test.scene.Find("RewardPanel", true)!;
        Assert.True(won.Shown);
        test.scene.Input.Keys.Add(Key.Enter);
        test.Step(2);
        Assert.False(won.Shown);
    }

    [Fact]
    public void Arrows_move_the_slider_under_the_pointer()
    {
        test.hub.fsmController.SetTrigger(Screen.Parameter);
        test.Wait(1);
        var volume = (Slider)test.scene.Find("SoundVolume")!;
        (test.scene.Input.Pointer, float before) = (volume.Centre, volume.Value);
        // These frames let the slider notice the pointer before the key comes.
        test.Step(2);
        test.scene.Input.Keys.Add(Key.Left);
        test.Step(2);
        Assert.Equal(before - 1, volume.Value);
    }

    [Fact]
    public void Arrows_turn_the_pages_of_the_guide()
    {
        test.hub.fsmController.SetTrigger(Screen.GameGuide);
        test.Wait(1);
        string Page() => ((Label)test.scene.Find("Answer", true)!).Shows;
        var first = Page();
        // The second Left finds the guide on its first page already and must stay there, not turn
        // round to the last.
        foreach (var (key, isFirst) in new[] { (Key.Right, false), (Key.Left, true), (Key.Left, true) })
        {
            test.scene.Input.Keys.Add(key);
            test.Wait(.5);
            Assert.Equal(isFirst, Page() == first);
        }
    }

    /// <summary>
    /// The press falls on the map and the dialog comes up before the release. Without a dialog the
    /// click closes the ring around the city; with one the ring must stay.
    /// </summary>
    [Theory]
    [InlineData(false, "NeutralState")]
    [InlineData(true, "CityRing")]
    public void A_click_does_not_reach_the_map_through_a_dialog_that_came_up_meanwhile(bool dialog, string state)
    {
        test.hub.actionController.ClicOnTile(TestStore.Home);
        test.Wait(1);
        Assert.Equal("CityRing", test.hub.fsmController.State);
        var input = test.scene.Input;
        (input.Pointer, input.Pressed) = (new(450, 600), true);
        test.Step();
        if (dialog)
            test.hub.popup.Set("Sure?", "Yes", "No", null, null, VHPopUpType.WARNING);
        input.Released = true;
        test.Step(5);
        Assert.Equal(state, test.hub.fsmController.State);
    }

    [Fact]
    public void In_the_onboarding_it_asks_whether_to_quit_and_takes_it_back()
    {
        // In the tutorial the question comes as a dialog, not as the ExitPopUp state, so the
        // second step back only has to close it.
        test.hub.gameInfo.SetInTutorial(true);
        Back();
        Assert.True(DialogIsOpen);
        Back();
        Assert.False(DialogIsOpen);
        Assert.Equal("NeutralState", test.hub.fsmController.State);
    }
}
