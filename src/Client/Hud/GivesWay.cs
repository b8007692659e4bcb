namespace Vardholm.Client;

/// <summary>Fades a part of the HUD out while the page of a city lies over it: its edges would look out from behind.</summary>
public sealed class GivesWay : Component
{
    protected override void OnSetUp()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.OpenCityInformationPanel), _ => ((FadeGroup)Node).Show(false), Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.CloseCityInformationPanel), _ => ((FadeGroup)Node).Show(true), Life);
    }
}
