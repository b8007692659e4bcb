using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The flights of the lessons, in which the player cannot move the map himself.</summary>
partial class CamController
{
    /// <summary>In shares of the window: between the bar at the top and the steward's words.</summary>
    static readonly SKRect aboveSteward = new(.27f, .25f, .85f, .63f);

    /// <summary>With its label an army reaches upwards from its tile and a city downwards: their middles are off by this share of the window.</summary>
    const float LabelShift = .05f;

    /// <summary>The zoom to come back to, while a lesson has stepped back from it.</summary>
    float? usualDist;

    /// <summary>Flies to a tile in a short, fixed time.</summary>
    public void TutorialSmoothGoToPosition(Loc position, Action? onFinish)
    {
        Fly(NewLocalPosition(position), usualDist ?? dist, onFinish);
        usualDist = null;
    }

    /// <summary>Steps back as far as it takes for an army and its target to be seen while the steward speaks. The next flight comes near again.</summary>
    public void TutorialShowMarch(Loc army, Loc city)
    {
        usualDist ??= dist;
        float zoom = dist;
        while (zoom > conf.minDist && !(IsSeen(army, -LabelShift) && IsSeen(city, LabelShift)))
            zoom--;
        Fly(Between(), zoom, null);

        Vector3 Between()
        {
            var middle = new Vector2(aboveSteward.MidX, aboveSteward.MidY) * Renderer.Size;
            return place + (Hex.World(army) + Hex.World(city)) / 2 - Eye(place, zoom).Ground(middle, Renderer.Size);
        }

        bool IsSeen(Loc tile, float shift)
        {
            var share = Eye(Between(), zoom).ToScreen(Hex.World(tile), Renderer.Size) / Renderer.Size;
            return aboveSteward.Contains(share.X, share.Y + shift);
        }
    }

    void Fly(Vector3 to, float zoom, Action? onFinish)
    {
        var (from, before) = (place, dist);
        Run(async () =>
        {
            await Animate(
                .4,
                Ease.OutCubic,
                t =>
                {
                    dist = before + (zoom - before) * t;
                    Place(Vector3.Lerp(from, to, t));
                }
            );
            hub.mapDrawer.RefreshFocus(false);
            onFinish?.Invoke();
        });
    }
}
