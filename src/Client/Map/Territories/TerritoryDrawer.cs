namespace Vardholm.Client;

/// <summary>Shows whose land is whose in a region: borders, and from afar a colour over the land. Renewed when cities change hands.</summary>
sealed class TerritoryDrawer(RegionDrawer region, Workshop workshop) : IDisposable
{
    /// <summary>From this level of detail on the land itself is coloured.</summary>
    public const int Colored = 3;

    readonly Dictionary<int, StillMeshes> borders = [];
    List<Holding> shown = [];
    int wanted;
    bool isWorking;

    /// <summary>The borders of a level of detail, or while they are made those of another one.</summary>
    public StillMeshes? Borders(int lod) => borders.GetValueOrDefault(lod) ?? borders.Values.FirstOrDefault();

    public async void DrawTerritory(int lod)
    {
        wanted = lod;
        if (isWorking)
            return;
        isWorking = true;
        // Again, since cities may change hands while the borders are made.
        while (region.Alive && Holdings() is var now && (!now.SequenceEqual(shown) || !borders.ContainsKey(wanted)))
        {
            int level = wanted;
            Show(level, now, await workshop.Make(() => new Realm(region.cubePosition, now, level)));
        }
        isWorking = false;
    }

    public void Dispose()
    {
        foreach (var old in borders.Values)
            old.Dispose();
        borders.Clear();
    }

    void Show(int lod, List<Holding> holdings, Realm realm)
    {
        if (!region.Alive)
            return;
        if (!holdings.SequenceEqual(shown))
        {
            Dispose();
            region.View.Realms = realm.Colors;
            shown = holdings;
        }
        borders[lod] = realm.Borders;
    }

    List<Holding> Holdings() => [.. region.cities.Where(city => !city.IsHidden).Select(Holding)];

    static Holding Holding(CityData city)
    {
        var relation = Relations.To(city);
        return new(relation == Relation.Neutral ? $"{city.cubePosition}" : city.player_id!, relation, city.territory);
    }
}
