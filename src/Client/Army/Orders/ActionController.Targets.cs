using System.Numerics;

namespace Vardholm.Client;

/// <summary>From what was chosen on the map to the attack with which a confirmation opens.</summary>
public sealed partial class ActionController
{
    static readonly Vector3 feedbackOffset = new(-1, 1.5f, 0);

    /// <summary>What <see cref="ConfirmAttackPanel"/> asks about.</summary>
    public Attack? attack;

    /// <summary>What <see cref="ConfirmAttackMarauderPanel"/> asks about.</summary>
    public Raid? raid;

    /// <summary>The target was chosen after the acting city.</summary>
    void SaveCityToTargetCity(string _)
    {
        currentTargetCity = clickedCity;
        if (clickedCity is { } city && city != currentCity && city.IsVisible())
            ShowTargetFeedback(city.worldPosition);
        SelectTargetCity();
    }

    static void ShowTargetFeedback(Vector3 at)
    {
        var feedback = new TargetCityScript(at + feedbackOffset);
        hub.mapDrawer.Node.Add(new Node { Components = [feedback] });
        VHTweenManager.AddTween(feedback.curve, feedback.duration, feedback.OnUpdate, feedback.OnFinished);
    }

    /// <summary>The acting city was chosen after the target.</summary>
    void AFT_SetClickedCityToAttackCity(string _)
    {
        if (TakeAttacker())
            SelectTargetCity();
    }

    /// <summary>The acting city was chosen, and the target is a camp.</summary>
    void AFT_SetClickedCityToAttackMarauder(string _)
    {
        if (TakeAttacker() && clickedMarauder is { } camp && GetPathFinding(currentCity!.cubePosition, camp.position) is { } path)
            raid = new(currentCity, camp, path);
    }

    bool TakeAttacker()
    {
        if (clickedCity is not { } city || !Utils.isMe(city.player_id))
        {
            Refuse("VH_TARGET_NOTMINE");
            return false;
        }
        if (!CanSend(city))
            return false;
        currentCity = city;
        return true;
    }

    /// <summary>While the player ponders an order, the city that he chose or its last soldiers may fall. Then he is told.</summary>
    public static bool CanSend(CityData from)
    {
        if (!Utils.isMe(from.player_id))
            Refuse("VH_TARGET_NOTMINE", "VH_CITY_LOST");
        else if (from.armyAmount < 1)
            Refuse("VH_POPUP_EMPTYCITY");
        else
            return true;
        return false;
    }

    void SelectTargetCity()
    {
        if (currentCity is not { } from || currentTargetCity is not { } target)
            Ways.Close();
        else if (WhyNot(from, target) is { } reason)
            Refuse(reason);
        else if (CanSend(from) && GetPathFinding(from.cubePosition, target.cubePosition) is { } path)
            attack = new(from, target, path);
    }

    /// <summary>Why a city can be no target; none when it can.</summary>
    static string? WhyNot(CityData from, CityData target) =>
        target.isMainCity && !Utils.isMe(target.player_id) ? "VH_TARGET_MAINCITY"
        : target._id == from._id ? "VH_TARGET_SAMECITY"
        : IsOfClanMate(target) ? "VH_TARGET_ALLY"
        : null;

    /// <summary>None when there is no way; then the player knows.</summary>
    static Loc[]? GetPathFinding(Loc from, Loc to)
    {
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        var path = IsCutOff(from, to) ? null : hub.pathController.GetPathFinding(from, to, false);
        if (path == null)
        {
            Log.Error("!!!!!!!!!!!!!!!!!!!! Bad way !!!!!!!!!!!!!!!!!!!!");
            Refuse("VH_TARGET_NOWAY");
        }
        return path;
    }

    /// <summary>No built land leads to the target's region: that is known sooner than by looking tile by tile.</summary>
    static bool IsCutOff(Loc from, Loc to)
    {
        hub.gameData.regions.FillReducedRamRegionLocs();
        return Utils.IsRegionIsolated(RegionGrid.Reduce(RegionGrid.CentreOf(from)), RegionGrid.Reduce(RegionGrid.CentreOf(to)));
    }

    static void Refuse(string reason, string title = "")
    {
        Explain(VHPopUpType.PLAYER, reason, title);
        Ways.Close();
    }
}
