/*
 * Flashes a dome over a battlefield for 1.1 seconds and then destroys its node. Size, colour and
 * strength all follow from one progress value, t.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A dome flashes over walls that have held.</summary>
public sealed class ShieldFlash(Battlefield field, Vector3 color) : Component
{
    const float lasts = 1.1f;

    readonly Material dome = new("flat") { Blended = true, Hides = false };
    double born;

    protected override void OnCreate()
    {
        born = Scene.Clock.Game;
        After(lasts, Node.Destroy);
    }

    protected override void OnDraw()
    {
        // Swells from .875 to 1.25 radii in the first third, passing the final size briefly, while
        // white turns into the colour by half time.
        float t = Math.Clamp((float)(Scene.Clock.Game - born) / lasts, 0, 1),
            size = 1.25f * field.Radius * (.7f + .3f * Ease.OutBack(MathF.Min(1, t * 3)));
        dome.Values["_MainColor"] = new Vector4(Vector3.Lerp(Vector3.One, color, MathF.Min(1, t * 2)), 1.6f * (1 - t));
        Scene.Renderer.Draw(FlatShapes.Dome, dome, [Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(field.Place)]);
    }
}
