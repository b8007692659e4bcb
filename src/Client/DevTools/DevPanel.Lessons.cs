using System.Globalization;

namespace Vardholm.Client;

/// <summary>Starts and skips lessons.</summary>
partial class DevPanel
{
    readonly Choice tutoDropDown = new() { Name = "tutoDropDown", Grow = 1 };
    readonly PlainButton fastSkipTutoBtn = Act("Skip the onboarding", SkipTuto, "DevSkipOnboarding");
    readonly Field tipLevels = new()
    {
        Name = "TipLevels",
        Text = "7 8 9",
        Grow = 1,
    };

    Row Lessons() =>
        Line(
            Named("Lesson", tutoDropDown),
            Act("Start", LaunchTuto, "DevLesson"),
            Act("Next step", NextStep, "DevNextStep"),
            Act("Skip all", () => hub.tutorialController.SkipAllTuto()),
            fastSkipTutoBtn
        );

    void NextStep()
    {
        OpenClose();
        hub.tutorialFSM.AutoClick();
    }

    void ShowTips()
    {
        OpenClose();
        hub.uiManager.TestTips(tipLevels.Text.Split(' ').Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out int level) ? level : 0));
    }

    void LaunchTuto()
    {
        if (tutoDropDown.Options.Count == 0)
            return; // the game was still loading when the panel opened
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, tutoDropDown.Options[tutoDropDown.Index]);
        OpenClose();
    }

    static void SkipTuto()
    {
        hub.tutorialController.FinishTutorial();
        hub.tutorialFSM.SkipTutorial();
    }
}
