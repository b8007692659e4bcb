/*
 * Sets the click of its node, which must be a Button, to trigger the credits directly.
 */
namespace Vardholm.Client;

/// <summary>The way to the credits.</summary>
public sealed class CreditButtonScript : Component
{
    protected override void OnStart() => ((Button)Node).Clicked = OnClick;

    public void OnClick() => hub.fsmController.SetTrigger(Screen.Credits);
}
