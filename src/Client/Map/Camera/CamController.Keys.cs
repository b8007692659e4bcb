using System.Numerics;

namespace Vardholm.Client;

/// <summary>The arrow keys push the map on.</summary>
public sealed partial class CamController
{
    /// <summary>Of the distance to the ground, in a sixtieth of a second.</summary>
    const float push = .008f;

    /// <summary>The map is seen from one side only: up leads along X, left along Z.</summary>
    static readonly (Key Key, Vector3 Way)[] arrows =
    [
        (Key.Up, Vector3.UnitX),
        (Key.Down, -Vector3.UnitX),
        (Key.Left, Vector3.UnitZ),
        (Key.Right, -Vector3.UnitZ),
    ];

    void ReadKeys()
    {
        if (Scene.Input.Keys.Count == 0 || isMoving || IsLocked || InTutorialStep || hub.uiManager.Node is Widget { Canvas.Caret: not null })
            return;
        foreach (var (key, way) in arrows)
            if (Scene.Input.Keys.Contains(key))
            {
                glide.InertiaClear();
                glide.AddInertiaVector(-way * push * Vector3.Distance(Scene.Renderer.Camera.Place, focus), 1 / 60f);
                glide.CalculateInertiaVector();
            }
    }
}
