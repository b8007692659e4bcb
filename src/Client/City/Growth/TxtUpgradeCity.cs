using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A short word that rises from a city, fades and is gone.</summary>
public sealed class TxtUpgradeCity(Vector3 place, string text, SKColor color) : Component
{
    const float length = .8f,
        drift = 60;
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
    float aside;
    double timer;

    protected override void OnCreate()
    {
        (timer, aside) = (Scene.Clock.Now, Random.Shared.NextSingle() * 2 - 1);
        Scene.Find("MapLabels", true)?.Add(textMesh);
        Follow();
    }

    protected override void OnDestroy() => textMesh.Destroy();

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        float t = (float)(Scene.Clock.Now - timer) / length;
        if (t >= 1)
        {
            Node.Destroy();
            return;
        }
        if (textMesh.Canvas is not { } canvas)
            return;
        (textMesh.Opacity, textMesh.Scale) = (alphaCurve[t], sizeCurve[t]);
        var at = Scene.Renderer.Camera.ToScreen(place, Scene.Renderer.Size) / canvas.Density;
        textMesh.Move =
            at + new Vector2(aside * drift * t, -drift * (.5f + Ease.OutCubic(t))) - new Vector2(textMesh.Box.Width, textMesh.Box.Height) / 2;
    }
}
