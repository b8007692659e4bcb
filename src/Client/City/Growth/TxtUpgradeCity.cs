/*
 * Shows a text over a place on the map for Length seconds. OnCreate hangs the panel under the
 * MapLabels node and notes the start time; from then on each late update calls Follow, which
 * fades, scales and moves the panel by the share of its life that has passed. At the end Follow
 * destroys the node, and OnDestroy must remove the panel too, since it hangs elsewhere in the
 * scene.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A short word that rises from a city, fades and is gone.</summary>
public sealed class TxtUpgradeCity(Vector3 place, string text, SKColor color) : Component
{
    const float drift = 60;
    static readonly Curve alphaCurve = new(new(0, 1), new(.5f, 1), new(1, 0)),
        sizeCurve = new(new(0, .4f, 0, 6), new(.25f, 1.2f), new(.5f, 1), new(1, 1));

    readonly Panel textMesh = new()
    {
        Anchor = Anchor.TopLeft,
        Children =
        [
            new Label
            {
                Text = text,
                Style = Theme.OnMap.At(44).In(color),
                Margin = 10,
            },
        ],
    };
    double timer;

    /// <summary>Seconds.</summary>
    public float Length { get; init; } = .8f;

    /// <summary>How far from the middle it begins, in canvas units.</summary>
    public float Apart { get; init; }

    /// <summary>From -1, it drifts to the left, to 1.</summary>
    public float Aside { get; init; } = Random.Shared.NextSingle() * 2 - 1;

    protected override void OnCreate()
    {
        timer = Scene.Clock.Now;
        Scene.Find("MapLabels", true)?.Add(textMesh);
        Follow();
    }

    protected override void OnDestroy() => textMesh.Destroy();

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        // Share of the life gone: with Length .8, .2 seconds after creation gives .25, where
        // sizeCurve peaks at 1.2.
        float t = (float)(Scene.Clock.Now - timer) / Length;
        if (t >= 1)
        {
            Node.Destroy();
            return;
        }
        // Without a canvas there is no density to convert by, so the frame is skipped while the
        // time runs on.
        if (textMesh.Canvas is not { } canvas)
            return;
        (textMesh.Opacity, textMesh.Scale) = (alphaCurve[t], sizeCurve[t]);
        var at = Scene.Renderer.Camera.ToScreen(place, Scene.Renderer.Size) / canvas.Density;
        // Negative y is up: the text climbs from 30 to 90 canvas units above the place, and taking
        // off half its box keeps it centred.
        textMesh.Move =
            at
            + new Vector2(Aside * (Apart + drift * t), -drift * (.5f + Ease.OutCubic(t)))
            - new Vector2(textMesh.Box.Width, textMesh.Box.Height) / 2;
    }
}
