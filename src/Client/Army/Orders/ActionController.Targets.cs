using System.Numerics;

namespace Vardholm.Client;

/// <summary>From a chosen city or camp to the way there, with which the confirmation opens.</summary>
public sealed partial class ActionController
{
    static readonly Vector3 feedbackOffset = new(-1, 1.5f, 0);

    /// <summary>So far from the acting city a first target is looked for, in tiles.</summary>
    const int near = 40;

    void DoWaitForTargetCity(string _)
    {
        WaitForTargetCity = true;
        if (currentCity is not { } city || Around(city, near).Any(t => IsOpenToAttack(t) && IsInView(t)))
            return;
        if (Around(city, near).Where(IsOpenToAttack).MinBy(t => t.cubePosition.StepsTo(city.cubePosition)) is { } target)
            gm.camController.TutorialSmoothGoToPosition(
                Hex.At((city.worldPosition + target.worldPosition) / 2),
                () => Run(() => MakeRoom(city, target))
            );
    }

    /// <summary>Moves back from the ground until there is something to choose, unless the player takes the map in hand.</summary>
    async Task MakeRoom(CityData city, CityData target)
    {
        const float speed = 60;
        const int farLabels = 2;
        while (
            WaitForTargetCity
            && !(IsInView(city) && IsInView(target))
            && Scene.Input is { Down: false, Wheel: 0 }
            && gm.camController.lodValue.value < farLabels
        )
        {
            gm.camController.ZoomCam(-speed * Scene.Clock.Delta);
            await NextFrame();
        }
    }

    /// <summary>And not under what lies along the edges.</summary>
    bool IsInView(CityData city)
    {
        var at = Scene.Renderer.Camera.ToScreen(city.worldPosition, Scene.Renderer.Size) / Scene.Renderer.Size;
        return at is { X: > .15f and < .85f, Y: > .27f and < .66f };
    }

    /// <summary>The target was chosen on the map after the acting city.</summary>
    void SaveCityToTargetCity(string _)
    {
        currentTargetCity = clickedCity;
        if (clickedMarauder != null)
            ShowTargetFeedback(clickedMarauder.worldPos);
        else if (clickedCity is { } city && city != currentCity && city.IsVisible())
            ShowTargetFeedback(city.worldPosition);
        SelectTargetCity();
    }

    static void ShowTargetFeedback(Vector3 at)
    {
        var feedback = new TargetCityScript(at + feedbackOffset);
        gm.mapDrawer.Node.Add(new Node { Components = [feedback] });
        VHTweenManager.AddTween(feedback.curve, feedback.duration, feedback.OnUpdate, feedback.OnFinished);
    }

    void AFT_SetClickedCityToTargetCity(string _) => (currentMarauder, currentTargetCity) = (null, clickedCity);

    void AFT_SetClickedCityToTargetMarauder(string _) => (currentTargetCity, currentMarauder) = (null, clickedMarauder);

    /// <summary>The acting city was chosen after the target city.</summary>
    void AFT_SetClickedCityToAttackCity(string _)
    {
        if (!TakeAttacker())
            return;
        currentMarauder = null;
        SelectTargetCity();
    }

    /// <summary>The acting city was chosen, and the target is a camp.</summary>
    void AFT_SetClickedCityToAttackMarauder(string _)
    {
        if (!TakeAttacker())
            return;
        currentTargetCity = null;
        SelectTargetCity();
    }

    bool TakeAttacker()
    {
        bool isMine = Utils.isMe(clickedCity?.player_id);
        if (isMine && clickedCity!.armyAmount >= 1)
        {
            currentCity = clickedCity;
            return true;
        }
        Refuse(isMine ? "VH_POPUP_EMPTYCITY" : "VH_TARGET_NOTMINE");
        return false;
    }

    void SelectTargetCity()
    {
        if (WhyNot(currentTargetCity) is { } reason)
            Refuse(reason);
        else
            GetPathFinding((currentMarauder ?? clickedMarauder) != null);
    }

    /// <summary>Why a city can be no target; none when it can.</summary>
    string? WhyNot(CityData? target) =>
        target == null ? null
        : target.isMainCity && !Utils.isMe(target.player_id) ? "VH_TARGET_MAINCITY"
        : target._id == currentCity?._id && currentMarauder == null ? "VH_TARGET_SAMECITY"
        : IsOfClanMate(target) ? "VH_TARGET_ALLY"
        : null;

    void GetPathFinding(bool isMarauder)
    {
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        var (from, to) = isMarauder
            ? (currentTargetCity ?? currentCity, (clickedMarauder ?? currentMarauder)?.position)
            : (currentCity, currentTargetCity?.cubePosition);
        currentPath = from != null && to is { } goal ? gm.pathController.GetPathFinding(from.cubePosition, goal, false) : null;
        if (!isMarauder)
            Scene.First<ConfirmAttackPanel>(true)?.CheckCanOpenPanel();
        if (currentPath != null)
        {
            UIEventManager.TriggerEvent(Events.RefreshTravelTime);
            return;
        }
        Log.Error("!!!!!!!!!!!!!!!!!!!! Bad way !!!!!!!!!!!!!!!!!!!!");
        Refuse("VH_TARGET_NOWAY");
    }

    static void Refuse(string reason)
    {
        Explain(VHPopUpType.PLAYER, reason);
        Exit();
    }
}
