namespace Vardholm.Client;

/// <summary>
/// What is to be seen at a city while levels are bought: a light for each tap, and a burst once the server has confirmed them. The more the
/// city has grown, the larger both are.
/// </summary>
public sealed class LvlUpFxScript : Component
{
    const double explosionTime = 3;

    /// <summary>More lights than these nobody can tell apart.</summary>
    const int mostCharges = 24;

    static readonly (int Level, float Charge, MapEffectLook Burst, MapEffectLook Explosion)[] sizes =
    [
        (100, .9f, MapEffectLook.OneLevel(4), MapEffectLook.LevelUp(4)),
        (75, .7f, MapEffectLook.OneLevel(3), MapEffectLook.LevelUp(3)),
        (50, .5f, MapEffectLook.OneLevel(2), MapEffectLook.LevelUp(2)),
        (int.MinValue, .3f, MapEffectLook.OneLevel(1), MapEffectLook.LevelUp(1)),
    ];

    readonly List<LvlUpCharge> chargeGO = [];
    Node? explosion;
    CityData? cityData;

    /// <summary>None once the burst has begun: what is bought from then on has an effect of its own.</summary>
    string? cityId => explosion == null ? cityData?._id : null;

    static GrowthEffects Pools => hub.cityGrowth.Effects;

    public static LvlUpFxScript Make()
    {
        var made = new LvlUpFxScript();
        _ = new Node { Components = [made] };
        return made;
    }

    (string, Action<string>)[] Listeners =>
        [(Events.AddLevelUp, AddLevelUp), (Events.ExecuteLevelUp, ExecuteLvlUp), (Events.DontExecuteLevelUp, DontExecuteLvlUp)];

    protected override void OnEnable() => UIEventManager.StartListening(Listeners, WhileShown);

    /// <summary>The first level of a row is bought.</summary>
    public void Setup(CityData city)
    {
        cityData = city;
        DesactiveExplosion();
        ClearList();
        AddLevelUp(city._id);
    }

    void AddLevelUp(string city)
    {
        if (city != cityId)
            return;
        var burst = new MapEffect(SizeOf(cityData!).Burst, cityData!.worldPosition);
        hub.gameGraphics.Node.Add(new Node { Components = [burst] });
        if (chargeGO.Count >= mostCharges || Pools.GetFreeCharge() is not { } charge)
            return;
        charge.Node.MoveTo(Node);
        charge.Node.Active = true;
        charge.Setup(cityData!.worldPosition, chargeGO.Count, SizeOf(cityData).Charge);
        chargeGO.Add(charge);
    }

    static (int Level, float Charge, MapEffectLook Burst, MapEffectLook Explosion) SizeOf(CityData city) =>
        sizes.First(size => city.level >= size.Level);

    void ClearList()
    {
        chargeGO.Clear();
        Pools.ClearCharges();
    }

    void ExecuteLvlUp(string city)
    {
        if (city != cityId)
            return;
        ClearList();
        Node.Add(explosion = new Node { Components = [new MapEffect(SizeOf(cityData!).Explosion, cityData!.worldPosition)] });
        After(explosionTime, EndLevelUp);
    }

    void EndLevelUp()
    {
        DesactiveExplosion();
        Node.Active = false;
    }

    void DesactiveExplosion()
    {
        explosion?.Destroy();
        explosion = null;
    }

    void DontExecuteLvlUp(string city)
    {
        if (city != cityId)
            return;
        ClearList();
        Node.Active = false;
    }
}
