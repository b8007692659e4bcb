namespace Vardholm.Client;

/// <summary>The way to the credits.</summary>
public sealed class CreditButtonScript : Component
{
    protected override void OnStart() => ((Button)Node).Clicked = OnClick;

    public void OnClick() => GameManager.instance!.fsmController.SetTrigger(Triggers.OpenCredits);
}
