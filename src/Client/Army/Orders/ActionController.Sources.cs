namespace Vardholm.Client;

/// <summary>Which city sends the army when the target was chosen first. The confirmation offers the others.</summary>
public sealed partial class ActionController
{
    /// <summary>The player prefers his own choice to the one proposed.</summary>
    bool tapsSource;

    Loc TargetPlace => currentTargetCity?.cubePosition ?? clickedMarauder?.position ?? default;

    /// <summary>From the confirmation of an order back to the map, where a tap tells which city sends the army.</summary>
    public void ChooseSourceOnMap()
    {
        (clickedCity, currentCity, tapsSource) = (currentTargetCity, null, true);
        hub.fsmController.SetTrigger(Triggers.AttackFromTarget);
    }

    /// <summary>The onboarding shows how to choose.</summary>
    void SetFromCityMsg(string _)
    {
        if (tapsSource)
            ShowSources();
        else if (!hub.gameInfo.IsInOnboardingTutorial)
            ClickOnCity(BestSource()?.cubePosition ?? gameData.player.mainCityLoc, isSilent: true);
        tapsSource = false;
    }

    void ShowSources()
    {
        var sources = SourcesFor(TargetPlace).ToList();
        if (!sources.Exists(city => IsInView(city.worldPosition)))
            BringIntoView(TargetPlace, sources);
    }

    /// <summary>The own cities that could send an army to a place.</summary>
    public static IEnumerable<CityData> SourcesFor(Loc target) =>
        gameData.player.cities.Where(at => at != target).Select(gameData.GetCity).OfType<CityData>().Where(city => city.armyAmount >= 1);

    /// <summary>The nearest by road of the armies that would clearly win, by all that is known. Without such the largest.</summary>
    CityData? BestSource()
    {
        const int candidates = 8,
            safety = 2;
        var target = TargetPlace;
        double needed = safety * (currentTargetCity is { } city ? AttackPlan.DefenceOf(city) : clickedMarauder?.power ?? 0);
        var armies = SourcesFor(target).ToList();
        var nearest = armies.Where(city => city.armyAmount > needed).OrderBy(city => city.cubePosition.StepsTo(target)).Take(candidates);
        return nearest.Select(Way).Where(way => way.Tiles > 0).OrderBy(way => way.Tiles).FirstOrDefault().City
            ?? armies.OrderByDescending(city => city.armyAmount).Take(candidates).FirstOrDefault(city => Way(city).Tiles > 0);

        (CityData City, int Tiles) Way(CityData city) => (city, hub.pathController.GetPathFinding(city.cubePosition, target, false)?.Length ?? 0);
    }
}
