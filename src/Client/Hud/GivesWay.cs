namespace Vardholm.Client;

/// <summary>Fades a part of the HUD out while something lies over it: its edges would look out from behind.</summary>
public sealed class GivesWay(FSMEvents.EventsName comes, FSMEvents.EventsName goes) : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening($"{comes}", _ => ((FadeGroup)Node).Show(false), Life);
        UIEventManager.StartListening($"{goes}", _ => ((FadeGroup)Node).Show(true), Life);
    }
}
