namespace Vardholm.Client;

// What the rest of the client needs of the map until src/Client/Map has it.

public sealed class CamController : Component
{
    public readonly EventVar<int> lodValue = new();
}

public sealed class MapRegionCreator : Component
{
    public bool isMainRegionLoaded;
}

public sealed class InputControllerNew : Component;

public sealed class GameGraphics : Component;

public sealed class MapDrawer : Component
{
    public void RefreshFocus(bool isHardRefresh) { }

    public void ClearPools() { }

    public void OnRestart() { }
}

public sealed class PathController : Component;
