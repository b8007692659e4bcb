namespace Vardholm.Client;

/// <summary>What the store needs of the map's regions until src/Client/Map has them.</summary>
public sealed class Regions
{
    public void RefreshMyRegions(bool isInit)
    {
        if (isInit)
            UIEventManager.TriggerEvent(Events.MainRegionLoaded);
    }

    public void SaveRegionList() { }

    public void ClearCache() { }

    public void ClearRegionData() { }
}
