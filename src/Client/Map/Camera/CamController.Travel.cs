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
