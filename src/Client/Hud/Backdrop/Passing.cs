namespace Vardholm.Client;

/// <summary>On a window that no state of the interface closes: what it says is over when the game is loaded anew.</summary>
public sealed class Passing : Component
{
    protected override void OnSetUp() => UIEventManager.StartListening(Events.RestartEvent, _ => Node.Active = false, Life);
}
