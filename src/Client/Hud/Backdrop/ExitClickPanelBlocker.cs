namespace Vardholm.Client;

/// <summary>On a button that closes a screen: it can be locked while something must not be interrupted.</summary>
public sealed class ExitClickPanelBlocker : Component
{
    protected override void OnCreate()
    {
        UIEventManager.StartListening(Events.LockExitClick, Lock, Life);
        UIEventManager.StartListening(Events.UnlockExitClick, Unlock, Life);
    }

    void Lock(string _) => ((Widget)Node).Interactable = false;

    void Unlock(string _) => ((Widget)Node).Interactable = true;
}
