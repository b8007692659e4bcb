namespace Vardholm.Client;

/// <summary>
/// The key that presses the button it sits on: Enter for the one way on from a screen, or for a click anywhere; arrows for pages.
/// Of several buttons the topmost is meant.
/// </summary>
public sealed class Shortcut(Key key) : Component
{
    public Key Key => key;

    public void Press() => ((Button)Node).Click();
}
