/*
 * Keeps a banner panel above a fixed point of the map. OnUpdate and OnFinished only set the height
 * in the world; Follow turns it into a place on the canvas. The release event destroys the node,
 * and OnDestroy then takes the panel along.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The own banner, dropped onto the city or camp that is to be attacked. It goes when the selection does.</summary>
public sealed class TargetCityScript(Vector3 place) : Component
{
    static readonly Vector3 startPosition = new(0, 9, 0),
        endPosition = new(0, .6f, 0);

    /// <summary>Falls, and bounces once.</summary>
    public readonly Curve curve = new(new(0, 0), new(.62f, 1, 2.6f, -.9f), new(.8f, .9f), new(1, 1, .9f));
    public readonly float duration = .45f;
    readonly Panel spriteTransform = new() { Anchor = Anchor.TopLeft };
    Vector3 position = startPosition;

    protected override void OnCreate()
    {
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.ReleaseActiveAndTargetCity), KillMe, Life);
        spriteTransform.Add(new Banner(GameManager.Data!.player.GetStandard() with { Rim = Theme.Mine }, 112));
        Scene.Find("MapLabels", true)?.Add(spriteTransform);
        Follow();
    }

    protected override void OnDestroy()
    {
        // The panel was added to MapLabels, not to this node, so it has to be removed separately.
        spriteTransform.Destroy();
    }

    /// <summary>
    /// Not clamped: 0 gives height 9, .5 gives 4.8, 1 gives .6.
    /// </summary>
    public void OnUpdate(float value) => position = startPosition + (endPosition - startPosition) * value;

    public void OnFinished(float value) => position = endPosition;

    void KillMe(string _) => Node.Destroy();

    /// <summary>
    /// Repeated because the camera may move after the banner has landed.
    /// </summary>
    protected override void OnLateUpdate() => Follow();

    /// <summary>Its tip stands on the ground.</summary>
    void Follow()
    {
        if (spriteTransform.Canvas is not { } canvas)
            return;
        var tip = Scene.Renderer.Camera.ToScreen(place + position, Scene.Renderer.Size) / canvas.Density;
        // Move sets the top left corner, hence half the width and the whole height come off.
        spriteTransform.Move = tip - new Vector2(spriteTransform.Box.Width / 2, spriteTransform.Box.Height);
    }
}
