using System.Numerics;

namespace Vardholm.Client;

// What the rest of the client needs of the onboarding until src/Client/Tutorial has it: every account counts as having finished it.

public sealed class TutorialFSM : Component
{
    /// <summary>While a step lets the player touch one city only: that city.</summary>
    public Loc? clickableCity => null;

    public void Init() { }

    /// <summary>What a step lets the player do with the map.</summary>
    public enum TutDamping
    {
        NONE,
        MAP,
        ALL,
    }

    public TutDamping IsTutorialBlocked(Vector2 screen, Vector3 ground) => TutDamping.NONE;

    public bool IsCurrentStateNull() => true;

    /// <summary>The name of the step; empty outside the onboarding.</summary>
    public string CurrentStateId => "";

    /// <summary>Pauses, or goes on.</summary>
    public void SetPause() { }

    public Loc SpecialPos(TutorialStep.Special special) =>
        special == TutorialStep.Special.MY_MAIN_CITY
            ? GameManager.Data!.player.mainCityLoc
            : Utils.GetMyNeutrals().ElementAtOrDefault(special - TutorialStep.Special.FIRST_NEUTRAL);
}

public static class TutorialStep
{
    public enum Special
    {
        MY_MAIN_CITY,
        FIRST_NEUTRAL,
        SECOND_NEUTRAL,
    }
}

public sealed class TutorialController : Component
{
    /// <summary>Preference: 1 once the onboarding is over.</summary>
    public const string Done = "TutoDone";

    public void ActualiseTutorial(string tutorialStep, int sliderIncrementState) { }

    public void CheckTutorial() { }

    /// <summary>Gold and soldiers of the next level-up of the onboarding.</summary>
    public int FakeReward => 0;

    /// <summary>The skill that was learnt in the onboarding; the server hears of it at its end.</summary>
    public string currentFakeSkillChoise = "";

    /// <summary>A city can grow: shows how, once.</summary>
    public void CityInfoTutorial() { }

    /// <summary>The first temple is looked at.</summary>
    public void TempleTutorial() { }

    /// <summary>The clan holds its first temple.</summary>
    public void TempleClanTutorial() { }

    public void GetCurrentStepAsync(Action<int> onGetStep, Action onTutorialCompleted) => onTutorialCompleted();
}
