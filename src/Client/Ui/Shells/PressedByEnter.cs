namespace Vardholm.Client;

/// <summary>Marks the button that Enter presses: the one way on from a screen, or a click anywhere. Of several the topmost counts.</summary>
public sealed class PressedByEnter : Component
{
    public void Press() => ((Button)Node).Click();
}
