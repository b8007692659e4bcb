using System.Numerics;

namespace Vardholm.Client;

/// <summary>Brings widgets to where they start, in canvas units from their place, y down.</summary>
public sealed class StartPositionScript : Component
{
    public sealed record InitPosition(Widget RectTransform, Vector2 initialPosition);

    public List<InitPosition> startPos = [];

    protected override void OnCreate()
    {
        foreach (var start in startPos)
            start.RectTransform.Move = start.initialPosition;
    }
}
