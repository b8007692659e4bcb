namespace Vardholm.Client;

/// <summary>Starts and skips lessons.</summary>
partial class DevPanel
{
    readonly Choice tutoDropDown = new() { Name = "tutoDropDown", Grow = 1 };
    readonly PlainButton fastSkipTutoBtn = Act("Skip the onboarding", SkipTuto, "DevSkipOnboarding");

    Row Lessons() =>
        Line(
            Named("Lesson", tutoDropDown),
            Act("Start", LaunchTuto, "DevLesson"),
            Act("Skip all", () => hub.tutorialController.SkipAllTuto()),
            fastSkipTutoBtn
        );

    void LaunchTuto()
    {
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, tutoDropDown.Options[tutoDropDown.Chosen]);
        OpenClose();
    }

    static void SkipTuto()
    {
        hub.tutorialController.FinishTutorial();
        hub.tutorialFSM.SkipTutorial();
    }
}
