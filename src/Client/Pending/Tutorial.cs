namespace Vardholm.Client;

// What the rest of the client needs of the onboarding until src/Client/Tutorial has it: every account counts as having finished it.

public sealed class TutorialFSM : Component
{
    public void Init() { }
}

public sealed class TutorialController : Component
{
    public void GetCurrentStepAsync(Action<int> onGetStep, Action onTutorialCompleted) => onTutorialCompleted();
}
