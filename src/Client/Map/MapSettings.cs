using Vardholm.Rules;

namespace Vardholm.Client;

/// <summary>Fixed measures of the map.</summary>
public static class MapSettings
{
    public const int chunkVisibleInViewDst = 2,
        chunkSize = 7,
        cubeDistanceBetweenChunks = 2 * chunkSize + 1,
        MAX_REGION_TO_DOWNLOAD = 10,
        MAX_REGION_LOADING = 20,
        TileByChunkCount = cubeDistanceBetweenChunks * cubeDistanceBetweenChunks;

    /// <summary>In 100,000 tiles: regions are asked for so far around a place, which is the whole world.</summary>
    public const int preloadingRegionBoxSize = 155;
    public const float timeBetweenCitiesRefreshInSecond = 17,
        DelayOnChunkToRefreshCities = .5f;

    public static int GetRegionTileCount(int radius) => Hex.AreaTiles(radius);
}
