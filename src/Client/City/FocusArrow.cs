using System.Numerics;

namespace Vardholm.Client;

/// <summary>Turns its widget towards the selected city while that is far away. The widget's picture points up.</summary>
public sealed class FocusArrow : Component
{
    const float turnEachFrame = .1f;

    /// <summary>The upper edge of the picture is the world's x axis, the bearing counts from z.</summary>
    public float offset = -90;

    /// <summary>The squared distance from which on the city counts as far.</summary>
    public float sqrDistance = 100;
    float angle;

    /// <summary>One frame's step of a needle, the shorter way round.</summary>
    public static float Follow(float angle, float target) => angle + turnEachFrame * MathF.IEEERemainder(target - angle, 360);

    protected override void OnUpdate()
    {
        if (GameManager.instance is not { actionController.lastSelectedCity: { } city, camController: { } camera })
            return;
        var way = city.worldPosition - camera.focus;
        angle = Follow(angle, way.LengthSquared() > sqrDistance ? RotateTo(way) + offset : 0);
        ((Widget)Node).Turn = angle;
    }

    /// <summary>The bearing of a way along the ground, in degrees.</summary>
    static float RotateTo(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
