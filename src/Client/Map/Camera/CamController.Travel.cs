using System.Numerics;

namespace Vardholm.Client;

/// <summary>The player asks for another place: what is near comes by itself, far ones lie behind the clouds.</summary>
public sealed partial class CamController
{
    /// <summary>Seconds.</summary>
    const float flight = .35f;

    /// <summary>How far a flight may lead, as a share of the distance to the ground: farther, nobody could follow it.</summary>
    const float reach = 1.2f;

    /// <summary>Pictures of a new land before it is shown.</summary>
    const int drawn = 3;

    (Vector3 Place, float Dist)? before;

    /// <summary>Moves back, where that is needed, until all around a place is to be seen. A question has room to the right of it.</summary>
    public void ShowAround(Vector3 middle, float radius)
    {
        const float room = 4.2f, // distance to the ground for a radius of 1
            aside = .16f; // of the distance
        glide.InertiaClear();
        float distance = Math.Min(radius * room, conf.lodDist[3] - 1);
        before = (place, dist);
        Shift(middle + conf.cameraOffsetCenter - Vector3.UnitZ * aside * distance, Math.Min(dist, conf.cameraOffsetCenter.Length() - distance));
    }

    /// <summary>To what the player saw before he was shown all around a place.</summary>
    public void EndShowAround()
    {
        if (before is not { } view)
            return;
        before = null;
        Shift(view.Place, view.Dist);
    }

    void Shift(Vector3 to, float far)
    {
        const double seconds = .5;
        var (from, near) = (place, dist);
        Run(() =>
            Animate(
                seconds,
                Ease.InOut,
                t =>
                {
                    dist = float.Lerp(near, far, t);
                    Place(Vector3.Lerp(from, to, t));
                }
            )
        );
    }

    /// <param name="arrived">What is to be opened there.</param>
    public void TravelTo(Loc position, Action? arrived = null)
    {
        var (from, to) = (place, NewLocalPosition(position));
        var clouds = CloudsTransition.instance;
        if (Vector3.Distance(from, to) > reach * Vector3.Distance(Renderer.Camera.Place, focus) && clouds != null)
        {
            clouds.Show(() => Run(Part));
            return;
        }
        glide.InertiaClear();
        Run(async () =>
        {
            await Animate(flight, Ease.OutCubic, t => Place(Vector3.Lerp(from, to, t)));
            Arrive();
        });

        // Behind the clouds the first pictures of another land may take their time.
        async Task Part()
        {
            Arrive();
            for (int i = 0; i < drawn; i++)
                await NextFrame();
            clouds!.Close();
        }

        void Arrive()
        {
            GoToPosition(position);
            arrived?.Invoke();
        }
    }
}
