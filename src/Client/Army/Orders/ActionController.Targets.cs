using System.Numerics;

namespace Vardholm.Client;

/// <summary>From a chosen city or camp to the way there, with which the confirmation opens.</summary>
public sealed partial class ActionController
{
    static readonly Vector3 feedbackOffset = new(-1, 1.5f, 0);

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
        hub.mapDrawer.Node.Add(new Node { Components = [feedback] });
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
        currentPath =
            from != null && to is { } goal && !IsCutOff(from.cubePosition, goal)
                ? hub.pathController.GetPathFinding(from.cubePosition, goal, false)
                : null;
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

    /// <summary>No built land leads to the target's region: that is known sooner than by looking tile by tile.</summary>
    static bool IsCutOff(Loc from, Loc to)
    {
        hub.gameData.regions.FillReducedRamRegionLocs();
        return Utils.IsRegionIsolated(RegionGrid.Reduce(RegionGrid.CentreOf(from)), RegionGrid.Reduce(RegionGrid.CentreOf(to)));
    }

    static void Refuse(string reason)
    {
        Explain(VHPopUpType.PLAYER, reason);
        Exit();
    }
}
