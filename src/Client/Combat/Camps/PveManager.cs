namespace Vardholm.Client;

/// <summary>
/// The marauder camps around the own main city. The client places them itself, always in the same way for the same main city; the server
/// knows them only from orders and reports.
/// </summary>
public sealed class PveManager : Component
{
    /// <summary>Seconds. The start of the game waits for the camps, and a region that does not come must not hold it up for good.</summary>
    const double Patience = 15;

    /// <summary>Tiles that stay free around a camp.</summary>
    public int spaceBetween = 3;

    /// <summary>By tile, the beaten ones too.</summary>
    public readonly Dictionary<Loc, MaraudersData> listCampPos = [];

    protected override void OnSetUp() => UIEventManager.StartListening(Events.StartMarauder, _ => Run(LoadPve), Life);

    /// <summary>Each region within reach has a say in where the camps stand, so they wait for all of them.</summary>
    async Task LoadPve()
    {
        double late = Scene.Clock.Now + Patience;
        if (!IsLandBuilt())
            await Until(() => IsLandBuilt() || Scene.Clock.Now > late);
        foreach (var camp in listCampPos.Values)
            RegionOf(camp)?.ClearPve(camp.worldPos);
        listCampPos.Clear();
        PlaceCamps();
        foreach (var camp in listCampPos.Values)
            RegionOf(camp)?.AddPve(camp);
        Log.Info($"Marauders Loaded : {listCampPos.Count} camps");
        hub.mapDrawer.RefreshFocus(true);
        UIEventManager.TriggerEvent(Events.MaraudersLoaded);
    }

    static bool IsLandBuilt()
    {
        int reach = RegionGrid.Radius + (GameSettings.marauders.ranges?.LastOrDefault()?.maxDistance ?? 0);
        return hub
            .gameData.regions.serverRegion.Where(region => region.StepsTo(me.mainCityLoc) <= reach)
            .All(region => hub.mapRegionCreator.regionList.Exists(built => built.View.Data.Centre == region));
    }

    static RegionDrawer? RegionOf(MaraudersData camp) => hub.mapDrawer.regions.GetClosestChild(camp.worldPos).data;

    /// <summary>Levels grow from ring to ring.</summary>
    void PlaceCamps()
    {
        var home = me.mainCityLoc;
        var random = new Random(Seed(home));
        var raids = hub.gameData.dataMovements.from.Values.OfType<PveMovementData>().Where(raid => raid.toMarauder != null).ToList();
        var taken = raids.Select(raid => raid.toMarauder!.level).ToHashSet();
        int level = 1,
            ring = 0,
            weakest = 0;
        foreach (var range in GameSettings.marauders.ranges ?? [])
        {
            int count = range.maxLevel - weakest;
            // A camp that is being attacked stays where it is.
            foreach (var raid in raids.Where(raid => raid.toMarauder!.level > weakest && raid.toMarauder.level <= range.maxLevel))
            {
                listCampPos.TryAdd(raid.toLoc, raid.toMarauder!);
                count--;
            }
            var free = hub
                .mapRegionCreator.pveFreeTiles.Where(tile => tile.StepsTo(home) is var steps && steps > ring && steps <= range.maxDistance)
                .OrderByDescending(tile => (tile.X, tile.Y))
                .ToList();
            for (; count > 0 && TakePlace(free, random) is { } place; count--, level++)
            {
                while (taken.Contains(level))
                    level++;
                listCampPos[place] = new()
                {
                    position = place,
                    level = level,
                    power = Utils.GetMaraudersPower(level),
                };
            }
            (ring, weakest) = (range.maxDistance, range.maxLevel);
        }
        hub.mapRegionCreator.pveFreeTiles.ExceptWith(listCampPos.Keys);
    }

    /// <summary>A tile far enough from all camps; none when there is no such tile left.</summary>
    Loc? TakePlace(List<Loc> free, Random random)
    {
        while (free.Count > 0)
        {
            int index = random.Next(free.Count);
            var place = free[index];
            free.RemoveAt(index);
            if (!Hex.Area(place, spaceBetween).Any(listCampPos.ContainsKey))
                return place;
        }
        return null;
    }

    static int Seed(Loc home) => unchecked(home.X * -2085256649 + home.Y * -2093072855 - 1445389889);

    public void DestroyPveCamp(Loc position)
    {
        if (listCampPos.TryGetValue(position, out var camp))
            camp.isAlive = false;
    }
}
