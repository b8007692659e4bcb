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

    void Ask(string question, bool beside = false) =>
        popup.Set(question, "", "", () => answers.Add("yes " + question), () => answers.Add("no " + question), VHPopUpType.PLAYER, "", beside);

    string Shown => popup.PopupIsActive ? Gallery.Labels(popup.guiPopup.Node).First(l => l.Shows.StartsWith('?')).Shows : "";

    void TapBeside() => ((Button)popup.Node.Children[0].Children[0]).Click();

    [Fact]
    public void Questions_wait_for_their_turn()
    {
        var locks = test.Hear(nameof(FSMEvents.EventsName.LockCamera));
        Ask("?1");
        Ask("?2");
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
        Assert.Equal(4, locks.Count);
    }

    [Fact]
    public void A_fault_takes_the_place_of_a_question_but_not_of_those_that_wait()
    {
        Ask("?1");
        Ask("?2");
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
        popup.Set("?", "Go", () => popup.Set("?broken", VHPopupAction.Close), VHPopUpType.PLAYER);
        popup.guiPopup.yesBtn.Click();
        Assert.Equal("?broken", Shown);
    }

    [Fact]
    public void Only_a_dialog_that_allows_it_is_closed_by_a_tap_beside_it()
    {
        Ask("?1", beside: true);
        TapBeside();
        Assert.False(popup.PopupIsActive);
        Assert.Empty(answers);
        popup.Set("?update", VHPopupAction.Link);
        TapBeside();
        Assert.Equal("?update", Shown);
        popup.Set("?wait", VHPopupAction.WaitForReco);
        Assert.Null(popup.guiPopup.yesBtn.Scene);
        popup.Close();
        Assert.False(popup.PopupIsActive);
    }
}
