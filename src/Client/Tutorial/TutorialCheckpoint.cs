namespace Vardholm.Client;

/// <summary>Where a player goes on who left in the middle of the onboarding: its world is played out on the client alone.</summary>
public sealed class TutorialCheckpoint(GameData data, TutorialFSM places, TutorialController tutorial)
{
    /// <summary>The world as the onboarding begins.</summary>
    public void Reset()
    {
        data.pvpBattleReport = [];
        data.pveBattleReport = [];
        data.lastKnownArmies = [];
        (data.player.skillPoint, data.player.gold) = (0, 0);
        data.SetLastKnowArmiesByCityPosition(places.SpecialPos(TutorialStep.Special.SECOND_NEUTRAL), 10, Utils.dateNow.AddHours(-1));
        SetArmy(data.player.mainCityLoc, 200);
    }

    /// <param name="tutorialStep">As the account remembers it; any unknown text begins anew.</param>
    public void Continue(string? tutorialStep)
    {
        switch (tutorialStep)
        {
            case "10":
                Resume("OnBoarding10", 1, 199);
                break;
            case "26":
                Resume("OnBoarding26", 2, 219, 0, 86);
                break;
            case "35":
                Resume("OnBoarding35", 3, 436, 20, 0);
                break;
            default:
                SetArmy(data.player.mainCityLoc, 200);
                UIEventManager.TriggerEvent(Events.StartTutorialEvent, "OnBoarding01");
                break;
        }
    }

    void Resume(string state, int slider, int home, int? firstNeutral = null, int? secondNeutral = null)
    {
        tutorial.ActualiseTutorial(state, slider);
        SetArmy(data.player.mainCityLoc, home);
        if (firstNeutral is { } first)
            SetArmy(places.SpecialPos(TutorialStep.Special.FIRST_NEUTRAL), first);
        if (secondNeutral is { } second)
            SetArmy(places.SpecialPos(TutorialStep.Special.SECOND_NEUTRAL), second);
    }

    void SetArmy(Loc at, int army)
    {
        if (data.GetCity(at) is { } city)
            city.armyAmount = army;
    }
}
