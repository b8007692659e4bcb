using System.Numerics;

namespace Vardholm.Client;

// What the rest of the client needs of the map until src/Client/Map has it.

/// <summary>Drag to move, wheel to zoom.</summary>
public sealed class CamController : Component
{
    const float nearest = 22,
        farthest = 170;

    public readonly EventVar<int> lodValue = new();
    public readonly CameraConfigSO conf = new();
    Vector3 focus,
        grip,
        lastCenter;
    float distance = 45,
        lastCamDist;

    public void GoToPosition(Loc position)
    {
        focus = Hex.World(position);
        Look();
    }

    protected override void OnUpdate()
    {
        var (input, renderer) = (Scene.Input, Scene.Renderer);
        if (!GameManager.instance!.gameInfo.GameIsLoaded)
            return;
        var ground = renderer.Camera.Ground(input.Pointer, renderer.Size);
        if (input.Pressed)
            grip = ground;
        else if (input.Down)
            focus += grip - ground;
        distance = Math.Clamp(distance * (1 - input.Wheel * .08f), nearest, farthest);
        Look();
    }

    void Look()
    {
        var renderer = Scene.Renderer;
        renderer.Camera = new(focus - MapView.Forward * distance, MapView.Forward, MapView.FieldOfView * MathF.PI / 180, 4, 420);
        if (distance == lastCamDist && Vector3.DistanceSquared(focus, lastCenter) < 9)
            return;
        (lastCamDist, lastCenter) = (distance, focus);
        lodValue.SetValue(conf.GetLOD(distance));
        var corner = renderer.Camera.Ground(Vector2.Zero, renderer.Size);
        GameManager.instance!.mapDrawer.OnFocusChanged(focus, Vector3.Distance(corner, focus));
    }
}

public sealed class InputControllerNew : Component;

public sealed class GameGraphics : Component
{
    public void SetHexagonScaleByLOD(int lod) { }

    public void RemoveHexagon(string _ = "") { }
}

public sealed class PathController : Component;
