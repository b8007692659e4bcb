namespace Vardholm.LocalServer;

sealed record MarauderSettings(
    int MaxCampLevel,
    int DelayReturnMovement,
    CampCurve SuppliesCost,
    CampCurve Army,
    CampRange[] Ranges,
    RewardRate[] RewardRatePerRank
);

/// <summary>Camps up to this distance from the main city have up to this level.</summary>
sealed record CampRange(int MaxDistance, int MaxLevel);

/// <summary>Factor on a camp's gold and prisoners for players within the best `Percentile` percent.</summary>
sealed record RewardRate(int Percentile, float Rate);
