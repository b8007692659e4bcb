/*
 * Sets up sample games by gallery name, each opening a screen or running a callback on its hub.
 * The callbacks click buttons found by name, or go through Teach and Advise, which raise the
 * events and triggers of the game itself.
 */
namespace Vardholm.Client;

/// <summary>Guide, tips and lessons to look at in the gallery.</summary>
static class SampleTutorial
{
    /// <summary>
    /// Functions, so that a game is built only when its entry is called.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["GameGuide"] = _ => new SampleGame(Screen.GameGuide),
        ["HeroTipsPanel"] = _ => new SampleGame("", Advise),
        ["InfoPanel"] = _ => new SampleGame(Screen.Player, hub => ((Button?)hub.Scene.Find("LevelTip"))?.Click()),
        ["AdvisorsTutBullets"] = _ => new SampleGame(
            Screen.Player,
            hub =>
            {
                hub.uiManager.playerPanelSelector.SelectPanel(PlayerPanelScript.Advisors);
                ((Button)hub.Scene.Find("AboutAdvisors")!).Click();
            }
        ),
        ["Tutorial"] = _ => new SampleGame("", hub => Teach(hub, "OnBoarding35")),
        ["Tutorial-City"] = _ => new SampleGame(
            "",
            hub =>
            {
                SampleCities.Ring(hub);
                Teach(hub, "TutInfoCity00");
            }
        ),
        ["Tutorial-Feature"] = _ => new SampleGame("", hub => Teach(hub, "TutCityList00")),
    };

    static void Teach(GameManager hub, string step)
    {
        // An onboarding step needs the tutorial flag and a cleared interface before its start
        // event; other lessons start on the game as it stands.
        if (step.StartsWith("OnBoarding", StringComparison.Ordinal))
        {
            hub.gameInfo.SetInTutorial(true);
            UIEventManager.TriggerEvent(Events.GUI_DISACTIVE_ALL);
        }
        UIEventManager.TriggerEvent(Events.StartTutorialEvent, step);
    }

    static void Advise(GameManager hub)
    {
        hub.fsmController.SetTrigger(Triggers.LoadComplete);
        // The first four tips, handed over from the fourth to the first.
        hub.uiManager.notifTipsPanel.FillList([.. hub.uiManager.tipsDB.infoPanelScriptableList.Take(4).Reverse()]);
    }
}
