namespace Vardholm.LocalServer;

/// <summary>Third step of a region: temples and cities.</summary>
sealed class Settler(RegionDraft draft, List<int> homes)
{
    const int Cities = 160,
        CitySpacing = 6,
        TempleSpacing = 26,
        FromRim = 4;

    readonly List<int> settled = [];

    public void Make()
    {
        foreach (int home in homes)
            Settle(home, TileTypes.NeutralCity);
        var ground = Enumerable.Range(0, RegionGrid.Tiles).Where(Fits).ToArray();
        draft.Dice.Shuffle(ground);
        PlaceTemples(ground);
        PlaceCities(ground);
    }

    /// <summary>One temple of each kind, far apart.</summary>
    void PlaceTemples(int[] ground)
    {
        var temples = new List<int>();
        for (int spacing = TempleSpacing; temples.Count < 5; spacing -= 4)
            foreach (int i in ground)
                if (temples.Count < 5 && temples.All(t => RegionDraft.Steps(t, i) > spacing) && HasRoom(i, CitySpacing + 3))
                {
                    Settle(i, TileTypes.ArmyTemple + temples.Count);
                    temples.Add(i);
                }
    }

    /// <summary>Good ground first: near water and where the country is fertile. There cities stand closer.</summary>
    void PlaceCities(int[] ground)
    {
        var water = RegionDraft.Distance(i => draft.Altitude[i] <= TileCode.Shore);
        var fertile = ground.ToDictionary(i => i, i => draft.Wave(i, 45, 90, 2));
        foreach (int i in ground.OrderByDescending(i => fertile[i] + (water[i] is > 1 and < 5 ? 0.25 : 0) + 0.2 * draft.Dice.NextDouble()))
            if (settled.Count < Cities && HasRoom(i, fertile[i] > 0.52f ? CitySpacing : CitySpacing + 1))
                Settle(i, TileTypes.NeutralCity);
    }

    void Settle(int tile, int type)
    {
        draft.Type[tile] = type;
        settled.Add(tile);
    }

    /// <summary>Flat ground on all sides. The tile (0, 0) stays empty: clients take it for no city at all.</summary>
    bool Fits(int tile) =>
        RegionDraft.ToRim(tile) >= FromRim
        && draft.Centre + RegionGrid.Offsets[tile] != default
        && draft.IsPlain(tile)
        && RegionDraft.Near[tile].All(draft.IsPlain);

    bool HasRoom(int tile, int spacing) =>
        settled.All(s => RegionDraft.Steps(s, tile) >= spacing) && homes.All(h => RegionDraft.Steps(h, tile) > LandMaker.OpenRadius);
}
