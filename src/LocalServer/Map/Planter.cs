/*
 * Chooses what stands on each tile once altitudes and cities are set. Make first gives plain land
 * and water their props, then adds clearings where homes and cities have too few, replacing woods
 * if need be. Chances come from noise over tile and seed, not from draft.Dice, so the order of
 * tiles doesn't change them.
 */
namespace Vardholm.LocalServer;

/// <summary>Last step of a region: woods, fields, rocks, and the clearings on which camps and treasures appear.</summary>
sealed class Planter(RegionDraft draft, List<int> homes)
{
    /// <summary>Clearings that the camps of a main city need, and that every city has nearby.</summary>
    public const int HomeClearings = 80,
        HomeRadius = 24,
        CityClearings = 2,
        CityRadius = 10;

    /// <summary>
    /// Measured when the object is built, so altitudes and city types must be final by then.
    /// </summary>
    readonly int[] toCity = RegionDraft.Distance(i => TileTypes.IsCity(draft.Type[i])),
        toMountain = RegionDraft.Distance(i => draft.Altitude[i] == TileCode.Foothill),
        toLand = RegionDraft.Distance(draft.IsLand);

    public void Make()
    {
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (draft.Type[i] == TileTypes.Plain && !draft.Spanned[i])
                draft.Prop[i] =
                    draft.IsLand(i) ? OnLand(i)
                    : draft.Altitude[i] <= TileCode.Shore ? OnWater(i)
                    : 0;
        foreach (int home in homes)
            AddClearings(home, HomeRadius, HomeClearings);
        for (int i = 0; i < RegionGrid.Tiles; i++)
            if (TileTypes.IsCity(draft.Type[i]))
                AddClearings(i, CityRadius, CityClearings);
    }

    int OnWater(int tile)
    {
        float chance = Chance(tile);
        int kind = (int)(Noise.Unit(tile, 2, draft.Seed) * PropIds.SeaVariants);
        // Both kinds share one roll from opposite ends, so they can't clash: two steps from land,
        // 0.01 gives a boat, 0.98 a sea rock and 0.5 nothing.
        return toLand[tile] is 2 or 3 && chance < 0.018f ? PropIds.Boats + kind
            : toLand[tile] <= 2 && chance > 0.975f ? PropIds.SeaRocks + kind
            : 0;
    }

    int OnLand(int tile)
    {
        if (toCity[tile] <= 1 || RegionDraft.Near[tile].Any(n => n >= 0 && draft.Type[n] is TileTypes.BridgeStart or TileTypes.BridgeEnd))
            return 0;
        if (IsClearing(tile))
            return Clearing(tile);
        int variant = (int)(Noise.Unit(tile, 2, draft.Seed) * PropIds.Variants),
            mountain = toMountain[tile];
        float chance = Chance(tile),
            wood = draft.Wave(tile, 26, 110, 3),
            kind = draft.Wave(tile, 70, 120, 2);
        if (toCity[tile] <= 3 && draft.Wave(tile, 9, 130, 1) > 0.56f)
            return PropIds.Fields + variant;
        // Within three steps of a foothill woods need less: a wave of 0.50 plus 0.07 passes 0.565
        // and gives pines, while farther off 0.50 makes neither wood nor grove.
        if (wood + (mountain < 4 ? 0.07f : 0) > 0.565f)
            return variant
                + (
                    mountain < 5 || kind > 0.56f ? PropIds.Pines
                    : kind < 0.44f ? PropIds.Leafy
                    : PropIds.Mixed
                );
        if (wood > 0.53f)
            return PropIds.Grove + variant;
        if (mountain == 1 && chance < 0.35f)
            return PropIds.Rocks + variant;
        if (mountain is 2 or 3 && chance < 0.22f)
            return PropIds.Hill + variant;
        // The limits are running totals: bushes take 0.08 to 0.18. One to three steps from a
        // foothill the rolls below 0.22 are used up above, so this gives 0.
        return chance switch
        {
            < 0.08f => PropIds.LoneTree + variant,
            < 0.18f => PropIds.Bushes + variant,
            < 0.20f => PropIds.Rocks + variant,
            _ => 0,
        };
    }

    float Chance(int tile) => Noise.Unit(tile, 1, draft.Seed);

    /// <summary>One tile in ten, evenly spread: the lowest lot among its neighbours wins.</summary>
    bool IsClearing(int tile)
    {
        float lot = Noise.Unit(tile, 6, draft.Seed);
        // The strict comparison keeps two such clearings from being neighbours; AddClearings has
        // no such rule.
        return toCity[tile] > 2 && lot < 0.22f && RegionDraft.Near[tile].All(n => n < 0 || Noise.Unit(n, 6, draft.Seed) > lot);
    }

    int Clearing(int tile) => PropIds.Clearing + (int)(Noise.Unit(tile, 2, draft.Seed) * PropIds.ClearingVariants);

    void AddClearings(int centre, int radius, int wanted)
    {
        var around = Hex.Area(RegionGrid.Offsets[centre], radius).Select(RegionGrid.Index).Where(i => i >= 0).ToList();
        // The number wanted is a minimum: with 65 of 80 there, 15 are added.
        int missing = wanted - around.Count(i => PropIds.IsClearing(draft.Prop[i]));
        // Takes the lowest lots first and may go one step nearer to a city than IsClearing does.
        // Where too few tiles fit, the number stays short.
        if (missing > 0)
            foreach (
                int i in around
                    .Where(i => draft.Type[i] == TileTypes.Plain && draft.IsLand(i) && toCity[i] > 1 && !PropIds.IsClearing(draft.Prop[i]))
                    .OrderBy(i => Noise.Unit(i, 6, draft.Seed))
                    .Take(missing)
            )
                draft.Prop[i] = Clearing(i);
    }
}
