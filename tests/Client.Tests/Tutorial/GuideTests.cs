/*
 * Checks where the answers in the game's guide lead. The constructor puts the answer's layout on
 * the camera canvas and gives it three frames. Read then shows one question, Go clicks its "GoTo"
 * button, and the hub's state machine tells what opened.
 */
namespace Vardholm.Client.Tests;

public sealed class GuideTests : IDisposable
{
    readonly TestStore world = new();
    readonly GameGuideAnswerScript answer = new();

    public GuideTests()
    {
        world.test.scene.Find("CameraCanvas")!.Add(answer.Layout());
        world.hub.HideSplashScreen();
        world.test.Step(3);
    }

    public void Dispose() => world.Dispose();

    void Read(QuestionsGuide question)
    {
        answer.SetUp(new() { questionsList = [question] });
        world.test.Step();
    }

    bool Leads => answer.Node.Below().Any(n => n.Name == "GoTo");

    /// <summary>
    /// First throws if the question offers no button, so a missing one fails the test here.
    /// </summary>
    void Go()
    {
        ((Button)answer.Node.Below().First(n => n.Name == "GoTo")).Click();
        world.test.Step(2);
    }

    [Fact]
    public void A_question_leads_to_the_tab_of_a_screen()
    {
        Read(new() { gotoPanel = "OpenPlayerPanel/SkillTree" });
        Go();
        Assert.Equal((true, "SkillTree"), (world.hub.fsmController.IsInState("OpenPlayer"), world.hub.uiManager.playerPanelSelector.currentPanel));
    }

    [Fact]
    public void A_link_goes_first_and_leaves_the_guide_open()
    {
        Read(new() { gotoPanel = "OpenPlayerPanel", gotoLink = "https://example.com" });
        Go();
        Assert.True(world.hub.fsmController.IsInState("NeutralState"));
    }

    [Fact]
    public void Nothing_leads_to_what_the_player_has_not_reached()
    {
        var clans = new QuestionsGuide { gotoPanel = "OpenClanPanel", level = nameof(GameSettings.clanRewardLevel) };
        // One level below the limit no button is offered, at the limit it is. The question holds
        // the setting's name, not its number.
        world.me.level = GameSettings.clanRewardLevel - 1;
        Read(clans);
        Assert.False(Leads);
        world.me.level++;
        Read(clans);
        Assert.True(Leads);
    }
}
