using System.Numerics;

namespace Vardholm.Client;

// What the rest of the client needs of the map until src/Client/Map has it.

public sealed class InputControllerNew : Component
{
    public void BackButton() { }
}

public sealed class GameGraphics : Component
{
    public void SetHexagonScaleByLOD(int lod) { }

    public void RemoveHexagon(string _ = "") { }

    /// <summary>A touch leaves a ring on the ground.</summary>
    public void TouchGround(Vector3 at) { }
}
