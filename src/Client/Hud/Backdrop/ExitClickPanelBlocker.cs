namespace Vardholm.Client;

/// <summary>On a button that closes a screen: it can be locked while something must not be interrupted.</summary>
public sealed class ExitClickPanelBlocker : Component
{
    protected override void OnCreate()
    {
        UIEventManager.StartListening(Events.LockExitClick, Lock);
        UIEventManager.StartListening(Events.UnlockExitClick, Unlock);
    }

    protected override void OnDestroy()
    {
        UIEventManager.StopListening(Events.LockExitClick, Lock);
        UIEventManager.StopListening(Events.UnlockExitClick, Unlock);
    }

    void Lock(string _) => ((Widget)Node).Interactable = false;

    void Unlock(string _) => ((Widget)Node).Interactable = true;
}
