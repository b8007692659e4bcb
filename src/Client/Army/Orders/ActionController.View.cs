using System.Numerics;

namespace Vardholm.Client;

/// <summary>While something is to be chosen on the map, there is something to choose in view.</summary>
public sealed partial class ActionController
{
    /// <summary>Not under what lies along the edges, as shares of the window.</summary>
    const float left = .15f,
        top = .27f,
        right = .85f,
        bottom = .66f;

    void DoWaitForTargetCity(string _)
    {
        const int near = 40;
        WaitForTargetCity = true;
        if (currentCity is { } city && !HasTargetInView(near))
            BringIntoView(city.cubePosition, Around(city.cubePosition, near).Where(IsOpenToAttack));
    }

    /// <summary>The player may look at a place far from the acting city: that is what he means to attack.</summary>
    bool HasTargetInView(int near)
    {
        var focus = Hex.At(hub.camController.focus);
        return Around(focus, near).Any(city => city != currentCity && IsOpenToAttack(city) && IsInView(city.worldPosition))
            || hub.pveManager.listCampPos.Values.Any(camp =>
                camp.isAlive && camp.position.StepsTo(focus) <= near && IsInView(Hex.World(camp.position))
            );
    }

    /// <summary>The nearest by road: one beyond the mountains may only look near.</summary>
    void BringIntoView(Loc from, IEnumerable<CityData> choice)
    {
        const int candidates = 8;
        const float aside = 8; // from the middle of the picture: farther out it might lie beyond the edge
        if (hub.gameInfo.IsInOnboardingTutorial) // which leads the eye itself
            return;
        var nearest = choice
            .OrderBy(city => city.cubePosition.StepsTo(from))
            .Take(candidates)
            .MinBy(city => hub.pathController.GetPathFinding(from, city.cubePosition, false)?.Length ?? int.MaxValue);
        if (nearest == null || IsInView(nearest.worldPosition))
            return;
        var (start, end) = (Hex.World(from), nearest.worldPosition);
        var middle = Vector3.Lerp(end, start, Math.Min(.5f, aside / Vector3.Distance(start, end)));
        hub.camController.TravelTo(Hex.At(middle), () => Run(() => MakeRoom(start, end)));
    }

    /// <summary>Moves back from the ground until both are to be seen, unless the player takes the map in hand or the labels would go.</summary>
    async Task MakeRoom(Vector3 start, Vector3 end)
    {
        const float speed = 60;
        var camera = hub.camController;
        while (
            hub.fsmController.State is "ChooseTarget" or "ChooseAttacker" or "ChooseAttackerForCamp"
            && !(IsInView(start) && IsInView(end))
            && Scene.Input is { Down: false, Wheel: 0 }
            && Vector3.Distance(Scene.Renderer.Camera.Place, camera.focus) + speed * Scene.Clock.Delta < camera.conf.lodDist[2]
        )
        {
            camera.ZoomCam(-speed * Scene.Clock.Delta);
            await NextFrame();
        }
    }

    bool IsInView(Vector3 place)
    {
        var at = Scene.Renderer.Camera.ToScreen(place, Scene.Renderer.Size) / Scene.Renderer.Size;
        return at is { X: > left and < right, Y: > top and < bottom };
    }
}
