using System.Numerics;

namespace Vardholm.Client;

/// <summary>Writes the label of a city: what is told depends on whose it is and on how far away the camera is.</summary>
public sealed class CityUIFiller : Component
{
    /// <summary>The levels of detail for which the small map is shown.</summary>
    const int minimap = 3;

    /// <summary>The largest own armies are also told as a share of all soldiers.</summary>
    const int sharesTold = 5;

    readonly CityLabel label = new()
    {
        Anchor = Anchor.TopLeft,
        Tag = "City",
        Opacity = 0,
    };
    CityData? _cityData;
    CityState _lastState;
    CityType type;
    bool tellsShare;

    public CityUIFiller() => label.Add(this);

    static GameData data => hub.gameData;

    public CityLabel Label => label;
    public CityData? City => _cityData;
    public Vector3 CityPos => _cityData?.worldPosition ?? default;

    /// <summary>It is to be seen: it fades in and out by itself.</summary>
    public bool Visible { get; private set; }

    /// <summary>What is told where there is room.</summary>
    public CityLabel.Detail Wanted { get; private set; }

    public void Fill(CityData cityData, int lod, CityType cityType, CityState state)
    {
        if (cityType == CityType.NEUTRAL && !Utils.CanAttackNeutral())
        {
            HideUI(cityData, state);
            return;
        }
        (_cityData, type, tellsShare) = (cityData, cityType, lod == minimap && cityType == CityType.PLAYER);
        label.Build(Info(cityData, lod));
        CountArmy();
        Wanted = DetailAt(lod, cityType);
        bool speaks = state == CityState.Base || state == CityState.AttackFromTarget && cityType == CityType.PLAYER;
        if (speaks && (cityType != CityType.NEUTRAL || lod < minimap))
            Visible = true;
        else
            HideUI(cityData, state);
        _lastState = state;
    }

    CWPInfo Info(CityData city, int lod) =>
        new()
        {
            cityName = city.name,
            cityLevel = city.level,
            color = hub.gameGraphics.GetOwnerColor(city),
            shape = Shape(city),
            isMain = city.isMainCity,
            temple = city.isTemple ? SkillDatabase.IconOf(city) : "",
            marks = [.. Marks(city, type)],
            etendard = lod == minimap && city.isMainCity && type != CityType.PLAYER ? city.GetPlayer?.GetStandard() : null,
        };

    /// <summary>Tells the army as it is now.</summary>
    public void CountArmy()
    {
        if (_cityData is { } city)
            label.Army = tellsShare ? TroopsPercent(city) : ArmyText(city, type);
    }

    static CityLabel.Detail DetailAt(int lod, CityType type) =>
        lod switch
        {
            < 2 => CityLabel.Detail.Army,
            _ when type == CityType.PLAYER => CityLabel.Detail.Army,
            2 => type == CityType.NEUTRAL ? CityLabel.Detail.Crest : CityLabel.Detail.Name,
            _ => CityLabel.Detail.Crest,
        };

    static CrestShape Shape(CityData city) =>
        city.isTemple
            ? CrestShape.Star
            : Relations.To(city) switch
            {
                Relation.Own => CrestShape.Shield,
                Relation.Ally => CrestShape.Disc,
                Relation.Enemy => CrestShape.Diamond,
                _ => CrestShape.Square,
            };

    /// <summary>Own armies are known, clan-mates' as far as they tell, others as a scout has seen them.</summary>
    static string ArmyText(CityData city, CityType type)
    {
        double army = city.armyAmount;
        if (!Utils.isMe(city.player_id) && type != CityType.FRIENDS && data.ArmySeen(city.cubePosition) is { } seen)
            army = seen.armyAmountInfo;
        bool isTold = type == CityType.FRIENDS || hub.gameInfo.IsInOnboardingTutorial ? army > 0 : army >= 0;
        return isTold ? NumberFormat.Format(Math.Truncate(army)) + " <sprite=0>" : "";
    }

    static string TroopsPercent(CityData city)
    {
        if (data.player.cities.Count < 2)
            return ArmyText(city, CityType.PLAYER);
        int share = (int)(city.armyAmount / Math.Max(1, GameController.totalArmy) * 100);
        return share > 1 && GameController.cityDatasEnumerable.Take(sharesTold).Contains(city) ? Utils.texts.Format("VH_LABEL_SHARE", share) : "";
    }

    static IEnumerable<string> Marks(CityData city, CityType type)
    {
        if (data.bookmarks.IsBookmarked(city.cubePosition))
            yield return "bookmark";
        if (type == CityType.ENEMY && !city.isMainCity && city.isOnWall)
            yield return "wall";
        if (type is not (CityType.NEUTRAL or CityType.TEMPLE) && city.GetPlayer is { IsWatcherActive: true })
            yield return "watcher";
    }

    /// <summary>The target of the order being given stays in view.</summary>
    void HideUI(CityData city, CityState state)
    {
        bool isTarget = city == hub.actionController.currentTargetCity;
        if (isTarget && state == CityState.AttackFromTarget)
            return;
        Visible = isTarget && _lastState == CityState.OpenCity;
    }

    public void Deactivate() => Visible = false;
}
