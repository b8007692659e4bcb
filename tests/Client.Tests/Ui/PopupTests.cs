/*
 * Checks the order in which dialogs appear, what answers them and what they do to the camera lock.
 * Most tests use the hub's Popup, which shows one dialog and keeps further ones waiting; one uses
 * PopUpScript, a dialog with a queue of its own. Callbacks write into the answers list, so its
 * content and order tell which dialogs were answered, and how. The questions start with '?'
 * because Shown looks for that mark to find the visible text.
 */
namespace Vardholm.Client.Tests;

public sealed class PopupTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly Popup popup;
    readonly List<string> answers = [];

    public PopupTests()
    {
        popup = test.hub.popup;
        test.Step();
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// The empty button texts make the popup fall back to its own "Yes" and "No".
    /// </summary>
    void Ask(string question, bool beside = false) =>
        popup.Set(question, "", "", () => answers.Add("yes " + question), () => answers.Add("no " + question), VHPopUpType.PLAYER, "", beside);

    /// <summary>
    /// Gives an empty text when no popup is open. First throws if an open popup has no label that
    /// starts with '?'.
    /// </summary>
    string Shown => popup.PopupIsActive ? Gallery.Labels(popup.guiPopup.Node).First(l => l.Shows.StartsWith('?')).Shows : "";

    /// <summary>
    /// Finds the area behind the dialog by its place in the tree, so it must stay the first child
    /// of the first child.
    /// </summary>
    void TapBeside() => ((Button)popup.Node.Children[0].Children[0]).Click();

    [Fact]
    public void Questions_wait_for_their_turn()
    {
        Ask("?1");
        Ask("?2");
        // The shopkeeper has a window of its own but waits in the same queue as the questions
        // around it.
        popup.SetShopKeeper("thanks", () => answers.Add("thanks"), "selling");
        Ask("?3");
        Assert.Equal(("?1", "Yes", "No"), (Shown, popup.guiPopup.yesBtn.Text, popup.guiPopup.noBtn.Text));
        popup.guiPopup.yesBtn.Click();
        Assert.Equal("?2", Shown);
        popup.guiPopup.noBtn.Click();
        Assert.True(popup.guiPopupShop.Node.Active && !popup.guiPopup.Node.Active);
        TapBeside();
        Assert.Equal("?3", Shown);
        popup.guiPopup.yesBtn.Click();
        Assert.False(popup.PopupIsActive);
        Assert.Equal(["yes ?1", "no ?2", "thanks", "yes ?3"], answers);
    }

    [Fact]
    public void A_screens_own_questions_wait_too_and_leaving_one_says_no()
    {
        var dialog = new PopUpScript();
        ((Widget)popup.Node).Add(dialog.Layout());
        foreach (var question in (string[])["?1", "?2", "?3"])
            dialog.Setup(
                new(question, VHPopUpType.PLAYER)
                {
                    btnYesText = "yes",
                    btnNoText = "no",
                    yesCallBack = () => answers.Add("yes " + question),
                    noCallBack = () => answers.Add("no " + question),
                }
            );
        Click("PopupYes");
        // Back answers no to the visible question only; the third moves up and needs its own
        // click.
        dialog.Back();
        Click("PopupNo");
        Assert.False(dialog.Node.Active);
        Assert.Equal(["yes ?1", "no ?2", "no ?3"], answers);

        void Click(string button) => ((Button)dialog.Node.Below().First(node => node.Name == button)).Click();
    }

    [Fact]
    public void A_fault_takes_the_place_of_a_question_but_not_of_those_that_wait()
    {
        Ask("?1");
        Ask("?2");
        // The fault pushes out ?1 without calling either of its answers, while ?2 keeps its place
        // and appears once the fault is closed.
        popup.Set(123, VHPopupAction.Close);
        Assert.Equal("Close", popup.guiPopup.yesBtn.Text);
        Assert.Contains(Gallery.Labels(popup.guiPopup.Node), l => l.Shows == Utils.Text("VH_HTTP_ERROR_0") + " 123");
        popup.guiPopup.yesBtn.Click();
        Assert.Equal("?2", Shown);
        Assert.Empty(answers);
    }

    [Fact]
    public void A_fault_raised_by_an_answer_stays()
    {
        // The answer opens a new popup while the old one is closing. Closing must not take the new
        // one with it.
        popup.Set("?", "Go", () => popup.Set("?broken", VHPopupAction.Close), VHPopUpType.PLAYER);
        popup.guiPopup.yesBtn.Click();
        Assert.Equal("?broken", Shown);
    }

    [Fact]
    public void What_leaves_no_choice_is_answered_by_Escape_Enter_and_a_click_beside()
    {
        Action[] ways = [TapBeside, popup.Back, popup.Confirm];
        foreach (var answer in ways)
        {
            popup.Set("?told", "", () => answers.Add("read"), VHPopUpType.PLAYER);
            answer();
            Assert.False(popup.PopupIsActive);
        }
        Assert.Equal(3, answers.Count);

        // Neither a click beside nor Back gets past a restart notice; a call of Close from code
        // does.
        popup.Set("?restart", VHPopupAction.Restart); // not by a stray click
        TapBeside();
        popup.Back();
        Assert.Equal("?restart", Shown);
        popup.Close();

        Ask("?choice");
        // With two answers to choose from, Confirm must not pick one for the player.
        popup.Confirm();
        Assert.Equal("?choice", Shown);
    }

    /// <summary>The first dialog's button goes while the pointer still rests on it.</summary>
    [Fact]
    public void One_dialog_follows_another_under_the_hand()
    {
        test.scene.Find("SplashScreen")!.Active = false;
        Ask("?1");
        Ask("?2");
        test.Wait(1);
        // This goes through the pointer input instead of Click: pressed in one step, released in
        // the next. The pointer then rests for further steps where ?1 had its button, and this one
        // release must not answer ?2 as well.
        var input = test.scene.Input;
        (input.Pointer, input.Pressed) = (popup.guiPopup.yesBtn.Centre, true);
        test.Step();
        input.Released = true;
        test.Step(5);
        Assert.Equal("?2", Shown);
    }

    [Fact]
    public void The_map_stays_locked_under_the_screen_that_a_dialog_lay_on()
    {
        // The lock is set before the dialog opens, so closing the dialog has to restore it rather
        // than unlock. Once unlocked, the camera is locked only for as long as the second dialog
        // is open.
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LockCamera));
        Ask("?");
        popup.guiPopup.yesBtn.Click();
        Assert.True(test.hub.camController.IsLocked);
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.UnlockCamera));
        Ask("?");
        Assert.True(test.hub.camController.IsLocked);
        popup.guiPopup.yesBtn.Click();
        Assert.False(test.hub.camController.IsLocked);
    }

    [Fact]
    public void Only_a_dialog_that_allows_it_is_closed_by_a_tap_beside_it()
    {
        Ask("?1", beside: true);
        // Closing this way counts as neither yes nor no, so no callback runs.
        TapBeside();
        Assert.False(popup.PopupIsActive);
        Assert.Empty(answers);
        popup.Set("?update", VHPopupAction.Link);
        TapBeside();
        Assert.Equal(("?update", "Quit"), (Shown, popup.guiPopup.yesBtn.Text)); // this build has no page to update from
        popup.Set("?wait", VHPopupAction.WaitForReco);
        // A popup that waits has its button taken out of the scene, and here Close from code ends
        // it.
        Assert.Null(popup.guiPopup.yesBtn.Scene);
        popup.Close();
        Assert.False(popup.PopupIsActive);
    }
}
